import { ConfigUtil } from '../../core/config/ConfigUtil';
import { ChatChannel } from '../../data/ChatChannel';
import { Layout } from '../../engine/components/Layout';
import type { ScrollView } from '../../engine/components/ScrollView';
import { instantiate } from '../../engine/instantiate';
import type { Node } from '../../engine/Node';
import { NodePool } from '../../engine/NodePool';
import { RoleModule } from '../../player/RoleModule';
import type { ChatEntry } from './ChatEntry';
import { ChatCellKind } from './ChatEnum';
import { ChatMsgCell } from './ChatMsgCell';

/** So near to its end the column goes along with new messages. */
const NEAR = 10;

/** The last messages of a channel, one below the other. It takes its cells from the prefab's `messageColumn`. */
export class ChatColumn {
  /** Of its cells. */
  widthOffset = 0;
  private readonly group: Node;
  /** For players and for the game. */
  private readonly templates: readonly Node[];
  private readonly spare = [new NodePool(), new NodePool()] as const;

  constructor(private readonly scroll: ScrollView) {
    this.group = scroll.content!;
    this.templates = [...this.group.children];
    for (const template of this.templates) template.removeFromParent();
  }

  private get cells(): ChatMsgCell[] {
    return this.group.children.map(node => node.getComponent(ChatMsgCell)!);
  }

  /** The newest one. */
  get last(): ChatEntry | undefined {
    return this.cells.at(-1)?.data;
  }

  clear(): void {
    while (this.group.children.length) this.dropOldest();
  }

  show(entries: readonly ChatEntry[]): void {
    this.clear();
    for (const entry of entries) this.add(entry);
    this.toEnd();
  }

  /** A new message, perhaps with what has to stand before it. */
  push(...entries: ChatEntry[]): void {
    const isAtEnd = this.scroll.maxOffset().y - this.scroll.offset().y <= NEAR;
    const most = ConfigUtil.getConfig('chatShowMax') ?? 1;
    if (this.group.children.length >= most) this.dropOldest();
    for (const entry of entries) this.add(entry);
    if (isAtEnd) this.toEnd();
  }

  private toEnd(): void {
    this.group.getComponent(Layout)!.layoutNow();
    this.scroll.scrollToBottom();
  }

  private add(entry: ChatEntry): void {
    const kind = kindOf(entry);
    if (!kind) return;
    entry.kind = kind;
    const look = kind === ChatCellKind.Other || kind === ChatCellKind.Self ? 0 : 1;
    const node = this.spare[look].get() ?? instantiate(this.templates[look]!);
    const cell = node.getComponent(ChatMsgCell)!;
    cell.widthOffset = this.widthOffset;
    cell.data = entry;
    this.group.addChild(node);
  }

  private dropOldest(): void {
    const [node] = this.group.children;
    const isSpeech = node!.getComponent(ChatMsgCell)!.bubble !== undefined;
    this.spare[isSpeech ? 0 : 1].put(node!);
  }

  dispose(): void {
    for (const pool of this.spare) pool.clear();
    for (const template of this.templates) template.destroy();
  }
}

/** Nothing for what nobody says. */
function kindOf({ info, kind }: ChatEntry): ChatCellKind | undefined {
  if (kind === ChatCellKind.Time) return kind;
  if (info.channel === ChatChannel.SystemChannel) return ChatCellKind.System;
  if (!info.sender) return undefined;
  return info.sender.roleId === RoleModule.Ins.info?.roleId ? ChatCellKind.Self : ChatCellKind.Other;
}
