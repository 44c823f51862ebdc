import { BaseManager } from '../../../core/base/BaseManager';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { RegisterManager } from '../../../core/base/RegisterManager';
import { single } from '../../../core/base/single';
import type { Dictionary } from '../../../core/collections/Dictionary';
import { HeroModule } from '../../../hero/HeroModule';
import type { Hero } from '../../../net/records/Hero';
import type { TeamMap } from '../board/TeamHeroItem';
import { FormationModuleEventType } from './FormationModuleEventType';
import type { FormationTeam, FuncFormation } from './FormationMsg';
import { FormationProxy } from './FormationProxy';

type ById<Value> = Dictionary<number, Value>;

/**
 * The teams that the player keeps for some functions, up to three for each, and which of them fights. The main team, 0,
 * is that of `HeroModule`. Only the server changes them. It announces `FormationModuleEventType`.
 */
@RegisterManager
@RegisterClass('FormationModule')
export class FormationModule extends BaseManager {
  static get Ins() {
    return single(FormationModule);
  }

  readonly mainTeamId = 0;
  /** From 1 on. */
  readonly maxTeamId = 3;

  private readonly funcTeams = new Map<number, number>();
  /** By function and number. */
  private readonly teams = new Map<number, Map<number, FormationTeam>>();
  /** What nobody has been told yet. */
  private readonly changes = new Set<FormationModuleEventType>();

  // ---------------------------------------------------------------- login and logout

  override onLogin(): void {
    FormationProxy.Ins.requestAll();
  }

  override onLogout(): void {
    this.funcTeams.clear();
    this.teams.clear();
    this.changes.clear();
  }

  /** An answer got lost, perhaps with the connection. */
  override onReset(isNewDay: boolean): void {
    if (!isNewDay) FormationProxy.Ins.requestAll();
  }

  // ---------------------------------------------------------------- who stands where

  /** The one that fights. */
  teamOfFunc(funcId: number): number {
    return this.funcTeams.get(funcId) ?? this.mainTeamId;
  }

  getTeam(funcId: number, teamId: number): FormationTeam | undefined {
    return this.teams.get(funcId)?.get(teamId);
  }

  /** Positions by uuid, in ascending order. */
  posMap(funcId: number, teamId: number): TeamMap {
    const places: [uuid: string, pos: number][] = [];
    this.getTeam(funcId, teamId)?.heros?.foreach((pos, uuid) => {
      if (pos && uuid) places.push([uuid, pos]);
    });
    return new Map(places.sort(([, a], [, b]) => a - b));
  }

  /** In the order of their positions. */
  teamHeroes(funcId: number, teamId: number): Hero[] {
    return [...this.posMap(funcId, teamId).keys()].flatMap(uuid => HeroModule.Ins.getHero(uuid) ?? []);
  }

  teamSize(funcId: number, teamId: number): number {
    return this.posMap(funcId, teamId).size;
  }

  teamPower(funcId: number, teamId: number): number {
    return this.getTeam(funcId, teamId)?.power ?? 0;
  }

  /** 0 stands outside. */
  posOfHero(funcId: number, teamId: number, uuid: string): number {
    return this.posMap(funcId, teamId).get(uuid) ?? 0;
  }

  /** -1 without one. The main team doesn't count. */
  teamOfHero(funcId: number, uuid: string): number {
    for (let teamId = 1; teamId <= this.maxTeamId; teamId++) {
      if (this.posOfHero(funcId, teamId, uuid)) return teamId;
    }
    return -1;
  }

  /** For lists that begin with who is in the teams, team by team. 0 is in none. */
  rankOfHero(funcId: number, uuid: string): number {
    const teamId = this.teamOfHero(funcId, uuid);
    return teamId > 0 ? teamId * (HeroModule.Ins.maxPos + 1) + this.posOfHero(funcId, teamId, uuid) : 0;
  }

  /** Who fights. */
  placedHeroes(funcId: number): Hero[] {
    const teamId = this.teamOfFunc(funcId);
    return teamId === this.mainTeamId ? HeroModule.Ins.placedHeroes() : this.teamHeroes(funcId, teamId);
  }

  // ---------------------------------------------------------------- what the server says

  setAllFuncInfo(infos?: ById<FuncFormation>): void {
    infos?.foreach((funcId, info) => this.keepFuncInfo(funcId, info));
    this.tell();
  }

  /** What it doesn't list stays. */
  setFuncInfo(funcId: number, info?: FuncFormation): void {
    if (!funcId || !info) return;
    this.keepFuncInfo(funcId, info);
    this.tell();
  }

  setFuncTeam(funcId: number, teamId: number): void {
    this.keepFuncTeam(funcId, teamId);
    this.tell();
  }

  setTeam(funcId: number, teamId: number, team?: FormationTeam): void {
    if (!funcId || !teamId || !team) return;
    this.keepTeam(funcId, teamId, team);
    this.tell();
  }

  /** These are all teams of the function. */
  replaceFuncInfo(funcId: number, info: FuncFormation): void {
    this.teams.delete(funcId);
    this.changes.add(FormationModuleEventType.TeamsChanged);
    this.setFuncInfo(funcId, info);
  }

  private keepFuncInfo(funcId: number, { curTeamId, teams }: FuncFormation): void {
    this.keepFuncTeam(funcId, curTeamId);
    teams?.foreach((teamId, team) => this.keepTeam(funcId, teamId, team));
  }

  private keepFuncTeam(funcId: number, teamId: number): void {
    this.funcTeams.set(funcId, teamId);
    this.changes.add(FormationModuleEventType.FuncTeamChanged);
  }

  private keepTeam(funcId: number, teamId: number, team: FormationTeam): void {
    const teams = this.teams.get(funcId) ?? new Map<number, FormationTeam>();
    this.teams.set(funcId, teams.set(teamId, team));
    this.changes.add(FormationModuleEventType.TeamsChanged);
  }

  /** Each event once, however much has changed. */
  private tell(): void {
    const { FuncTeamChanged, TeamsChanged } = FormationModuleEventType;
    for (const type of [FuncTeamChanged, TeamsChanged]) if (this.changes.delete(type)) this.emit(type);
  }
}
