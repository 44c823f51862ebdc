import { ActModule } from '../activity/ActModule';
import { ActModuleEventType } from '../activity/ActModuleEventType';
import { FeatureId } from '../data/FeatureId';
import { RedDotKey } from '../data/RedDotKey';
import { RedDotMgr } from '../ui/common/reddot/RedDotMgr';
import { GuildPosition } from './GuildEnum';
import type { GuildModule } from './GuildModule';
import { redPacketActId, remainingRedPackets } from './redPackets';

const { GuildEntry, GuildMembers, GuildDaily, GuildApplications, GuildBoss, GuildSkills, GuildCount } = RedDotKey;

/** Those of the skills and the boss have checkers of their own. */
export function linkGuildDots(guild: GuildModule): void {
  const dots = RedDotMgr.Ins;
  const isMember = () => guild.isInGuild();
  dots.addDotChildren(GuildEntry, [GuildMembers, GuildBoss, GuildSkills, GuildCount]);
  dots.addDotChildren(GuildMembers, [GuildDaily, GuildApplications]);
  dots.registerDotCheck(GuildEntry, () => !isMember() && !guild.appliedGuilds.length, undefined, FeatureId.Guild);
  dots.registerDotCheck(GuildDaily, () => isMember() && !guild.selfMember?.signCount);
  dots.registerDotCheck(GuildApplications, () => mayLetIn(guild) && guild.applyList.length > 0);
  dots.registerDotCheck(GuildCount, () => isMember() && remainingRedPackets() > 0);
  ActModule.Ins.on(ActModuleEventType.DataUpdated, onActData, onActData);
}

export function unlinkGuildDots(): void {
  for (const key of [GuildEntry, GuildDaily, GuildApplications, GuildCount]) RedDotMgr.Ins.unregisterDotCheck(key);
  ActModule.Ins.off(ActModuleEventType.DataUpdated, onActData, onActData);
}

function onActData(_: unknown, [id]: number[]): void {
  if (id === redPacketActId()) RedDotMgr.Ins.refreshDot(GuildCount);
}

/** Elders and those above them decide who comes in. */
const mayLetIn = ({ selfMember }: GuildModule) => (selfMember?.position ?? 0) >= GuildPosition.Elder;
