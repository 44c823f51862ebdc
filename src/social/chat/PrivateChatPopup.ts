import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ChatChannel, ChatChannelName } from '../../data/ChatChannel';
import { EditBox } from '../../engine/components/EditBox';
import { Layout } from '../../engine/components/Layout';
import { ScrollView } from '../../engine/components/ScrollView';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { RoleModule } from '../../player/RoleModule';
import { RoleModuleEventType } from '../../player/RoleModuleEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { TabBar } from '../../ui/widgets/TabBar';
import { ChatColumn } from './ChatColumn';
import type { ChatEntry } from './ChatEntry';
import { ChatCellKind, ChatModuleEventType, ChatSendType } from './ChatEnum';
import { ChatModule } from './ChatModule';
import { ChatMessage } from './ChatMsg';
import { FULL_PANEL } from './ChatMsgCell';
import type { ChatPartnerItem } from './ChatPartnerItem';
import { ChatProxy } from './ChatProxy';
import { dayLabel, dayOf } from './dayLabel';
import { EmojiPicker } from './EmojiPicker';
import { samplePrivateChat } from './sampleChat';

const { PublicChannel, WorldChannel, PrivateChannel } = ChatChannel;

/** Where the messages begin below the partner's name. */
const BELOW_PARTNER = 64;

interface PrivateChatArgs {
  channel: ChatChannel;
  /** The partner of a private talk. */
  roleId?: number;
}

/** Talks to everybody, to the own server, or to one player. */
@RegisterClass('PrivateChatPopup')
export class PrivateChatPopup extends PopupView<PrivateChatArgs | undefined> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly tabBar = this.c('tabBar', TabBar);
  private readonly sl_msg = this.c('sl_msg', ScrollView);
  private readonly partnerPanel = this.g('partnerPanel');
  private readonly partners = this.c('partners', LayoutListView<ChatPartnerItem>);
  private readonly partnerName = this.c('partnerName', GameLabel);
  private readonly partnerBtn = this.c('partnerBtn', ColorBtn);
  private readonly input = this.c('input', EditBox);
  private readonly emojiBtn = this.c('emojiBtn', ScaleButton);
  private readonly emojis = this.c('emojis', EmojiPicker);
  private readonly sendBtn = this.c('sendBtn', ColorBtn);
  private column?: ChatColumn;
  private channel = PublicChannel;
  /** Role id; 0 for nobody. */
  private partner = 0;

  protected override onInit(): void {
    this.column = new ChatColumn(this.sl_msg);
    this.column.widthOffset = FULL_PANEL - this.sl_msg.node.width;
    this.tabBar.setData(
      [PublicChannel, WorldChannel, PrivateChannel].map(index => ({ index, text: ChatChannelName[index]! })),
    );
    this.tabBar.onSelect = channel => this.choose(channel);
  }

  override onOpen(): void {
    this.channel = PublicChannel;
    this.partner = 0;
  }

  protected override onShow(): void {
    this.listen(ChatModule.Ins, ChatModuleEventType.NewMsg, this.onMessage);
    this.listen(ChatModule.Ins, ChatModuleEventType.PeerCleared, () => this.talkTo(0));
    this.listen(ChatModule.Ins, ChatModuleEventType.PeersChanged, () => this.refresh());
    this.listen(RoleModule.Ins, RoleModuleEventType.playerInfo, () => this.showPartner());
    this.listen(RoleModule.Ins, RoleModuleEventType.PlayerBasesUpdated, () => this.showPartners());
    this.listen(this.partnerBtn, TouchEventType.Click, () => ChatProxy.Ins.delPeer({ targetId: this.partner }));
    this.listen(this.emojiBtn, TouchEventType.Click, () => this.emojis.toggle());
    this.listen(this.sendBtn, TouchEventType.Click, this.onSend);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  protected override onHide(): void {
    this.emojis.node.active = false;
    this.column!.clear();
  }

  override refresh(args?: PrivateChatArgs): void {
    if (args?.channel === PrivateChannel) {
      this.channel = PrivateChannel;
      this.partner = args.roleId ?? 0;
    }
    if (this.channel === PrivateChannel) {
      this.partner ||= ChatModule.Ins.getPeers()[0]?.roleId ?? 0;
      if (!this.partner) {
        toast.show('没有私聊对象');
        this.channel = PublicChannel;
      }
    }
    this.tabBar.select(this.channel, false);
    this.partnerPanel.active = this.channel === PrivateChannel;
    if (this.partnerPanel.active) this.showPartners();
    this.sl_msg.content!.getComponent(Layout)!.paddingTop = this.partnerPanel.active ? BELOW_PARTNER : 12;
    this.column!.show(withDays(ChatModule.Ins.getShownList(this.channel, this.partner)));
  }

  private choose(channel: ChatChannel): void {
    if (channel === this.channel && channel !== PrivateChannel) return;
    this.channel = channel;
    this.refresh();
  }

  // ---------------------------------------------------------------- partners

  private talkTo(roleId: number): void {
    this.partner = roleId;
    this.refresh();
  }

  private showPartners(): void {
    this.partners.items = ChatModule.Ins.getPeers().map(({ roleId }) => ({
      roleId,
      base: this.briefOf(roleId),
      isChosen: roleId === this.partner,
      onPick: () => roleId !== this.partner && this.talkTo(roleId),
    }));
    this.showPartner();
  }

  /** The name comes as soon as the player's record is there. */
  private showPartner(): void {
    this.partnerName.string = `正在与 ${this.briefOf(this.partner)?.name ?? ''} 对话`;
  }

  private briefOf(roleId: number): PlayerBrief | undefined {
    return RoleModule.Ins.playerCache.get(RoleModule.Ins.cacheKey(roleId))?.info?.base;
  }

  // ---------------------------------------------------------------- messages

  private onMessage(_chat: ChatModule, [entry]: [ChatEntry]): void {
    const { channel, sender, receiver, sendDt } = entry.info;
    if (channel !== this.channel || !ChatModule.Ins.isHeard(entry)) return;
    if (channel === PrivateChannel) {
      this.showPartners();
      if (sender?.roleId !== this.partner && receiver?.roleId !== this.partner) return;
    }
    const last = this.column!.last?.info.sendDt;
    const isNewDay = last === undefined || dayOf(last) !== dayOf(sendDt);
    this.column!.push(...(isNewDay ? [separator(entry.info)] : []), entry);
  }

  private onSend(): void {
    const content = this.input.string;
    if (!content) {
      toast.show('请输入内容');
      return;
    }
    this.input.string = '';
    this.emojis.node.active = false; // it would hide what has been said
    const roleId = this.channel === PrivateChannel ? this.partner : 0;
    ChatProxy.Ins.sendMessage({ channel: this.channel, content, sendType: ChatSendType.Panel, roleId });
  }

  protected override onDestroy(): void {
    this.column!.dispose();
  }
}

/** Each day begins with its name. */
function withDays(entries: readonly ChatEntry[]): ChatEntry[] {
  let day = '';
  return entries.flatMap(entry => {
    const { sendDt } = entry.info;
    const isNewDay = day !== dayOf(sendDt);
    day = dayOf(sendDt);
    return isNewDay ? [separator(entry.info), entry] : [entry];
  });
}

const separator = ({ channel, sendDt }: ChatMessage): ChatEntry => ({
  info: ProtoCodec.create(ChatMessage, { channel, sendDt }),
  text: dayLabel(sendDt),
  kind: ChatCellKind.Time,
});

sampleArgs(PrivateChatPopup, samplePrivateChat);
