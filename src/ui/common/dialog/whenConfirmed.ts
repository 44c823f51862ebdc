import { MainStateMgr } from '../../state/MainStateMgr';
import { TipsAnswer, type TipsDialogArgs } from './CommonTipsDialog';

/** Asks the player, and goes on only if they agree: `whenConfirmed({ message: '是否退出游戏？' }, exit)`. */
export function whenConfirmed(question: TipsDialogArgs, run: () => void): void {
  MainStateMgr.Ins.confirm<TipsDialogArgs>({
    ...question,
    clickCB({ kind }) {
      if (kind === TipsAnswer.Confirm) run();
    },
  });
}
