import '../src/core/globals';
import '../src/bag/index';
import '../src/net/entity/index';
import { ViewLayerType } from '../src/core/enums/ViewLayerType';
import { tableByName } from '../src/core/tables/defineTable';
import { TickMgr } from '../src/core/time/TickMgr';
import { ChatChannel } from '../src/data/ChatChannel';
import { registerPrefabs } from '../src/engine/assets/prefabSource';
import { Widget } from '../src/engine/components/Widget';
import { engine } from '../src/engine/Engine';
import { clock, files, useHeadlessDrivers } from '../src/engine/headless/drivers';
import { Node } from '../src/engine/Node';
import { ProtoCodec } from '../src/net/message/ProtoCodec';
import { samplePlayer } from '../src/player/samplePlayer';
import { ChatModule } from '../src/social/chat/ChatModule';
import { ChatMessage } from '../src/social/chat/ChatMsg';
import { ChatView } from '../src/social/chat/ChatView';
import { sampleChat } from '../src/social/chat/sampleChat';
import { UIMgr } from '../src/ui/view/UIMgr';
import { tableNames, tableText } from '../world/tables/packTables';
import type { BenchRow } from './BenchRow';

const MESSAGES = 500;
/** A second. */
const MANY = 50;
const FRAMES = 600;
const FRAME = 1 / 60;
const PROMISE = 2;

const texts = ['收到', '大家早上好/001', '<b>新人报到</b>，请多关照，请问打首领要带什么英雄上阵才好呢？/012'];

registerPrefabs(import.meta.glob('../src/social/chat/*.prefab.ts', { eager: true }));

let lastId = 1e6;
function say(): void {
  const id = ++lastId;
  const sender = {
    roleId: 100_884 + (id % 12),
    name: `道友${id % 12}`,
    level: id % 90,
    avatar: `hero/head_100${id % 9}`,
  };
  const message = { channel: ChatChannel.WorldChannel, msgId: id, content: texts[id % texts.length]!, sender };
  ChatModule.Ins.addMessage(ProtoCodec.create(ChatMessage, message));
}

/** Milliseconds of a frame. */
function frameTime(run: (frame: number) => void): number {
  const start = performance.now();
  for (let frame = 0; frame < FRAMES; frame++) {
    run(frame);
    TickMgr.Ins.tick(FRAME);
    clock.advance(FRAME);
  }
  return (performance.now() - start) / FRAMES;
}

/** The chat window while everybody talks at once. */
export default async function bench(): Promise<BenchRow[]> {
  useHeadlessDrivers();
  files.standIns = true;
  for (const name of tableNames()) tableByName(name)?.parse(tableText(name));
  const root = new Node('game');
  Object.assign(root.addComponent(Widget), { left: 0, right: 0, top: 0, bottom: 0 });
  engine.root.addChild(root);
  UIMgr.Ins.init(root, '');
  samplePlayer();
  sampleChat();
  UIMgr.Ins.open(ChatView, ViewLayerType.Window);
  frameTime(() => {});
  for (let i = 0; i < MESSAGES; i++) say();
  const value = frameTime(frame => {
    if (Math.floor(frame * FRAME * MANY) !== Math.floor((frame + 1) * FRAME * MANY)) say();
  });
  const cells = UIMgr.Ins.getView(ChatView)!.c('chat_gp', Widget).node.find('field/messages/view/messagesContent')!;
  return [
    {
      name: `frame of the chat window with ${MANY} new messages a second`,
      value,
      unit: 'ms',
      limit: `at most ${PROMISE} ms`,
      ok: value <= PROMISE,
    },
    {
      name: `its cells after ${MESSAGES} messages`,
      value: cells.children.length,
      unit: 'cells',
      limit: 'one screen',
      ok: cells.children.length <= 12,
    },
  ];
}
