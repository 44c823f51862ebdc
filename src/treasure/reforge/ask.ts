import { TipsAnswer, type TipsDialogArgs } from '../../ui/common/dialog/CommonTipsDialog';
import { MainStateMgr } from '../../ui/state/MainStateMgr';

/** Before attributes are gone for good. */
export function ask(message: string, run: () => void): void {
  MainStateMgr.Ins.confirm<TipsDialogArgs>({
    message,
    clickCB({ kind }) {
      if (kind === TipsAnswer.Confirm) run();
    },
  });
}
