import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { FeatureId } from '../../data/FeatureId';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { isOpenToday, openingOf } from './classTowers';
import { ProfTowerModule } from './ProfTowerModule';
import { ProfTowerTeamPanel } from './ProfTowerTeamPanel';
import { sampleTower } from './sampleTower';
import type { Tower } from './Tower';
import { TowerRecordPopup } from './TowerRecordPopup';
import { TowerView } from './TowerView';
import type { TowerFloorRow } from './towerTables';

/** One of the class towers. */
@RegisterClass('ProfTowerView')
export class ProfTowerView extends TowerView<{ funcId: FeatureId }> {
  protected override get module() {
    return ProfTowerModule.Ins;
  }

  protected override get tower() {
    return this.module.towerOf(this.args.funcId);
  }

  /** Attempts may have come back. */
  override onOpen(): void {
    this.module.requestInfo(true);
  }

  protected override refusalOf(tower: Tower): string | undefined {
    return isOpenToday(tower.rules.feature) ? super.refusalOf(tower) : '该塔今日已关闭';
  }

  protected override prepareFight(tower: Tower, row: TowerFloorRow): void {
    const { feature: funcId } = tower.rules;
    UIMgr.Ins.open(ProfTowerTeamPanel, ViewLayerType.Window, {
      funcId,
      teamId: 1,
      heroClass: openingOf(funcId).classes,
      row,
      cost: this.fightCost,
      onDetail: () => this.showFloor(tower, row),
      onConfirm: () => {
        this.startFight(tower);
        return true;
      },
    });
  }

  protected override showFloor(tower: Tower, row: TowerFloorRow): void {
    UIMgr.Ins.open(TowerRecordPopup, ViewLayerType.Window, { module: this.module, tower, row });
  }

  protected override leave(): void {
    UIMgr.Ins.open('TowerEntryView', ViewLayerType.Screen);
  }
}

sampleArgs(ProfTowerView, () => {
  const funcId = FeatureId.ProfTower1;
  sampleTower(ProfTowerModule.Ins.towerOf(funcId)!);
  return { funcId };
});
