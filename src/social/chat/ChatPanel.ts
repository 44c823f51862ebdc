import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ChatChannel } from '../../data/ChatChannel';
import type { EditBox } from '../../engine/components/EditBox';
import type { ScrollView } from '../../engine/components/ScrollView';
import { field } from '../../engine/fields';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import { ChatColumn } from './ChatColumn';
import type { ChatEntry } from './ChatEntry';
import { ChatModuleEventType, ChatSendType } from './ChatEnum';
import { ChatModule } from './ChatModule';
import { FULL_PANEL } from './ChatMsgCell';
import { ChatProxy, type HistoryRequest } from './ChatProxy';
import type { EmojiPicker } from './EmojiPicker';

/** One channel inside another screen, where the player can also write. Prefabs take `chatPanel`. */
@RegisterClass('ChatPanel')
export class ChatPanel extends BaseComponent {
  @field scroll!: ScrollView;
  @field input!: EditBox;
  @field sendBtn!: ScaleButton;
  @field emojiBtn!: ScaleButton;
  @field emojis!: EmojiPicker;
  private _channel = ChatChannel.PublicChannel;
  private column?: ChatColumn;

  @field
  get channel(): ChatChannel {
    return this._channel;
  }

  set channel(channel: ChatChannel) {
    this._channel = channel;
    if (this.isLive) this.showChannel();
  }

  override onLoad(): void {
    super.onLoad();
    this.column = new ChatColumn(this.scroll);
    this.column.widthOffset = FULL_PANEL - this.node.width;
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(ChatModule.Ins, ChatModuleEventType.NewMsg, this.onMessage);
    this.listen(ChatModule.Ins, ChatModuleEventType.HistoryArrived, this.onHistory);
    this.listen(this.sendBtn, TouchEventType.Click, this.onSend);
    this.listen(this.emojiBtn, TouchEventType.Click, this.onEmoji);
    this.showChannel();
  }

  override onDisable(): void {
    super.onDisable();
    this.column!.clear();
  }

  override onDestroy(): void {
    this.column?.dispose();
    super.onDestroy();
  }

  private showChannel(): void {
    this.column!.show(ChatModule.Ins.getShownList(this._channel));
    if (!ChatModule.Ins.getChannelList(this._channel).length) ChatModule.Ins.requestHistory(this._channel);
  }

  private onMessage(_chat: ChatModule, [entry]: [ChatEntry]): void {
    if (entry.info.channel === this._channel && ChatModule.Ins.isHeard(entry)) this.column!.push(entry);
  }

  private onHistory(_chat: ChatModule, [{ channel }]: [HistoryRequest]): void {
    if (channel === this._channel) this.column!.show(ChatModule.Ins.getShownList(channel));
  }

  private onEmoji(): void {
    this.emojis.toggle();
  }

  private onSend(): void {
    const { string } = this.input;
    if (!string) {
      toast.show('请输入内容');
      return;
    }
    this.input.string = '';
    this.emojis.node.active = false; // it would hide what has been said
    this.sendMsg(string);
  }

  sendMsg(content: string): void {
    ChatProxy.Ins.sendMessage({ channel: this._channel, content, sendType: ChatSendType.Panel });
  }
}
