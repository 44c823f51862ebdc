import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { TowerLine } from '../../ui/common/scene/TowerLine';
import { ItemDropEffect } from '../../ui/widgets/ItemDropEffect';
import { TowerBgComponent } from './TowerBgComponent';
import { TowerGameComponent } from './TowerGameComponent';
import { TowerGameLogic } from './TowerGameLogic';
import { TowerHookComponent } from './TowerHookComponent';
import type { TowerParts } from './towerStage';

// The stacking game before the login: its own game, on a stage of the same parts under their own names.

@RegisterClass('MiniTowerGameLogic')
export class MiniTowerGameLogic extends TowerGameLogic {
  static override get Ins(): MiniTowerGameLogic {
    return single(MiniTowerGameLogic);
  }
}

@RegisterClass('MiniTowerGameComponent')
class MiniTowerGameComponent extends TowerGameComponent {
  override get game(): TowerGameLogic {
    return MiniTowerGameLogic.Ins;
  }
}

@RegisterClass('MiniTowerHookComponent')
class MiniTowerHookComponent extends TowerHookComponent {}

@RegisterClass('MiniTowerBgComponent')
class MiniTowerBgComponent extends TowerBgComponent {}

@RegisterClass('MiniTowerLineComponent')
class MiniTowerLineComponent extends TowerLine {}

@RegisterClass('MiniTowerBlock')
class MiniTowerBlock extends ItemDropEffect {}

export const miniTower: TowerParts = {
  stage: MiniTowerGameComponent,
  hook: MiniTowerHookComponent,
  bg: MiniTowerBgComponent,
  line: MiniTowerLineComponent,
  block: MiniTowerBlock,
  startY: 200,
};
