import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActLimitedGoodsPopup } from './ActLimitedGoodsPopup';
import { supplyPacks } from './samplePacks';
import { sampleShop } from './sampleShop';

/** From here on nobody counts. */
const ENDLESS = 999;

/** The same, also for what can be bought without end. */
@RegisterClass('ActGoodsListPopup')
export class ActGoodsListPopup extends ActLimitedGoodsPopup {
  protected override buildListData(): readonly ActRewardRow[] {
    return super.buildListData().map(row => (row.max! < ENDLESS ? row : { ...row, key: '', max: 0 }));
  }
}

sampleArgs(ActGoodsListPopup, () => sampleShop(EATYE.Act7006, supplyPacks));
