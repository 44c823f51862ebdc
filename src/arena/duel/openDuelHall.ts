import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { FeatureId } from '../../data/FeatureId';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import type { DuelHallTab } from './DuelHallTab';

/** Over the list of challenges, to which the player comes back. */
export function openDuelHall(tab?: DuelHallTab): void {
  MainStateMgr.Ins.openOnTab(FeatureId.ChallengeTab, 'DuelHallView', { tab }, ViewLayerType.Screen);
}
