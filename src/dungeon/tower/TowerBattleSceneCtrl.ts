import { BattleSceneCtrl } from '../../battle/view/scene/BattleSceneCtrl';
import { RegisterClass } from '../../core/base/RegisterClass';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { DemonTowerModule } from './DemonTowerModule';
import { ProfTowerModule } from './ProfTowerModule';
import { TowerEventType } from './TowerEventType';

/** Battles in a tower tell for which floor they are, also when the next one takes the place of the one before. */
@RegisterClass('TowerBattleSceneCtrl')
export class TowerBattleSceneCtrl extends BattleSceneCtrl {
  private readonly module = [DemonTowerModule.Ins, ProfTowerModule.Ins].find(
    ({ rules }) => rules.battleType === this.battleType,
  );

  protected override initUI(): void {
    super.initUI();
    this.showFloor();
  }

  protected override onShow(): void {
    super.onShow();
    this.module?.on(TowerEventType.BattleStarted, this.showFloor, this);
  }

  protected override onHide(): void {
    super.onHide();
    this.module?.off(TowerEventType.BattleStarted, this.showFloor, this);
  }

  private showFloor(): void {
    const row = this.module?.fightRow;
    const name = this.finder.getComp('floorLabel', GameLabel);
    if (!row || !name) return;
    name.string = row.name;
    if (this.titleLabel) this.titleLabel.string = row.floorTitle;
  }
}
