import { ActModule } from '../activity/ActModule';
import { BtnColor } from '../data/BtnColor';
import { EATYE } from '../data/EATYE';
import { whenConfirmed } from '../ui/common/dialog/whenConfirmed';

/** The two heroes whose exchange can still be undone. */
interface SwapData {
  swapLeftUuid?: string;
  swapRightUuid?: string;
}

/**
 * Whether the exchange of heroes holds this one: it must stay as it is until the player is done there. They are asked
 * whether they want to go. Windows ask before they send anything that changes a hero.
 */
export function checkActivityHold(uuid: string): boolean {
  const { swapLeftUuid, swapRightUuid } = ActModule.Ins.getData<SwapData>(EATYE.Act419) ?? {};
  if (!uuid || !ActModule.Ins.isOpen(EATYE.Act419)) return false;
  if (!swapLeftUuid || !swapRightUuid || ![swapLeftUuid, swapRightUuid].includes(uuid)) return false;
  whenConfirmed(
    {
      message: '该灵将正在灵将置换中，完成置换后才能进行此操作，是否前往？',
      btnPresets: {
        cancel: { text: '取消', color: BtnColor.PURPLE },
        confirm: { text: '确定', color: BtnColor.YELLOW },
      },
    },
    () => ActModule.Ins.openAct(EATYE.Act419),
  );
  return true;
}
