import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { FestivalHub } from './FestivalHub';
import { sampleHub } from './sampleHub';

/** 元宵佳节 */
@RegisterClass('ActFestivalHubView')
export class ActFestivalHubView extends FestivalHub {
  override code: number = EATYE.Act1019;

  protected override collect(): void {
    if (listOf(this.data?.rewards).length) super.collect();
    else toast.show('灯谜奖励还在准备中');
  }
}

sampleArgs(ActFestivalHubView, () => sampleHub(EATYE.Act1019));
