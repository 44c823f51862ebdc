import { FeatureId } from '../data/FeatureId';
import { RedDotKey } from '../data/RedDotKey';
import { RedDotMgr } from '../ui/common/reddot/RedDotMgr';
import { GuildPosition } from './GuildEnum';
import type { GuildModule } from './GuildModule';
import { redPacketActId, remainingRedPackets } from './redPackets';

const { GuildEntry, GuildSearch, GuildMembers, GuildDaily, GuildApplications, GuildBoss, GuildSkills, GuildCount } =
  RedDotKey;

const own = [GuildSearch, GuildDaily, GuildApplications, GuildCount] as const;

/** Those of the skills and the boss have checkers of their own. */
export function linkGuildDots(guild: GuildModule): void {
  const dots = RedDotMgr.Ins;
  const isMember = () => guild.isInGuild();
  dots.addDotChildren(GuildEntry, [GuildSearch, GuildMembers, GuildBoss, GuildSkills, GuildCount]);
  dots.addDotChildren(GuildMembers, [GuildDaily, GuildApplications]);
  dots.registerDotCheck(GuildSearch, () => !isMember() && !guild.appliedGuilds.length, undefined, FeatureId.Guild);
  dots.registerDotCheck(GuildDaily, () => isMember() && !guild.selfMember?.signCount);
  dots.registerDotCheck(GuildApplications, () => mayLetIn(guild) && guild.applyList.length > 0);
  dots.registerDotCheck(GuildCount, () => isMember() && remainingRedPackets() > 0);
}

/** The player has come into a guild, or is something else there. */
export function refreshGuildDots({ skills }: GuildModule): void {
  for (const key of [...own, GuildBoss]) RedDotMgr.Ins.refreshDot(key);
  skills.refreshSkillDots();
}

/** The guild's red packets are an activity. */
export function onActData(_: unknown, [id]: number[]): void {
  if (id === redPacketActId()) RedDotMgr.Ins.refreshDot(GuildCount);
}

/** Elders and those above them decide who comes in. */
const mayLetIn = ({ selfMember }: GuildModule) => (selfMember?.position ?? 0) >= GuildPosition.Elder;
