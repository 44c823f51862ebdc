export interface XmlElement {
  name: string;
  attributes: Record<string, string>;
  children: XmlElement[];
  /** Only its own, without that of its children. */
  text: string;
}

/** Without `<` inside of tags, else the search for the end of a damaged one would take for ever. */
const token =
  /<!--[\s\S]*?-->|<!\[CDATA\[([\s\S]*?)\]\]>|<[!?][^>]*>|<(\/?)([^\s/<>]+)((?:"[^"]*"|'[^']*'|[^"'<>])*?)(\/?)>|([^<]+)/g;

/** Property lists and tile maps. Not every host has a parser of its own. */
export function parseXml(text: string): XmlElement {
  const open: XmlElement[] = [element('')];
  for (const [, raw, closes, name, attributes, isEmpty, words] of text.matchAll(token)) {
    const parent = open.at(-1)!;
    if (raw) parent.text += raw;
    else if (words) parent.text += unescapeXml(words);
    else if (closes) {
      if (parent.name !== name) throw new Error(`</${name}> ends <${parent.name}>`);
      open.pop();
    } else if (name) {
      const child = element(name, attributes);
      parent.children.push(child);
      if (!isEmpty) open.push(child);
    }
  }
  if (open.length > 1) throw new Error(`<${open.at(-1)!.name}> has no end`);
  const [root] = open[0]!.children;
  if (!root) throw new Error('holds no element');
  return root;
}

/** Everything of that name below the element, in the order of the text. */
export function elementsByName(parent: XmlElement, name: string): XmlElement[] {
  return parent.children.flatMap(child => [...(child.name === name ? [child] : []), ...elementsByName(child, name)]);
}

function element(name: string, attributes = ''): XmlElement {
  const pairs = attributes.matchAll(/([^\s=]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/g);
  return {
    name,
    attributes: Object.fromEntries([...pairs].map(([, key, a, b]) => [key!, unescapeXml(a ?? b ?? '')])),
    children: [],
    text: '',
  };
}

const entities: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'" };

function unescapeXml(text: string): string {
  return text.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (entity, decimal, hex, name) => {
    if (name) return entities[name] ?? entity;
    return String.fromCodePoint(decimal ? Number(decimal) : Number.parseInt(hex, 16));
  });
}
