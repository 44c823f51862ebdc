import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { JumpMgr } from '../../../core/open/JumpMgr';
import { FeatureId } from '../../../data/FeatureId';
import { HelpPopup } from '../../../ui/common/help/HelpPopup';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import { ActModule } from '../../ActModule';
import { ActPassView } from '../pass/ActPassView';
import { passOf } from '../pass/PassAct';
import type { AdventurePassAct } from './AdventurePassAct';
import { sampleAdventurePass } from './sampleStagePass';

/** The pass of the adventure, in the hall. */
@RegisterClass('ActAdventurePassView')
export class ActAdventurePassView extends ActPassView {
  protected override readonly topText = '已全部达成';

  protected override get tip(): string {
    return '冒险通关指定关卡，即可领取奖励';
  }

  /** Only the purchase has to be made in time. */
  protected override showTime(label: GameLabel): void {
    label.node.active = !this.pass.isBought;
    if (this.pass.isBought) this.stopCountdown();
    else super.showTime(label);
  }

  protected override showHelp(): void {
    const [first] = passOf<AdventurePassAct>(this.code).stages;
    UIMgr.Ins.open(HelpPopup, ViewLayerType.Window, { content: first?.[6] });
  }

  protected override onJump(): void {
    ActModule.Ins.closeAct(this.code);
    JumpMgr.Ins.jumpTo(FeatureId.RiskMain);
  }
}

sampleArgs(ActAdventurePassView, sampleAdventurePass);
