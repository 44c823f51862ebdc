import { listOf, readJson } from '../../core/base/readJson';
import { escapeMarkup } from '../../engine/text/markup';
import { MsgTemplateTable } from '../chat/MsgTemplateTable';
import { colorText } from './petMarkup';

/**
 * A story about a master and a servant. `content` is JSON, with a list for each "%s" whose first element fills it.
 * From an empty one on, all stay empty.
 */
export function storyText(templateId: number, content: string): string {
  const fillings = [...listOf<unknown>(readJson(content, 'A story'))];
  const template = MsgTemplateTable.get(templateId)?.content ?? '';
  const story = template.replace(/%s/g, () => {
    const [filling] = [fillings[0]].flat();
    if (!filling) return '';
    fillings.shift();
    return colorText(escapeMarkup(String(filling)), '2878b1');
  });
  return colorText(story, '573131');
}
