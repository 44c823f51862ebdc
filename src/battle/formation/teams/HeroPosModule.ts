import { BaseManager } from '../../../core/base/BaseManager';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { RegisterManager } from '../../../core/base/RegisterManager';
import { single } from '../../../core/base/single';
import { FeatureId } from '../../../data/FeatureId';
import { HeroModule } from '../../../hero/HeroModule';
import type { HeroPosChange } from '../../../hero/HeroPosChange';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { HeroPosModuleEventType } from './HeroPosModuleEventType';
import { FuncTeam } from './HeroPosMsg';
import { HeroPosProxy } from './HeroPosProxy';

const { CanTeam1, CanTeam2, CanTeam3, CanTeam4, CanTeam5, TeamPreview } = FeatureId;

/** Here nobody stands before the player has chosen; elsewhere the main team does. */
const emptyAtFirst: readonly number[] = [CanTeam1, CanTeam2, CanTeam3, CanTeam4, CanTeam5, TeamPreview];

/** The teams of functions that have one each. It announces `HeroPosModuleEventType`. */
@RegisterManager
@RegisterClass('HeroPosModule')
export class HeroPosModule extends BaseManager {
  static get Ins() {
    return single(HeroPosModule);
  }

  /** By function. */
  private readonly teams = new Map<number, FuncTeam>();
  private isReady = false;

  override onLogin(): void {
    this.requestAll();
  }

  override onLogout(): void {
    this.isReady = false;
    this.teams.clear();
  }

  /** An answer got lost, perhaps with the connection. */
  override onReset(isNewDay: boolean): void {
    if (!isNewDay) this.requestAll();
  }

  private requestAll(): void {
    this.request(0, () => {
      if (this.isReady) return;
      this.isReady = true;
      this.emit(HeroPosModuleEventType.PosReady);
    });
  }

  /** Nothing until the teams are there. One that the server hasn't told of yet comes later, with an event. */
  getPositions(funcId: number): FuncTeam | undefined {
    const team = this.teams.get(funcId);
    if (team || !this.isReady) return team;
    const places = emptyAtFirst.includes(funcId) ? [] : [...HeroModule.Ins.posMap()];
    const made = ProtoCodec.create(FuncTeam, { heroes: places.map(([uuid, pos]) => ({ pos, uuid })) });
    this.teams.set(funcId, made);
    this.request(funcId);
    return made;
  }

  // ---------------------------------------------------------------- requests: a callback comes first in `args`

  request(funcId: number, callback?: (answer: object) => void): void {
    HeroPosProxy.Ins.requestTeams({ funcId }, [callback]);
  }

  /** Uuids by position. */
  savePositions(funcId: number, formation: Readonly<Record<number, string>>, ...args: unknown[]): void {
    const heroes = Object.entries(formation).map(([pos, uuid]) => ({ pos: Number(pos), uuid }));
    HeroPosProxy.Ins.saveTeam({ funcId, heroes }, args);
  }

  setPet(funcId: number, petUuid: string, ...args: unknown[]): void {
    HeroPosProxy.Ins.setPet({ funcId, petUuid }, args);
  }

  /** Whoever stands there leaves, and `newUuid` may take the place. */
  changeHero(funcId: number, pos: number, type: HeroPosChange, newUuid = '', ...args: unknown[]): void {
    HeroPosProxy.Ins.changeHero({ funcId, pos, type, newUuid }, args);
  }

  // ---------------------------------------------------------------- what the server says

  storeTeam(team: FuncTeam | undefined, args: readonly unknown[] = []): void {
    if (!team) return;
    this.teams.set(team.funcId, team);
    this.emit(HeroPosModuleEventType.FuncTeamChanged, team.funcId, ...args);
  }

  /** Screens see it when they ask the next time. */
  onPush(teams: readonly FuncTeam[] = []): void {
    for (const team of teams) this.teams.set(team.funcId, team);
  }
}
