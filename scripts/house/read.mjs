// Reads from one source file what the rules need: its imports, and what it declares and names of the store.
import { parse } from '@babel/parser';

const nameOf = key => key?.name ?? key?.value;
const isMember = node => node.type === 'MemberExpression' || node.type === 'OptionalMemberExpression';

/** Every node of a syntax tree with its ancestors, the nearest first. */
function* walk(node, above = []) {
  yield [node, above];
  const chain = [node, ...above];
  for (const child of Object.values(node).flat()) if (child?.type) yield* walk(child, chain);
}

/** The module that a node imports, in any of the ways that there are. */
function importOf(node) {
  if (node.type === 'TSImportType') return node.argument.value;
  if (node.type === 'TSModuleDeclaration') return node.id.value;
  if (node.type === 'CallExpression' && node.callee.name === 'require') return node.arguments[0]?.value;
  return node.source?.value;
}

/** What a node takes from that module by name; `*` for all of it. */
const namesOf = ({ specifiers = [] }) =>
  specifiers.length
    ? specifiers.map(each =>
        each.type === 'ImportSpecifier' ? nameOf(each.imported) : (each.local?.name ?? '*'),
      )
    : ['*'];

/** An action type in one of these places is listened to; anywhere else it is there to be dispatched. */
const isListenedTo = (node, [parent, outer]) =>
  parent.key === node ||
  parent.type === 'TSLiteralType' ||
  parent.type === 'BinaryExpression' ||
  nameOf(parent.key) === 'on' ||
  [parent, outer].some(each => each.callee?.name === 'take');

/** The name that `a.b.c` begins with; what a call returns has none. */
const rootOf = node => (node && isMember(node) ? rootOf(node.object) : node?.name);

/**
 * What a node reads from which name: `a.b`, `x.a.b`, `{ b } = x.a` and `{ a: { b } }` all read b from a. `root` is the name
 * that the way to it begins with.
 */
function readOf(node, [parent, outer]) {
  const lastName = source => nameOf(source && isMember(source) ? source.property : source);
  if (isMember(node)) return { name: nameOf(node.property), from: lastName(node.object), root: rootOf(node) };
  if (node.type === 'ObjectProperty' && parent.type === 'ObjectPattern') {
    const from = lastName(outer.key ?? outer.init);
    return { name: nameOf(node.key), from, root: rootOf(outer.init), as: node.value.name };
  }
}

/** The names of a module's imports and constants. Only what a call has returned may be the state. */
function constantsOf({ body }) {
  const imported = body.flatMap(node => node.specifiers ?? []).map(({ local }) => local?.name);
  const own = body.flatMap(node => (node.declaration ?? node).declarations ?? []);
  return [...imported, ...own.filter(({ init }) => init?.type !== 'CallExpression').map(({ id }) => id.name)];
}

/** The type that a parameter is given: the one called `name`, or without a name the one that is taken apart around here. */
const typeOf = (name, above) =>
  (name
    ? above.flatMap(({ params = [] }) => params).find(each => each.name === name)
    : above.find(({ type, typeAnnotation }) => type === 'ObjectPattern' && typeAnnotation)
  )?.typeAnnotation;

export function readSource(path, text) {
  const plugins = path.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'];
  const tree = parse(text, {
    sourceType: 'module',
    plugins,
    createImportExpressions: true,
    attachComment: false,
  });
  const found = { path, imports: [], members: [], reads: [], words: [], widgets: [], drawn: new Set() };
  const constants = constantsOf(tree.program);
  const isState = ({ start, end }) => /\bAppState\b/.test(text.slice(start, end));
  const mayBeState = ({ root }, above) => {
    const type = typeOf(root, above);
    return type ? isState(type) : !root || !constants.includes(root);
  };
  for (const [node, above] of walk(tree.program)) {
    const line = node.loc.start.line;
    const from = importOf(node);
    if (from) {
      const isType = node.importKind === 'type' || node.exportKind === 'type' || node.type.startsWith('TS');
      found.imports.push({ from, line, isType, names: namesOf(node) });
    }
    if (node.type === 'TSPropertySignature' && above[0].type === 'TSInterfaceBody') {
      const type = node.typeAnnotation?.typeAnnotation.typeName?.name;
      found.members.push({ of: above[1].id.name, name: nameOf(node.key), type });
    }
    const widget = node.type === 'ExportNamedDeclaration' && node.declaration;
    for (const each of widget ? (widget.declarations ?? [widget]) : [])
      if (/^[A-Z][a-z]/.test(each.id?.name) && !each.type.startsWith('TS'))
        found.widgets.push({ name: each.id.name, line });
    if (node.type === 'JSXIdentifier') found.drawn.add(node.name);
    const read = readOf(node, above);
    if (read) found.reads.push({ ...read, line, isOfState: mayBeState(read, above) });
    if (node.type === 'StringLiteral' || (node.type === 'Identifier' && above[0].key === node))
      found.words.push({
        word: nameOf(node),
        line,
        isString: node.type === 'StringLiteral',
        // A slice may be called by an ordinary word, which mostly means something else.
        isSlice: /Reducer$/.test(node.value) || isState(above[1]),
        isListenedTo: isListenedTo(node, above),
      });
  }
  return found;
}
