import type { Node } from './bareText';

type Part = Node | string;
const partsOf = ({ children }: Node): Part[] => children ?? [];

const isDrawing = ({ type }: Node) => type.startsWith('RNSVGSvgView');
const isHidden = ({ props }: Node) =>
  props['aria-hidden'] === true || props.importantForAccessibility === 'no-hide-descendants';

/** Phones leave out a view that only holds others, and its label with it. A drawing knows the older name alone. */
function labelOf(node: Node) {
  const { type, props } = node;
  if (type === 'View' && !props.accessible && props.collapsable !== false) return '';
  return String((!isDrawing(node) && props['aria-label']) || props.accessibilityLabel || '');
}

/** What a screen reader says of a part of the page. */
function wordsOf(part: Part): string {
  if (typeof part === 'string') return part;
  if (isHidden(part)) return '';
  return (
    labelOf(part) ||
    partsOf(part)
      .map(wordsOf)
      .join(part.type === 'Text' ? '' : ' ')
      .trim()
  );
}

/** On iOS it is the map library's own view around a pin that VoiceOver meets, and not what stands in it. */
const isPin = ({ type }: Node) => type === 'MapMarker' && process.env.EXPO_OS === 'ios';

function isNameless(node: Node) {
  if (isPin(node)) return !node.props.title;
  // A placeholder is gone as soon as somebody types.
  return node.type === 'TextInput' ? !labelOf(node) : node.props.accessible === true && !wordsOf(node);
}

const isDrawn = (part: Part): boolean =>
  typeof part !== 'string' && (isDrawing(part) || partsOf(part).some(isDrawn));

/** What people with a screen reader could not make sense of, each with the way to it. */
export function unheard(tree: Node | Node[] | null) {
  const found: string[] = [];
  const search = (node: Node, above: string) => {
    if (isHidden(node)) return;
    const { type, props } = node;
    const path = props.testID ? `${above} > ${props.testID}` : above;
    if (isNameless(node)) found.push(`Nothing names a ${props.role ?? type} in ${path}`);
    if (props.role === 'img' && props['aria-label'] && !labelOf(node))
      found.push(`Phones leave out "${props['aria-label']}" in ${path}`);
    if (isPin(node) || (props.accessible && labelOf(node))) return;
    let before: Part = '';
    for (const part of partsOf(node)) {
      const isCount = typeof part !== 'string' && part.type === 'Text' && /^[\d\s.,-]+$/.test(wordsOf(part));
      if (isCount && isDrawn(before) && !wordsOf(before))
        found.push(`Only a picture tells what ${wordsOf(part)} counts in ${path}`);
      if (typeof part !== 'string') search(part, path);
      before = part;
    }
  };
  for (const root of [tree ?? []].flat()) search(root, 'app');
  return found;
}
