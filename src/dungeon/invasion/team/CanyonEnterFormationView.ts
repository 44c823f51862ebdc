import type { HeroPickArgs } from '../../../battle/formation/pick/HeroPickPanel';
import { LineupHeroPicker } from '../../../battle/formation/pick/LineupHeroPicker';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../../ui/view/samples';
import { CanyonStageState } from '../CanyonEnum';
import { CanyonModule } from '../CanyonModule';
import { CanyonModuleEventType } from '../CanyonModuleEventType';
import { CanyonProxy } from '../CanyonProxy';
import { goIntoBattle } from './goIntoBattle';
import { showTalents } from './showTalents';

/** Before a run: the player's main team, which goes into it. */
@RegisterClass('CanyonEnterFormationView')
export class CanyonEnterFormationView extends LineupHeroPicker {
  override prefabUrl = ResPath.prefabPath('CanyonEnterFormationView');
  private readonly talentBtn = this.c('talentBtn', ColorBtn);

  protected override get options(): HeroPickArgs {
    return { ...super.options, onConfirm: () => this.begin() };
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.talentBtn, TouchEventType.Click, showTalents);
    this.listen(CanyonModule.Ins, CanyonModuleEventType.ChallengeStarted, () => goIntoBattle(this));
  }

  /** The window stays until the first battle comes. By then it may have been tapped again. */
  private begin(): void {
    const { status } = CanyonModule.Ins.info ?? {};
    if (status === CanyonStageState.Ready || status === CanyonStageState.Fighting) return;
    CanyonModule.Ins.clearHeroStates();
    CanyonProxy.Ins.saveFormation({ formation: this.board.snapshot().formation });
  }
}

sampleArgs(CanyonEnterFormationView, () => ({}));
