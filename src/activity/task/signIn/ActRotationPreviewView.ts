import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { featured } from './RotationAct';

/** Whose turn it is now, and for how long. */
@RegisterClass('ActRotationPreviewView')
export class ActRotationPreviewView extends BaseActView {
  private readonly title = this.c('title', GameSprite);
  readonly item = this.c('item1', GameSprite);
  readonly timeLeft = this.c('lb_time', GameLabel);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const { picture, until } = featured();
    this.setTitleImage(this.title);
    this.item.source = ResPath.extPath('rotation', picture);
    this.timeLeft.string = '';
    if (until) this.countdown.until(until, this.timeLeft, left => TimeMgr.Ins.formatDuration(left));
    else this.stopCountdown();
  }
}

sampleArgs(ActRotationPreviewView, () => sampleAct(EATYE.Act34, [], {}));
