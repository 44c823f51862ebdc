/** A part of a help text. With a flag it is the title of its section, without one a line; an empty line ends the section. */
export type HelpEntry = readonly [text: string, isTitle: number];

export interface HelpSection {
  /** From 1. */
  index: number;
  /** May be empty. */
  title: string;
  /** Each line with its line break. */
  content: string;
}

export function helpSections(entries: readonly HelpEntry[]): HelpSection[] {
  const sections: HelpSection[] = [];
  let title = '';
  let content = '';
  for (const [text, isTitle] of [...entries, ['', 0] as const]) {
    if (isTitle) title = text;
    else if (text) content += `${text}\n`;
    else {
      sections.push({ index: sections.length + 1, title, content });
      title = content = '';
    }
  }
  return sections;
}
