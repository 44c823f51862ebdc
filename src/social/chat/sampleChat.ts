import { FunctionOpenTable } from '../../core/tables/FunctionOpenTable';
import { DAY } from '../../core/time/calendar';
import { ServerClock } from '../../core/time/ServerClock';
import { TimeMgr } from '../../core/time/TimeMgr';
import { ChatChannel } from '../../data/ChatChannel';
import { Switch, SwitchKey } from '../../data/SwitchKey';
import type { Sent } from '../../net/message/message';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { PlayerBrief } from '../../net/records/PlayerBrief';
import { platformPort } from '../../platform/platformPort';
import { RoleModule } from '../../player/RoleModule';
import { sampleFriend } from '../friend/sampleFriend';
import { ChatModule } from './ChatModule';
import { ChatMessage } from './ChatMsg';

const friend = { ...sampleFriend, level: 49, avatar: 'hero/head_1009', serverNo: 1 };
const stranger = { roleId: 100_884, name: '青山不改绿水长流', level: 8, avatar: 'hero/head_1004', serverNo: 12 };

function ownBrief() {
  const { roleId = 100_001, name = '云中客', level = 1, avatar = '' } = RoleModule.Ins.info ?? {};
  return { roleId, name, level, avatar, serverNo: 1 };
}

/** All channels are open, and people talk in them. */
export function sampleChat(): undefined {
  const own = ownBrief();
  const messages: Sent<typeof ChatMessage>[] = [
    {
      sender: stranger,
      content: '昨晚冒险卡在第三十关，换了阵型就过了。前排放两个护盾，后排全部带上暴击符文，慢慢磨就行',
    },
    { sender: friend, content: '大家早上好/001' },
    { sender: own, content: '早！今天一起打首领吗？' },
    { templateId: 2, params: `[["${friend.name}",${friend.roleId}],["蓬莱山庄",4]]` },
    { sender: friend, content: '好啊/005/012' },
    { sender: stranger, content: '<b>新人报到</b>，请多关照，请问打首领要带什么英雄上阵才好呢？' },
    { sender: own, content: '带治疗，其他随意，输出够就行。实在不行多喊几个人，首领很快就倒了/020' },
    { templateId: 1, content: '服务器将于今晚<color=#c82929>零点</color>更新，请提前安排。' },
    { sender: friend, content: '收到' },
  ];
  const config = platformPort.config();
  const switches = { [SwitchKey[Switch.ChatWorld]!]: 1 };
  platformPort.config = () => ({ ...config, switches: { ...config.switches, ...switches } });
  ServerClock.Ins.serverOpenDt ||= 1;
  FunctionOpenTable.parse('');
  const now = TimeMgr.Ins.serverTime();
  const channel = ChatChannel.WorldChannel;
  const made = messages.map((message, i) =>
    ProtoCodec.create(ChatMessage, { ...message, channel, msgId: 1000 + i, sendDt: now - 60 * (messages.length - i) }),
  );
  ChatModule.Ins.mergeHistory({ channel, msgId: 0 }, made);
}

/** The player has talked with two others, also yesterday. */
export function samplePrivateChat(): { channel: ChatChannel; roleId: number } {
  sampleChat();
  const own = ownBrief();
  const channel = ChatChannel.PrivateChannel;
  const now = TimeMgr.Ins.serverTime();
  const talk = [
    { sender: stranger, receiver: own, content: '在吗？', sendDt: now - 4 * DAY },
    { sender: friend, receiver: own, content: '昨天的首领打得真漂亮/002', sendDt: now - DAY },
    { sender: own, receiver: friend, content: '多亏了你的治疗', sendDt: now - DAY },
    { sender: friend, receiver: own, content: '今晚还有一场，要不要一起来？记得先把阵容换成速度快一点的', sendDt: now },
    { sender: own, receiver: friend, content: '好，八点见', sendDt: now },
  ];
  RoleModule.Ins.updatePlayerBases(
    [friend, stranger].map(player => ProtoCodec.create(PlayerBrief, player)),
    [],
  );
  talk.forEach((message, i) => {
    ChatModule.Ins.addMessage(ProtoCodec.create(ChatMessage, { ...message, channel, msgId: 2000 + i }));
  });
  return { channel, roleId: friend.roleId };
}
