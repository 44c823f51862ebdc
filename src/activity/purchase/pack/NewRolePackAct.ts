import { BTN_ID } from '../../../adventure/home/BTN_ID';
import { RiskModule } from '../../../adventure/RiskModule';
import { RiskModuleEventType } from '../../../adventure/RiskModuleEventType';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import type { ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { livePacks, PackAct, paidPackHooks } from './PackAct';
import { packButton } from './packButton';
import { type Gift, giftsOf } from './tabGifts';

/** The first one opens by itself, once, and has a button on the home screen. */
@ActDecorator(EATYE.NewRole)
export class NewRolePackAct extends PackAct<Gift> {
  override viewName = 'ActNewRoleGiftPopup';
  override packsOf = giftsOf;
  override hooks: ActHooks = {
    ...paidPackHooks,
    afterUpdate(id) {
      if (!id) return;
      ActModule.Ins.openOnce(id, () => {
        const [first] = livePacks(id);
        return first && { of: first.code, args: { packId: first.code } };
      });
      const gifts = livePacks<Gift>(id);
      for (const { code } of gifts) addButton(id, code);
      if (!gifts.length) RiskModule.Ins.emit(RiskModuleEventType.ActDataReady); // with the last gift its button goes
    },
  };
}

/** It is seen while its gift is the first one. */
function addButton(id: number, code: number): void {
  const gift = () => {
    const [first] = livePacks<Gift>(id);
    return first?.code === code ? first : undefined;
  };
  packButton(BTN_ID.NEW_ROLE_GIFT + code, id, {
    after: BTN_ID.FIRST_PAY_OFFER,
    labelFunc: () => gift()?.row[6] ?? '',
    isOpenFunc: () => ActModule.Ins.isOpen(id) && gift() !== undefined,
    clickFunc: () => ActModule.Ins.openAct(id, { packId: code }),
    timeFunc: () => (gift()?.end ?? 0) - TimeMgr.Ins.serverTime(),
  });
}
