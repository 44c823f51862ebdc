import { RegisterClass } from '../../core/base/RegisterClass';
import { ChatChannel } from '../../data/ChatChannel';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { RoleModule } from '../../player/RoleModule';
import { RichTag, RichTextBuilder } from '../../ui/common/text/RichTextBuilder';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { ImageRichText } from '../../ui/widgets/ImageRichText';
import type { ChatEntry } from './ChatEntry';
import { ChatCellKind } from './ChatEnum';

const { PublicChannel, GuildChannel, WorldChannel, PrivateChannel } = ChatChannel;

/** How wide a panel is for which the places here are made. A narrower one has an offset. */
export const FULL_PANEL = 700;
const NOTICE_WIDTH = 600;
const SYSTEM_COLOR = '#ff0000';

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
/** From the name's middle to the bubble's outer edge, to the middle of the head, and of the server's name. */
const TO_EDGE = 78;
const TO_HEAD = 122;
const TO_SERVER = -105;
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
  /** These four only for messages of players. */
  @field head?: HeadIconComponent;
  @field lb_server?: GameLabel;
  @field lb_name?: GameLabel;
  @field bubble?: Node;
  /** How much narrower the panel is than `FULL_PANEL`. */
  widthOffset = 0;

  override onRefresh(): void {
    if (this.bubble) this.showSpeech();
    else this.showNotice();
  }

  private showNotice(): void {
    const { info, text, kind } = this.data;
    const prefix = kind === ChatCellKind.System ? RichTextBuilder.wrap(RichTag.Color, '[系统]', SYSTEM_COLOR) : '';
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

    const name = this.lb_name!;
    name.string = sender?.name ?? '';
    name.horizontalAlign = isOwn ? 'right' : 'left';
    name.node.setPosition(side * nameX, top - name.node.height / 2);

    const server = this.lb_server!;
    server.string = sender?.serverNo ? `S${sender.serverNo}` : '';
    server.node.setPosition(side * (nameX + TO_SERVER), top - server.node.height / 2);
    const head = this.head!;
    head.data = { base: sender };
    head.node.setPosition(side * (nameX + TO_HEAD), top - 2.5 - (head.node.height * head.node.scaleY) / 2);
    server.node.active = head.node.active = hasHead;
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
