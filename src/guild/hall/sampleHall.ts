import { sampleAct } from '../../activity/view/sampleAct';
import { ChatChannel } from '../../data/ChatChannel';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { ChatModule } from '../../social/chat/ChatModule';
import { ChatMessage } from '../../social/chat/ChatMsg';
import { sampleBoss } from '../boss/sampleBoss';
import { GuildModule } from '../GuildModule';
import { GuildInfo } from '../GuildMsg';
import { redPacketActId } from '../redPackets';
import { sampleGuild } from '../sampleGuild';

/** For previews: a guild that fights its third boss, and somebody has given red packets. */
export function sampleHall(): undefined {
  GuildModule.Ins.setGuildInfo(ProtoCodec.create(GuildInfo, { guild: { ...sampleGuild, num: 12 } }));
  sampleAct(redPacketActId(), [], { redPacketTotal: 3, redPacketTaken: 1, roleId: 1 });
  sampleBoss();
  const channel = ChatChannel.GuildChannel;
  const words = ['今天的首领交给我了', '等等我，我换个阵容', '大家加油，就差一点了！'];
  const said = words.map((content, i) =>
    ProtoCodec.create(ChatMessage, { channel, msgId: i + 1, content, sender: { roleId: i + 1, name: '听雨' } }),
  );
  ChatModule.Ins.mergeHistory({ channel, msgId: 0 }, said);
  return undefined;
}
