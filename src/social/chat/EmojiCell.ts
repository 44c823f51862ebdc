import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { ChatModuleEventType } from './ChatEnum';
import { ChatModule } from './ChatModule';
import { emojiPath } from './chatText';

export interface EmojiItemData {
  /** "001" */
  code: string;
}

@RegisterClass('EmojiCell')
export class EmojiCell extends BaseItem<EmojiItemData> {
  @field picture!: GameSprite;

  override onRefresh(): void {
    this.picture.source = emojiPath(this.data.code);
  }

  override onTouch(): void {
    ChatModule.Ins.emit(ChatModuleEventType.EmojiPicked, this.data.code);
  }
}
