import { BaseManager } from '../../core/base/BaseManager';
import { Dictionary } from '../../core/collections/Dictionary';
import { TimeMgr } from '../../core/time/TimeMgr';
import type { TeamUpType } from './TeamUpEnum';
import { TeamUpModuleEventType } from './TeamUpModuleEventType';
import type { AppliedMarks, TeamEntry } from './TeamUpMsg';
import type { TeamUpProxy } from './TeamUpProxy';

/** Seconds in which the player doesn't apply to the same team again. */
const APPLIED_LASTS = 3600;

/** Teams that the player may join. */
export abstract class TeamOffers extends BaseManager {
  private readonly invites = new Map<TeamUpType, readonly TeamEntry[]>();
  /** By team: when the player applied to it, in server seconds. */
  private readonly appliedAt = new Map<TeamUpType, Dictionary<number, number>>();

  protected abstract get proxy(): TeamUpProxy;
  protected abstract refreshTeamDots(type: TeamUpType): void;

  override onLogout(): void {
    this.invites.clear();
    this.appliedAt.clear();
  }

  /** `TeamListLoaded` brings them. */
  requestTeamList(type: TeamUpType): void {
    this.proxy.getTeamList(type);
  }

  /** Calls back when the team has got the application. */
  applyToTeam(request: { id: number; teamType: TeamUpType }, done?: () => void): void {
    const { id, teamType } = request;
    this.proxy.joinTeam(request, () => {
      const marks = this.appliedAt.get(teamType) ?? new Dictionary();
      marks.put(id, TimeMgr.Ins.serverTime());
      this.appliedAt.set(teamType, marks);
      done?.();
    });
  }

  isApplied(type: TeamUpType, teamId: number): boolean {
    const since = this.appliedAt.get(type)?.getByKey(teamId) ?? 0;
    return TimeMgr.Ins.serverTime() - since < APPLIED_LASTS;
  }

  setAppliedMarks({ teamType, list = new Dictionary() }: AppliedMarks): void {
    this.appliedAt.set(teamType, list);
    this.emit(TeamUpModuleEventType.AppliedChanged, teamType);
  }

  // ---------------------------------------------------------------- those that want the player

  getInvites(type: TeamUpType): readonly TeamEntry[] {
    return this.invites.get(type) ?? [];
  }

  acceptInvite(teamType: TeamUpType, teamId: number): void {
    this.proxy.joinTeam({ id: teamId, teamType, byInvite: true }, () => this.putInvites(teamType, []));
  }

  refuseInvite(teamType: TeamUpType, teamId: number): void {
    this.proxy.refuseInvite({ teamType, teamId }, () => this.removeInvite(teamType, teamId));
  }

  /** All that there are, of whatever type. */
  setInvites(entries: readonly TeamEntry[] = []): void {
    for (const type of new Set([...this.invites.keys(), ...entries.map(entry => entry.teamType)])) {
      const ofType = entries.filter(entry => entry.teamType === type);
      this.putInvites(type, ofType);
    }
  }

  addInvite(entry: TeamEntry): void {
    const known = this.getInvites(entry.teamType);
    if (!known.some(({ team }) => team?.id === entry.team?.id)) this.putInvites(entry.teamType, [...known, entry]);
  }

  removeInvite(type: TeamUpType, teamId: number): void {
    const known = this.getInvites(type);
    const left = known.filter(({ team }) => team?.id !== teamId);
    if (left.length < known.length) this.putInvites(type, left);
  }

  private putInvites(type: TeamUpType, entries: readonly TeamEntry[]): void {
    this.invites.set(type, entries);
    this.emit(TeamUpModuleEventType.InviteListChanged, type);
    this.refreshTeamDots(type);
  }
}
