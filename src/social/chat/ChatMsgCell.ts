import { RegisterClass } from '../../core/base/RegisterClass';
import { ChatChannel, ChatChannelName } from '../../data/ChatChannel';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { plainText } from '../../engine/text/markup';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { RoleModule } from '../../player/RoleModule';
import { RichTag, RichTextBuilder } from '../../ui/common/text/RichTextBuilder';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { ImageRichText } from '../../ui/widgets/ImageRichText';
import type { ChatEntry } from './ChatEntry';
import { ChatCellKind } from './ChatEnum';

const { PublicChannel, GuildChannel, SystemChannel, WorldChannel, PrivateChannel, NewZoneChannel } = ChatChannel;

/** How wide a panel is for which the places here are made. A narrower one has an offset. */
export const FULL_PANEL = 700;
const NOTICE_WIDTH = 600;

/** What stands in front of a channel's messages. */
const channelTags: Partial<Record<ChatChannel, { string: string; color: string }>> = {
  [PublicChannel]: { string: `[${ChatChannelName[PublicChannel]}]`, color: '#34e652' },
  [WorldChannel]: { string: `[${ChatChannelName[WorldChannel]}]`, color: '#34e652' },
  [PrivateChannel]: { string: `[${ChatChannelName[PrivateChannel]}]`, color: '#2bbafd' },
  [GuildChannel]: { string: `[${ChatChannelName[GuildChannel]}]`, color: '#fd8e2b' },
  [SystemChannel]: { string: '[系统]', color: '#ff0000' },
};
/** There players of several servers meet. */
const isAmongServers = (channel: number) => channel === PrivateChannel || channel === NewZoneChannel;

interface Place {
  /** The longest line. */
  maxWidth: number;
  hasHead: boolean;
  /** From the middle, on the sender's side. */
  nameX: number;
}

const withHead: Place = { maxWidth: 400, hasHead: true, nameX: 142 };
const withoutHead: Place = { maxWidth: 400, hasHead: false, nameX: 205 };
const places: Partial<Record<ChatChannel, Place>> = {
  [PublicChannel]: withHead,
  [GuildChannel]: withoutHead,
  [WorldChannel]: withoutHead,
  [PrivateChannel]: { ...withHead, maxWidth: 310 },
};

/** In a private talk the partners stand on the left. */
const PARTNERS_WIDTH = 110;
/** From the name's middle to its own outer end, the bubble's outer edge, and the middle of the head. */
const TO_END = 75;
const TO_EDGE = 78;
const TO_HEAD = 122;
/** What stands beside the name, and the longest name. */
const GAP = 8;
const NAME_WIDTH = 230;
/** From the cell's upper edge. */
const BUBBLE_TOP = 30;
const TEXT_TOP = 35;
/** What the cell and the bubble have beside the text. */
const CELL_MARGIN = 42;
const BUBBLE_MARGIN = { x: 30, y: 15 };
/** The bubble's tip takes more room than its other end. */
const TIP = 20;

/** A message in a panel, as high as its text: a bubble, or what the game says as plain text. */
@RegisterClass('ChatMsgCell')
export class ChatMsgCell extends BaseItem<ChatEntry> {
  @field text!: ImageRichText;
  /** These five only for messages of players. */
  @field head?: HeadIconComponent;
  @field lb_server?: GameLabel;
  @field lb_name?: GameLabel;
  @field lb_channel?: GameLabel;
  @field bubble?: Node;
  /** How much narrower the panel is than `FULL_PANEL`. */
  widthOffset = 0;

  // ---------------------------------------------------------------- for bindings

  nameLine() {
    const { channel, sender } = this.data.info;
    if (!sender) return { string: '' };
    const server = isAmongServers(channel) && sender.serverNo ? `S${sender.serverNo}  ` : '';
    return { string: server + sender.name };
  }

  channelTag() {
    const { string = '', color = '#ffffff' } = channelTags[this.data.info.channel as ChatChannel] ?? {};
    return { string, color: Color.fromHex(color) };
  }

  /** For labels that know no markup. */
  plainText() {
    return { string: plainText(this.data.text) };
  }

  // ---------------------------------------------------------------- layout

  override onRefresh(): void {
    if (this.bubble) this.showSpeech();
    else this.showNotice();
  }

  private showNotice(): void {
    const { info, text, kind } = this.data;
    const { string, color } = this.channelTag();
    const prefix = kind === ChatCellKind.System ? RichTextBuilder.wrap(RichTag.Color, string, color) : '';
    const { height } = this.write(prefix + text, NOTICE_WIDTH);
    this.node.height = height;
    this.node.x = info.channel === PrivateChannel ? PARTNERS_WIDTH / 2 : 0;
  }

  private showSpeech(): void {
    const { info, text } = this.data;
    const { sender } = info;
    const isOwn = sender?.roleId === RoleModule.Ins.info?.roleId;
    const side = isOwn ? 1 : -1;
    const { maxWidth, hasHead, nameX } = places[info.channel as ChatChannel] ?? withHead;
    this.node.x = info.channel === PrivateChannel ? (isOwn ? 0 : PARTNERS_WIDTH) : (-side * this.widthOffset) / 2;

    const { width, height } = this.write(text, maxWidth);
    this.node.height = height + CELL_MARGIN;
    const top = this.node.height / 2;
    const edge = nameX + TO_EDGE;
    this.text.node.setPosition(side * (edge - TIP - width / 2), top - TEXT_TOP - height / 2);

    const bubble = this.bubble!;
    bubble.setSize(width + BUBBLE_MARGIN.x, height + BUBBLE_MARGIN.y);
    bubble.setPosition(side * (edge - bubble.width / 2), top - BUBBLE_TOP - bubble.height / 2);
    bubble.scaleX = -side;

    const head = this.head!;
    head.data = { base: sender };
    head.node.setPosition(side * (nameX + TO_HEAD), top - 2.5 - (head.node.height * head.node.scaleY) / 2);
    head.node.active = hasHead;

    const server = this.lb_server!;
    server.string = sender?.serverNo ? `S${sender.serverNo}` : '';
    server.node.active = hasHead && !isAmongServers(info.channel); // there the name tells it
    this.placeHeadline(side, nameX + TO_END, top);
  }

  /** From the outer end on: the name, the server and the channel. */
  private placeHeadline(side: number, end: number, top: number): void {
    let x = end;
    for (const label of [this.lb_name!, this.lb_server!, this.lb_channel!]) {
      const { node } = label;
      if (!node.active || !label.string) continue;
      label.measureNow();
      node.setScale(Math.min(1, NAME_WIDTH / node.width));
      node.anchorX = side > 0 ? 1 : 0;
      node.setPosition(side * x, top - node.height / 2);
      x -= node.width * node.scaleX + GAP;
    }
  }

  /** On one line, unless that gets too long. */
  private write(string: string, maxWidth: number): Node {
    const { text } = this;
    const limit = maxWidth - this.widthOffset;
    text.string = string;
    text.maxWidth = 0;
    text.measureNow();
    if (text.node.width >= limit) {
      text.maxWidth = limit;
      text.measureNow();
    }
    return text.node;
  }
}
