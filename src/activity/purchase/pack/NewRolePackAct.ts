import { BTN_ID } from '../../../adventure/home/BTN_ID';
import { RiskModule } from '../../../adventure/RiskModule';
import { RiskModuleEventType } from '../../../adventure/RiskModuleEventType';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import type { ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { livePacks, PackAct, packHooks } from './PackAct';
import { packButton } from './packButton';
import { type Gift, giftsOf } from './tabGifts';

/** The first one opens by itself, once, and has a button on the home screen. */
@ActDecorator(EATYE.NewRole)
export class NewRolePackAct extends PackAct<Gift> {
  override viewName = 'ActNewRoleGiftPopup';
  override packsOf = giftsOf;
  override hooks: ActHooks = {
    ...packHooks,
    afterUpdate(id) {
      const [gift] = id ? livePacks<Gift>(id) : [];
      if (id && gift) {
        ActModule.Ins.openOnce(id, { of: gift.code, args: { packId: gift.code } });
        addButton(id, gift);
      } else RiskModule.Ins.emit(RiskModuleEventType.ActDataReady); // with the last gift its button goes
    },
  };
}

function addButton(id: number, { code, row }: Gift): void {
  const gift = () => livePacks<Gift>(id).find(other => other.code === code);
  packButton(BTN_ID.NEW_ROLE_GIFT + code, id, {
    after: BTN_ID.FIRST_PAY_OFFER,
    labelFunc: () => row[6] ?? '',
    isOpenFunc: () => ActModule.Ins.isOpen(id) && gift() !== undefined,
    clickFunc: () => ActModule.Ins.openAct(id, { packId: code }),
    timeFunc: () => (gift()?.end ?? 0) - TimeMgr.Ins.serverTime(),
  });
}
