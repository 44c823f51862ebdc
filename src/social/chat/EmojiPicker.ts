import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import type { EditBox } from '../../engine/components/EditBox';
import { field } from '../../engine/fields';
import type { ScrollListView } from '../../ui/list/ScrollListView';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { ChatModuleEventType } from './ChatEnum';
import { ChatModule } from './ChatModule';

/** Emojis to choose from. A tap writes one behind what the player has typed; a tap beside them closes the picker. */
@RegisterClass('EmojiPicker')
export class EmojiPicker extends BaseComponent {
  @field input!: EditBox;
  @field list!: ScrollListView;
  @field count = 20;

  toggle(): void {
    DoubleTap.Ins.noteTurn();
    this.node.active = !this.node.active;
  }

  override onEnable(): void {
    super.onEnable();
    this.list.items = Array.from({ length: this.count }, (_, i) => ({ code: `${i + 1}`.padStart(3, '0') }));
    this.listen(this.node, 'touch-end', this.toggle);
    this.listen(ChatModule.Ins, ChatModuleEventType.EmojiPicked, this.onPicked);
  }

  private onPicked(_chat: ChatModule, [code]: [string]): void {
    const { input } = this;
    const text = `${input.string}/${code}`;
    if (!input.maxLength || [...text].length <= input.maxLength) input.string = text;
  }
}
