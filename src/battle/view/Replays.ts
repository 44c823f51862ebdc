import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { BattleType } from '../../data/BattleType';
import { UIMgr } from '../../ui/view/UIMgr';
import { BattleModule } from './BattleModule';
import { BattleSceneMgr } from './BattleSceneMgr';

const VIEW = 'MainStateBattleView';

/** Recorded battles are shown as soon as they come, above whatever asked for them. */
@RegisterManager
@RegisterClass('Replays')
export class Replays extends BaseManager {
  static get Ins() {
    return single(Replays);
  }

  override onLogin(): void {
    const battleType = BattleType.MainStage;
    BattleModule.Ins.setBattleConfig(battleType, {
      name: '战斗录像',
      isModal: true,
      onOpen: () => UIMgr.Ins.open(VIEW, ViewLayerType.Window, { battleType }),
      onClose: () => UIMgr.Ins.close(VIEW, true),
    });
    BattleSceneMgr.Ins.on(battleType, this.show, this);
  }

  override onLogout(): void {
    BattleSceneMgr.Ins.off(BattleType.MainStage, this.show, this);
    UIMgr.Ins.close(VIEW, true);
  }

  private show(): void {
    BattleSceneMgr.Ins.open(BattleType.MainStage);
  }
}
