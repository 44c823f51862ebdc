import { BaseManager } from '../../../core/base/BaseManager';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroTable } from '../../../hero/HeroTable';
import { copyWith } from '../../../net/message/copyWith';
import type { Hero } from '../../../net/records/Hero';
import { RoleModule } from '../../../player/RoleModule';
import type { TeamMap } from '../board/TeamHeroItem';
import { LineupModuleEventType } from './LineupModuleEventType';
import type { LineupFuncTeam, LineupSlotInfo, LineupTeamInfo } from './LineupMsg';

type Member = Pick<LineupSlotInfo, 'heroUuid' | 'pos' | 'mapUuid'>;

const kindOf = (hero: Hero | undefined) => HeroTable.get(hero?.code ?? 0)?.heroKind ?? 0;

/** The player has one hero of each kind, and a copy is of the same kind. */
const ownUuidOf = (copy: Hero): string => HeroModule.Ins.kindToUuid.get(kindOf(copy)) ?? '';

/**
 * The line-ups, and who stands in them: copies of the player's heroes, which are asked for by the uuids of the heroes
 * themselves. Until the player has changed a line-up it has no heroes and is the same as the main team.
 */
export abstract class LineupStore extends BaseManager {
  readonly mainTeamId = 0;
  private readonly teams = new Map<number, LineupTeamInfo>();
  private readonly funcTeams = new Map<number, number>();
  /** What nobody has been told yet. */
  private readonly changes = new Set<LineupModuleEventType>();

  protected clearTeams(): void {
    for (const each of [this.teams, this.funcTeams, this.changes]) each.clear();
  }

  // ---------------------------------------------------------------- what the server says

  /** With `isAll` there are no others. */
  setTeams(teams: readonly LineupTeamInfo[] = [], isAll = true): void {
    if (isAll) {
      this.teams.clear();
      this.changes.add(LineupModuleEventType.LineupChanged);
    }
    for (const team of teams) this.keepTeam(team);
    this.flush();
  }

  setTeam(team: LineupTeamInfo | undefined): void {
    if (team) this.setTeams([team], false);
  }

  /** These are all that there are. */
  setFuncTeams(teams: readonly LineupFuncTeam[] = []): void {
    this.funcTeams.clear();
    for (const { funcId, teamId } of teams) this.funcTeams.set(funcId, teamId);
    this.changes.add(LineupModuleEventType.FuncTeamChanged);
    this.flush();
  }

  private keepTeam(team: LineupTeamInfo): void {
    if (!team.teamId) return;
    this.teams.set(team.teamId, team);
    this.changes.add(LineupModuleEventType.LineupChanged);
  }

  /** Each event once, however much has changed. */
  private flush(): void {
    const { FuncTeamChanged, LineupChanged } = LineupModuleEventType;
    for (const type of [FuncTeamChanged, LineupChanged]) if (this.changes.delete(type)) this.emit(type);
  }

  // ---------------------------------------------------------------- who stands there

  /** The one that fights for the function. */
  teamOfFunc(funcId: number): number {
    return this.funcTeams.get(funcId) ?? this.mainTeamId;
  }

  /** Nothing while it is the same as the main team. */
  protected getTeam(teamId: number): LineupTeamInfo | undefined {
    const team = this.teams.get(teamId);
    return team?.heroes?.length ? team : undefined;
  }

  teamPower(teamId: number): number {
    return this.getTeam(teamId)?.power ?? RoleModule.Ins.info?.power ?? 0;
  }

  placedCount(teamId: number): number {
    return this.members(teamId).length;
  }

  /** Positions by uuid, in ascending order. */
  posMap(teamId: number): TeamMap {
    return new Map(this.members(teamId).map(({ heroUuid, pos }) => [heroUuid, pos]));
  }

  protected members(teamId: number): Member[] {
    const { heroes } = this.getTeam(teamId) ?? {};
    const members = heroes
      ? heroes.map(copy => ({ heroUuid: ownUuidOf(copy), pos: copy.pos, mapUuid: copy.linkUuid }))
      : [...HeroModule.Ins.posMap()].map(([heroUuid, pos]) => ({ heroUuid, pos, mapUuid: heroUuid }));
    return members.filter(({ heroUuid, pos, mapUuid }) => heroUuid && pos && mapUuid).sort((a, b) => a.pos - b.pos);
  }

  /** The copy of the player's hero, if it has one. */
  lineupHeroOf(teamId: number, ownUuid: string): Hero | undefined {
    return this.getTeam(teamId)?.heroes?.find(copy => copy.linkUuid && ownUuidOf(copy) === ownUuid);
  }

  /** Whose levels the hero has there. */
  mapUuidOf(teamId: number, ownUuid: string): string {
    return this.lineupHeroOf(teamId, ownUuid)?.linkUuid ?? ownUuid;
  }

  /** The hero that stands there with the levels of a hero of this kind; empty without one. */
  resonatorOf(teamId: number, heroKind: number): string {
    const isMeant = ({ mapUuid }: Member) => kindOf(HeroModule.Ins.getHero(mapUuid)) === heroKind;
    return this.members(teamId).find(isMeant)?.heroUuid ?? '';
  }

  /** The hero as it would be there: one that lends its levels gets those of the hero that has them. */
  effectiveHero(teamId: number, ownUuid: string): Hero | undefined {
    const copy = this.lineupHeroOf(teamId, ownUuid);
    const hero = HeroModule.Ins.getHero(ownUuid);
    if (copy || !hero) return copy;
    const seen = new Set<string>();
    let lender = hero;
    for (let next: Hero | undefined = hero; next && !seen.has(next.uuid); ) {
      lender = next;
      seen.add(lender.uuid);
      next = HeroModule.Ins.getHero(this.resonatorOf(teamId, kindOf(lender)));
    }
    if (lender === hero) return hero;
    const { level, sectionLevel } = lender;
    return copyWith(hero, { level, sectionLevel, pos: 0 });
  }
}
