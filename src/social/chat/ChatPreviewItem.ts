import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { escapeMarkup } from '../../engine/text/markup';
import { RichTag, RichTextBuilder } from '../../ui/common/text/RichTextBuilder';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import type { ChatEntry } from './ChatEntry';

const NAME = '#8a4b1d';

/** Who said it, as markup in front of what they say. The game has no name. */
export function nameBefore({ info: { sender } }: ChatEntry, color = NAME): string {
  return sender ? RichTextBuilder.wrap(RichTag.Color, `${escapeMarkup(sender.name)}：`, color) : '';
}

/** A message in one piece of text, which is as high as it needs. */
@RegisterClass('ChatPreviewItem')
export class ChatPreviewItem extends BaseComponent {
  set data(entry: ChatEntry) {
    this.getComponent(ImageRichText)!.string = nameBefore(entry) + entry.text;
  }
}
