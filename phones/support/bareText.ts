export type Node = { type: string; props: Record<string, unknown>; children: (Node | string)[] | null };

const TEXT_HOLDERS = new Set(['Text', 'TextInput']);

/** Texts and numbers outside a `Text`, each with the way to it. A phone refuses them; the test renderer doesn't. */
export function bareText(tree: Node | Node[] | null) {
  const found: string[] = [];
  const search = ({ type, props, children }: Node, above: string) => {
    const name = props.testID ?? props['aria-label'] ?? props.accessibilityLabel;
    const path = name ? `${above} > ${name}` : above;
    for (const child of children ?? []) {
      if (typeof child !== 'string') search(child, path);
      else if (!TEXT_HOLDERS.has(type)) found.push(`"${child}" is outside a Text, in ${path} > ${type}`);
    }
  };
  for (const root of [tree ?? []].flat()) search(root, 'app');
  return found;
}
