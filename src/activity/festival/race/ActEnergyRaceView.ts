import { BagModule } from '../../../bag/BagModule';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { sampleAct } from '../../view/sampleAct';
import { type RaceConfig, supplyOf } from './races';
import { raceItems, sampleRace, sampleRanks } from './sampleRaces';
import { TrackRaceView } from './TrackRaceView';

/** A race on horseback: each pill gives the horse new strength. */
@RegisterClass('ActEnergyRaceView')
export class ActEnergyRaceView extends TrackRaceView<RaceConfig> {
  readonly addBtn = this.c('addBtn', ColorBtn);
  readonly rewardBtn = this.c('rewardBtn', ColorBtn);
  protected override readonly boardKey = 'EnergyRaceBoard';

  protected override onShow(): void {
    super.onShow();
    this.listen(this.addBtn, TouchEventType.Click, () => this.useItems('使用', '加能量'));
    this.listen(this.rewardBtn, TouchEventType.Click, () =>
      UIMgr.Ins.open('RaceRankPopup', ViewLayerType.Window, this.code),
    );
  }
}

sampleArgs(ActEnergyRaceView, () => {
  BagModule.Ins.setAll([{ code: raceItems[23], num: 50 }]);
  sampleAct(supplyOf(EATYE.Act23), [raceItems[23]], {});
  return sampleAct(EATYE.Act23, sampleRace, { ranks: sampleRanks(12_860) });
});
