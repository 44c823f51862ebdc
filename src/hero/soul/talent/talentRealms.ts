import { SoulCastState } from '../SoulCastState';

export enum RealmState {
  Locked = -1,
  /** Its talent can be chosen. */
  Open = 0,
  Chosen = 1,
}

/** One of a hero's realms: of its two skills the player can choose one. */
export interface TalentRealm {
  /** Whose breakthrough opens it. */
  stage: number;
  options: readonly number[];
  state: RealmState;
  /** The chosen skill, or 0. */
  chosen: number;
}

/** Nothing for a hero that can't be cast. `pending` are the stages whose talent is still to be chosen. */
export function talentRealms(
  code: number,
  talents: readonly number[] = [],
  pending: readonly number[] = [],
): TalentRealm[] {
  return (SoulCastState.realmTalents(code) ?? []).map((options, realm) => {
    const stage = SoulCastState.stageOfRealm(realm);
    const chosen = options.findLast(skill => talents.includes(skill)) ?? 0;
    const state = chosen ? RealmState.Chosen : RealmState.Locked;
    return { stage, options, chosen, state: pending.includes(stage) ? RealmState.Open : state };
  });
}
