import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RoleModule } from '../../player/RoleModule';
import { GuildLogKind, GuildPosition } from '../GuildEnum';
import { GuildModule } from '../GuildModule';
import { Apply, GuildInfo, GuildLog, GuildMember, SelfMember } from '../GuildMsg';
import { sampleGuild } from '../sampleGuild';

const { Master, ViceMaster, Elder, Member } = GuildPosition;
const HOUR = 3600;

/** Name, position, power and since when they have been away. */
const others: readonly [string, GuildPosition, number, number?][] = [
  ['顾长风', ViceMaster, 982_345],
  ['一剑霜寒十四州的白衣客', Elder, 1_204_500],
  ['苏晚晴', Member, 640_210],
  ['铁山', Member, 712_003],
  ['莫问归期', Elder, 833_900, 20 * 60],
  ['小满', Member, 98_432, 5 * HOUR],
  ['沈星河', Member, 455_120, 9 * DAY],
  ['渔樵', Member, 12_050, 70 * DAY],
];

/** For previews: the player leads a guild. */
export function sampleMembers(): undefined {
  const guild = GuildModule.Ins;
  const now = TimeMgr.Ins.serverTime();
  const people = others.map(([name, position, power, away], i) => {
    const offlineDt = away ? now - away : 0;
    const avatar = `hero/head_${1003 + i}`;
    return { position, player: { roleId: 200_001 + i, name, power, offlineDt, avatar, level: 60 - 4 * i } };
  });
  const { roleId = 0, name, power, level, avatar } = RoleModule.Ins.info ?? {};
  const own = { position: Master, player: { roleId, name, power, level, avatar } };
  const members = [...people, own].map(member => ProtoCodec.create(GuildMember, member));

  guild.setSelfMember(ProtoCodec.create(SelfMember, { guildId: sampleGuild.id, position: Master, signCount: 1 }));
  guild.setGuildInfo(ProtoCodec.create(GuildInfo, { guild: { ...sampleGuild, num: members.length }, exp: 3200 }));
  guild.setMemberList(members);
  guild.setApplyList(
    people.slice(2, 7).map(({ player }, i) => ProtoCodec.create(Apply, { player, applyDt: now - i * HOUR })),
  );
  const { Join, Devote, Quit, TickOut } = GuildLogKind;
  guild.setLogs(
    [Join, Devote, Join, Quit, Devote, TickOut, Devote, Devote].map((logType, i) =>
      ProtoCodec.create(GuildLog, { logType, roleId: 200_001 + i, dt: now - (8 - i) * 7 * HOUR }),
    ),
  );
}
