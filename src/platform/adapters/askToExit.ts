import { BtnColor } from '../../data/BtnColor';
import { TipsAnswer, type TipsDialogArgs } from '../../ui/common/dialog/CommonTipsDialog';
import { MainStateMgr } from '../../ui/state/MainStateMgr';

export function askToExit(exit: () => void): void {
  MainStateMgr.Ins.confirm<TipsDialogArgs>({
    message: '是否退出游戏？',
    btnPresets: {
      cancel: { text: '取消', color: BtnColor.PURPLE },
      confirm: { text: '确认', color: BtnColor.YELLOW },
    },
    clickCB: ({ kind }) => kind === TipsAnswer.Confirm && exit(),
  });
}
