import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { MainStateEventType } from '../../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { sampleArgs } from '../../../ui/view/samples';
import { playTogether } from '../../../ui/view/transitions/playTogether';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ViewEventType } from '../../../ui/view/ViewEventType';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import { OnePackPopup } from './OnePackPopup';
import { chainPacks } from './samplePacks';
import type { ChainPackData } from './singlePacks';

/** Packs for those who have bought their first one: each purchase brings the next offer. */
@RegisterClass('ActChainPackPopup')
export class ActChainPackPopup extends OnePackPopup {
  protected override onShow(): void {
    super.onShow();
    this.listen(UIMgr.Ins, ViewEventType.Open, (_, [name]: [string]) => {
      if (name === 'RewardPopup') this.stepAside();
    });
    this.listen(MainStateMgr.Ins, MainStateEventType.RewardPopupClosed, this.comeBack);
  }

  /** The player looks at what the last pack has brought. */
  private stepAside(): void {
    playTogether(this.root!, 'close', () => this.setSeen(false));
  }

  private comeBack(): void {
    this.setSeen(true);
    playTogether(this.root!, 'open', () => {});
  }

  private setSeen(isSeen: boolean): void {
    this.root!.active = isSeen;
    this.onStateChanged(); // what lies around it is darkened only while it is seen
  }
}

sampleArgs(ActChainPackPopup, () => {
  samplePrices();
  return sampleAct(EATYE.Act2, chainPacks, { received: [{ code: 1 }] } satisfies ChainPackData);
});
