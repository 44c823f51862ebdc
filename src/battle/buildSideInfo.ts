import { ResPath } from '../core/res/ResPath';
import { UnitKind } from '../data/BattleEnum';
import type { BattleTeam, Unit } from '../net/records/BattleData';
import { RoleModule } from '../player/RoleModule';
import type { Side } from '../ui/clips/Side';
import { BattleSideInfo } from './BattleSideInfo';
import type { BattleTypeConfig } from './BattleTypeConfig';
import { unitModel } from './unitModel';

/** What the top of the screen tells of a team: its player, or else who leads it. */
export function buildSideInfo(team: BattleTeam, side: Side, config?: BattleTypeConfig): BattleSideInfo {
  const { camp, roleInfo } = team;
  const leader = leaderOf(team);
  const info = new BattleSideInfo();
  info.camp = camp;
  info.posType = side;
  info.roleId = roleInfo?.roleId || team.roleId || leader?.code || 0;
  const own = RoleModule.Ins.info;
  const player = roleInfo ?? (own && own.roleId === team.roleId ? own : undefined);
  info.name = player?.name ?? '';
  info.power = Number(player?.power ?? config?.stageGetter?.(camp) ?? 0);
  if (leader) {
    info.avatar = ResPath.iconPath(unitModel(leader.code, leader.dermaCode)?.avatar ?? '');
    info.name ||= unitModel(leader.code)?.name ?? '';
    info.level = leader.level;
  }
  return info;
}

/** Of a player's team the highest in level, else the last boss, or whoever comes first. */
function leaderOf({ roleInfo, roleId, units = [] }: BattleTeam): Unit | undefined {
  if (!roleInfo && !roleId) return units.findLast(({ kind }) => kind === UnitKind.Boss) ?? units[0];
  return units.reduce((best, unit) => (unit.level > best.level ? unit : best), units[0]!);
}
