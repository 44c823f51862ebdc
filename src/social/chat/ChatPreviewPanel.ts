import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ChatChannel } from '../../data/ChatChannel';
import { Prefab } from '../../engine/assets/Prefab';
import { Layout } from '../../engine/components/Layout';
import { ScrollView } from '../../engine/components/ScrollView';
import { Widget } from '../../engine/components/Widget';
import { instantiate } from '../../engine/instantiate';
import type { Node } from '../../engine/Node';
import { type DotOptions, RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { NodePanel } from '../../ui/view/NodePanel';
import { UIMgr } from '../../ui/view/UIMgr';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { MailModuleEventType } from '../mail/MailEnum';
import { MailModule } from '../mail/MailModule';
import type { ChatEntry } from './ChatEntry';
import { ChatModuleEventType } from './ChatEnum';
import { ChatModule } from './ChatModule';
import { ChatPreviewItem } from './ChatPreviewItem';
import preview from './ChatPreviewPanel.prefab';
import type { HistoryRequest } from './ChatProxy';

interface ChatPreviewArgs {
  /** Without one it follows the channel that the player chose last in the chat window. */
  channel?: ChatChannel;
  redDotKey?: number;
  noticeParams?: DotOptions;
}

const LINES = 10;
/** Seconds until a new line is in sight. */
const SCROLL = 0.2;

/** The last words of a channel inside another screen, which gives it an empty node. A tap opens the chat window. */
@RegisterClass('ChatPreviewPanel')
export class ChatPreviewPanel extends NodePanel<ChatPreviewArgs> {
  private readonly scroll = this.c('ChatPreviewPanel', ScrollView);
  private readonly area = this.c('chatArea', ScaleButton);
  private readonly content = this.g('chatLines');
  private readonly template = this.g('chatLine');
  /** While nobody has said anything. */
  private readonly hint = this.g('chatHint');
  private readonly dot = this.g('chatDot');
  private args: ChatPreviewArgs = {};
  private hasDot = false;
  private spareLines: Node[] = [];

  override init(node: Node): void {
    if (!this.isLoaded) node.addChild(new Prefab(preview).build());
    super.init(node);
  }

  protected override onInit(): void {
    // lines wrap at the width that the host has given
    for (const { node } of [this.scroll, this.area]) node.getComponent(Widget)!.align();
    this.template.removeFromParent();
  }

  /** Hosts call it as often as they like. */
  override onOpen(args: ChatPreviewArgs): void {
    const { channel } = this;
    if (args.redDotKey !== this.args.redDotKey) this.detachDot();
    this.args = args;
    this.hasDot ||= RedDotMgr.Ins.attachDot(args.redDotKey, this.dot, args.noticeParams);
    if (this.isShown && channel !== this.channel) this.refresh();
  }

  private get channel(): ChatChannel {
    return this.args.channel ?? ChatModule.Ins.currentChannel;
  }

  protected override onShow(): void {
    this.listen(this.area, TouchEventType.Click, this.openChat);
    this.listen(ChatModule.Ins, ChatModuleEventType.NewMsg, this.onMessage);
    this.listen(ChatModule.Ins, ChatModuleEventType.HistoryArrived, this.onHistory);
    this.listen(ChatModule.Ins, ChatModuleEventType.ChannelChanged, () => this.refresh());
    this.listen(MailModule.Ins, MailModuleEventType.BlackListChanged, () => this.refresh());
    this.refresh();
  }

  override refresh(): void {
    this.hint.active = true;
    while (this.content.children.length) this.dropOldest();
    for (const entry of ChatModule.Ins.latest(this.channel, LINES)) this.addLine(entry);
    this.content.getComponent(Layout)!.layoutNow(); // else the end is still where the former lines had it
    this.scroll.scrollToBottom();
    // the guild's channel tells by itself what the dot would
    this.dot.active = this.channel !== ChatChannel.GuildChannel;
  }

  private onMessage(_chat: ChatModule, [entry]: [ChatEntry]): void {
    if (entry.info.channel !== this.channel || !ChatModule.Ins.isHeard(entry)) return;
    if (this.content.children.length >= LINES) this.dropOldest();
    this.addLine(entry);
    this.scroll.scrollToBottom(SCROLL);
  }

  private onHistory(_chat: ChatModule, [{ channel }]: [HistoryRequest]): void {
    if (channel === this.channel) this.refresh();
  }

  private addLine(entry: ChatEntry): void {
    const line = this.spareLines.pop() ?? instantiate(this.template);
    line.getComponent(ImageRichText)!.maxWidth = this.area.node.width;
    line.getComponent(ChatPreviewItem)!.data = entry;
    this.content.addChild(line);
    this.hint.active = false;
  }

  private dropOldest(): void {
    const line = this.content.children[0]!;
    line.removeFromParent();
    this.spareLines.push(line);
  }

  private openChat(): void {
    UIMgr.Ins.open('ChatView', ViewLayerType.Window, { channel: this.channel });
  }

  private detachDot(): void {
    if (this.hasDot) RedDotMgr.Ins.detachDot(this.args.redDotKey!);
    this.hasDot = false;
  }

  override dispose(): void {
    this.detachDot();
    this.args = {};
    if (this.isLoaded) for (const line of [this.template, ...this.spareLines.splice(0)]) line.destroy();
    super.dispose();
  }
}
