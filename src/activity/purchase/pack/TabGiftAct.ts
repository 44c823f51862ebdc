import { BTN_ID } from '../../../adventure/home/BTN_ID';
import { isAllowed } from '../../../adventure/home/buttons/addButtons';
import { listOf } from '../../../core/base/readJson';
import { EATYE } from '../../../data/EATYE';
import { FeatureId } from '../../../data/FeatureId';
import { RedDotKey } from '../../../data/RedDotKey';
import type { ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { livePacks, PackAct } from './PackAct';
import { packButton } from './packButton';
import { byEnd, type Gift, type GiftData, type GiftRow, giftsOf } from './tabGifts';

@ActDecorator(EATYE.Act1016)
export class TabGiftAct extends PackAct<Gift> {
  override viewName = 'ActTabGiftPopup';

  override packsOf(id: number): Gift[] {
    return giftsOf(id).sort(byEnd);
  }
}

@ActDecorator(EATYE.Act2016)
export class LanternGiftAct extends TabGiftAct {
  override viewName = 'ActTabGiftPopupSkin1';
}

@ActDecorator(EATYE.Act3016)
export class DragonBoatGiftAct extends TabGiftAct {
  override viewName = 'ActTabGiftPopupSkin2';
  override festivals = { [EATYE.Act3016]: RedDotKey.DragonBoatFest };
}

/** It offers itself each day, and is there until all has been bought. */
@ActDecorator(EATYE.Act381)
export class OfferPackAct extends TabGiftAct {
  override viewName = 'ActOfferPackPopup';
  override hooks: ActHooks<GiftData> = {
    isOpen(id) {
      const rows = listOf(ActModule.Ins.getInfo<readonly GiftRow[]>(id)?.config);
      return rows.length > listOf(ActModule.Ins.getData<GiftData>(id)?.received).length;
    },
    afterUpdate(id) {
      if (!id) return;
      const isReached = () => isAllowed(FeatureId.Activity);
      if (isReached()) ActModule.Ins.openOnce(id, () => livePacks(id).length > 0 && {});
      packButton(BTN_ID.OFFER_PACK + id, id, { isOpenFunc: () => isReached() && ActModule.Ins.isOpen(id) });
    },
  };
}
