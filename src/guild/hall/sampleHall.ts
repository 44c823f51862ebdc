import { sampleAct } from '../../activity/view/sampleAct';
import { ProtoCodec } from '../../net/message/ProtoCodec';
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
  return undefined;
}
