import { TimeMgr } from '../../core/time/TimeMgr';
import { isInvited, markInvited } from './inviteMarks';
import { TeamOffers } from './TeamOffers';
import { InviteSource, type TeamUpType } from './TeamUpEnum';
import { TeamUpModuleEventType } from './TeamUpModuleEventType';
import type { ApplyRecord } from './TeamUpMsg';

/** Seconds. */
const APPLICATION_LASTS = 3600;
const CANDIDATES_LAST = 120;

interface Candidates {
  roleIds: readonly number[];
  /** Server seconds. */
  loadedAt: number;
}

export const hasExpired = (applied: number): boolean => TimeMgr.Ins.serverTime() - applied > APPLICATION_LASTS;

/** Players who may join the player's team. */
export abstract class TeamApplicants extends TeamOffers {
  private readonly applications = new Map<TeamUpType, readonly ApplyRecord[]>();
  private readonly candidates: Readonly<Record<InviteSource, Map<TeamUpType, Candidates>>> = {
    [InviteSource.friend]: new Map(),
    [InviteSource.union]: new Map(),
  };

  override onLogout(): void {
    super.onLogout();
    this.applications.clear();
    for (const candidates of Object.values(this.candidates)) candidates.clear();
  }

  // ---------------------------------------------------------------- who has applied

  /** Those that still hold, the latest last. All others are forgotten. */
  validApplications(type: TeamUpType): readonly ApplyRecord[] {
    const known = this.applicationsTo(type);
    const valid = known.filter(({ dt }) => !hasExpired(dt));
    this.applications.set(type, valid);
    if (valid.length < known.length) this.emit(TeamUpModuleEventType.ApplyExpired, type);
    return valid;
  }

  /** Forgets those after the latest valid one, and only then tells of each. */
  hasValidApplications(type: TeamUpType): boolean {
    const known = this.applicationsTo(type);
    const count = 1 + known.findLastIndex(({ dt }) => !hasExpired(dt));
    this.applications.set(type, known.slice(0, count));
    for (let i = count; i < known.length; i++) this.emit(TeamUpModuleEventType.ApplyExpired, type);
    return count > 0;
  }

  agreeApply(teamType: TeamUpType, roleId: number): void {
    this.proxy.agreeApply({ teamType, roleId });
  }

  refuseApply(teamType: TeamUpType, roleId: number): void {
    this.proxy.refuseApply({ teamType, roleId });
  }

  setApplications(type: TeamUpType, records: readonly ApplyRecord[] = []): void {
    this.applications.set(type, records);
    this.emit(TeamUpModuleEventType.ApplyListChanged, type);
    this.refreshTeamDots(type);
  }

  addApplication(record: ApplyRecord): void {
    this.setApplications(record.teamType, [...this.applicationsTo(record.teamType), record]);
  }

  removeApplication(type: TeamUpType, roleId: number): void {
    const known = this.applicationsTo(type);
    const left = known.filter(({ member }) => member?.player?.roleId !== roleId);
    if (left.length < known.length) this.setApplications(type, left);
  }

  protected forgetApplications(type: TeamUpType): void {
    this.applications.delete(type);
  }

  private applicationsTo(type: TeamUpType): readonly ApplyRecord[] {
    return this.applications.get(type) ?? [];
  }

  // ---------------------------------------------------------------- whom the player may invite

  /** By their ids. Nothing while they have to be asked for: `FriendCandidatesLoaded` tells when they are there. */
  getFriendCandidates(type: TeamUpType): readonly number[] | undefined {
    return this.getCandidates(InviteSource.friend, type);
  }

  /** The same for members of the guild, with `UnionCandidatesLoaded`. */
  getUnionCandidates(type: TeamUpType): readonly number[] | undefined {
    return this.getCandidates(InviteSource.union, type);
  }

  private getCandidates(source: InviteSource, type: TeamUpType): readonly number[] | undefined {
    if (!this.freshCandidates(source, type)) this.proxy.getCandidates(source, type);
    return this.freshCandidates(source, type); // the answer may be there at once
  }

  private freshCandidates(source: InviteSource, type: TeamUpType): readonly number[] | undefined {
    const { roleIds, loadedAt = 0 } = this.candidates[source].get(type) ?? {};
    return TimeMgr.Ins.serverTime() - loadedAt <= CANDIDATES_LAST ? roleIds : undefined;
  }

  setCandidates(source: InviteSource, type: TeamUpType, roleIds: readonly number[] = []): void {
    this.candidates[source].set(type, { roleIds, loadedAt: TimeMgr.Ins.serverTime() });
    const { FriendCandidatesLoaded, UnionCandidatesLoaded } = TeamUpModuleEventType;
    this.emit(source === InviteSource.friend ? FriendCandidatesLoaded : UnionCandidatesLoaded, type);
  }

  /** Not long ago. */
  isInvited(type: TeamUpType, roleId: number): boolean {
    return isInvited(type, roleId);
  }

  /** Calls back when the invitation is out. */
  invitePlayer(teamType: TeamUpType, roleId: number, done?: () => void): void {
    this.proxy.invitePlayer({ teamType, targetId: roleId }, () => {
      markInvited(teamType, roleId);
      done?.();
    });
  }
}
