import { beforeEach, expect, test, vi } from 'vitest';
import { briefOf } from '../../../world/game/briefs';
import type { Player } from '../../../world/game/server/Player';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { hearToasts } from '../../core/open/testing';
import { TimeMgr } from '../../core/time/TimeMgr';
import { ChatChannel } from '../../data/ChatChannel';
import { Prefab } from '../../engine/assets/Prefab';
import { ScrollView } from '../../engine/components/ScrollView';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { tap, typeText } from '../../engine/headless/touch';
import { instantiate } from '../../engine/instantiate';
import { Node } from '../../engine/Node';
import { plainText } from '../../engine/text/markup';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { enterGame } from '../../testing';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import { ChatModuleEventType } from './ChatEnum';
import { ChatModule } from './ChatModule';
import { ChatMessage } from './ChatMsg';
import { ChatMsgCell } from './ChatMsgCell';
import { ChatPanel } from './ChatPanel';
import { chatPanel } from './chatPrefabs';
import { PrivateChatPopup } from './PrivateChatPopup';

const { PublicChannel, WorldChannel, PrivateChannel } = ChatChannel;
let player: Player;
let told: string[];

beforeEach(() => {
  player = enterGame();
  told = hearToasts();
});

function hear(channel: ChatChannel, sender: number, content: string, fields: object = {}): void {
  const message = { channel, content, sender: { roleId: sender, name: `${sender}` }, sendDt: TimeMgr.Ins.serverTime() };
  ChatModule.Ins.addMessage(ProtoCodec.create(ChatMessage, { ...message, ...fields }));
}

const linesOf = (scroll: ScrollView) =>
  scroll.content!.children.map(({ components }) =>
    plainText(components.find(part => part instanceof ChatMsgCell)!.data.text),
  );

test('a panel shows the last messages of its channel, and the player talks there', () => {
  vi.spyOn(ConfigUtil, 'getConfig').mockReturnValue(5);
  const root = instantiate(new Prefab(chatPanel('chat', { channel: PublicChannel, size: [600, 700] })));
  const panel = root.getComponent(ChatPanel)!;
  const ask = vi.spyOn(ChatModule.Ins, 'requestHistory');
  engine.root.addChild(root);
  clock.advance(0.1);
  expect([ask.mock.calls, linesOf(panel.scroll).length]).toEqual([[[PublicChannel]], 5]);
  hear(PublicChannel, 7, '甲');
  hear(WorldChannel, 7, '别处');
  tap(panel.sendBtn.node);
  tap(panel.input.node);
  typeText('你好');
  tap(panel.sendBtn.node);
  clock.advance(0.1);
  expect([linesOf(panel.scroll).slice(-2), told]).toEqual([['甲', '你好'], ['请输入内容']]);
  expect([linesOf(panel.scroll).length, panel.input.string]).toEqual([5, '']);
  const { center } = panel.scroll.content!.children.at(-1)!.worldRect();
  expect(panel.scroll.node.worldRect().contains(center)).toBe(true);
  root.active = false;
  hear(PublicChannel, 7, '乙');
  root.active = true;
  expect(linesOf(panel.scroll).at(-1)).toBe('乙');
  panel.channel = WorldChannel;
  expect(linesOf(panel.scroll).at(-1)).toBe('别处');
});

test.each([
  [PublicChannel, '甲', '[世界]', '#34e652'],
  [PrivateChannel, 'S12  甲', '[私聊]', '#2bbafd'],
  [ChatChannel.NewZoneChannel, 'S12  甲', '', '#ffffff'],
])('in channel %i a message is headed “%s” “%s”', (channel, name, tag, color) => {
  const cell = new Node('cell').addComponent(ChatMsgCell);
  const sender = { roleId: 7, name: '甲', serverNo: 12 };
  const info = ProtoCodec.create(ChatMessage, { channel, sender });
  cell.onRefresh = () => {};
  cell.data = { info, text: '<color=#606060>早&lt;<img src="a"/></color>', kind: 0 };
  expect([cell.nameLine().string, cell.channelTag().string, cell.channelTag().color.toHex()]).toEqual([
    name,
    tag,
    color,
  ]);
  expect(cell.plainText().string).toBe('早<');
});

test('in private only the two are heard, and each day begins with its name', () => {
  UIMgr.Ins.open(PrivateChatPopup, ViewLayerType.Window);
  clock.advance(1);
  const popup = UIMgr.Ins.getView(PrivateChatPopup)!;
  const lines = () => linesOf(popup.c('sl_msg', ScrollView));
  const choose = (tab: ChatChannel) => popup.c('tabBar', TabBar).select(tab);
  choose(PrivateChannel);
  expect([told, popup['channel']]).toEqual([['没有私聊对象'], PublicChannel]);

  const own = { receiver: { roleId: player.roleId, name: '我' } };
  const yesterday = TimeMgr.Ins.serverTime() - 86400;
  hear(PrivateChannel, 100_884, '早', { ...own, sendDt: yesterday });
  hear(PrivateChannel, 100_885, '喂', own);
  choose(PrivateChannel);
  clock.advance(0.1);
  expect(lines()).toEqual([expect.stringMatching(/^昨天 /), '早']);
  hear(PrivateChannel, 100_884, '在吗', own);
  hear(PrivateChannel, 100_885, '喂喂', own);
  hear(PrivateChannel, 100_884, '？', own);
  expect(lines().slice(2)).toEqual([expect.stringMatching(/^今天 /), '在吗', '？']);

  const { name } = briefOf(100_885);
  tap(popup.c('partners', LayoutListView).node.children[1]!.getChild('partnerHead')!);
  clock.advance(0.5);
  expect(popup.c('partnerName', GameLabel).string).toBe(`正在与 ${name} 对话`);
  tap(popup.g('input'));
  typeText('什么事');
  tap(popup.g('sendBtn'));
  clock.advance(0.1);
  expect(lines().slice(1)).toEqual(['喂', '喂喂', '什么事']);
  ChatModule.Ins.emit(ChatModuleEventType.PeerCleared);
  expect(popup['partner']).toBe(100_884);
});
