import { ActModule } from '../../activity/ActModule';
import { ActModuleEventType } from '../../activity/ActModuleEventType';
import { StageInfoPopup } from '../../battle/formation/preview/StageInfoPopup';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { toast } from '../../core/open/toast';
import { EATYE } from '../../data/EATYE';
import { FeatureId } from '../../data/FeatureId';
import { activityDotKey } from '../../data/RedDotKey';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { dotWhileShown } from '../../ui/common/reddot/dotWhileShown';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { DemonTowerModule } from './DemonTowerModule';
import { sampleTower } from './sampleTower';
import type { Tower } from './Tower';
import { TowerRecordPopup } from './TowerRecordPopup';
import { TowerView } from './TowerView';
import type { TowerFloorRow } from './towerTables';

/** The lock-demon tower. */
@RegisterClass('DemonTowerView')
export class DemonTowerView extends TowerView {
  private readonly bountyBtn = this.c('bountyBtn', ColorBtn);

  protected override get module() {
    return DemonTowerModule.Ins;
  }

  protected override get tower() {
    return this.module.tower;
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.bountyBtn, TouchEventType.Click, this.openBounty);
    this.listen(ActModule.Ins, ActModuleEventType.DataUpdated, () => this.showBounty());
    dotWhileShown(this, activityDotKey(EATYE.TowerBounty), this.bountyBtn.node, { x: 30, y: 36, scale: 0.6 });
  }

  override refresh(): void {
    super.refresh();
    this.showBounty();
  }

  protected override prepareFight(tower: Tower, row: TowerFloorRow): void {
    this.openInfo(tower, row, {
      rewardTitle: '本关奖励',
      showTeamBtn: true,
      costInfo: this.fightCost,
      onChallenge: () => {
        this.startFight(tower);
        return true;
      },
    });
  }

  protected override showFloor(tower: Tower, row: TowerFloorRow): void {
    this.openInfo(tower, row);
  }

  private openInfo(tower: Tower, row: TowerFloorRow, more: object = {}): void {
    UIMgr.Ins.open(StageInfoPopup, ViewLayerType.Window, {
      monsters: [row.monster1, row.monster2, row.monster3, row.monster4, row.monster5],
      power: row.power,
      rewardItems: row.floorReward?.entites.toArray(),
      showExtraBtn: true,
      onExtra: () => UIMgr.Ins.open(TowerRecordPopup, ViewLayerType.Window, { module: this.module, tower, row }),
      ...more,
    });
  }

  /** Back to the hall of towers, or as long as there is only this one to the list of challenges. */
  protected override leave(): void {
    if (FunctionOpenMgr.Ins.checkOpen(FeatureId.TowerEntry, false).allow) {
      UIMgr.Ins.open('TowerEntryView', ViewLayerType.Screen);
    } else MainStateMgr.Ins.setState(FeatureId.ChallengeTab, true);
  }

  // ---------------------------------------------------------------- the activity for those who climb

  private showBounty(): void {
    const isListed = ActModule.Ins.getInfo(EATYE.TowerBounty) !== undefined;
    const isAhead = isListed && this.tower.floor - 1 < this.module.bountyFloors;
    this.bountyBtn.node.active = isAhead || ActModule.Ins.isOpen(EATYE.TowerBounty);
  }

  private openBounty(): void {
    if (this.tower.floor > this.module.bountyFloors) ActModule.Ins.openAct(EATYE.TowerBounty);
    else toast.show(`通关${this.module.bountyFloors}层解锁`);
  }
}

sampleArgs(DemonTowerView, () => void sampleTower(DemonTowerModule.Ins.tower));
