/*
 * Turns an exit type into a fresh object that plays that death: `create` looks the class up in a
 * constant table and instantiates it, so each dying unit gets its own timers and state.
 */
import { RegisterClass } from '../../../../core/base/RegisterClass';
import { single } from '../../../../core/base/single';
import { PerformerExitType } from '../../../BattleViewEnum';
import type { ExitVisual } from './ExitVisual';
import { FlyExitVisual } from './FlyExitVisual';
import { CrystalExit, FadeExit, NormalExit, VanishExit } from './quietExits';

/**
 * Typed as a full `Record`, so a new `PerformerExitType` member doesn't compile until it has an
 * exit here.
 */
const exits: Readonly<Record<PerformerExitType, new () => ExitVisual>> = {
  [PerformerExitType.Normal]: NormalExit,
  [PerformerExitType.FlyExit]: FlyExitVisual,
  [PerformerExitType.Crystal]: CrystalExit,
  [PerformerExitType.Vanish]: VanishExit,
  [PerformerExitType.Fade]: FadeExit,
};

@RegisterClass('ExitVisualRegistry')
export class ExitVisualRegistry {
  static get Ins() {
    return single(ExitVisualRegistry);
  }

  create(exitWay: PerformerExitType): ExitVisual {
    return new exits[exitWay]();
  }
}
