import { BtnColor } from '../../data/BtnColor';
import { whenConfirmed } from '../../ui/common/dialog/whenConfirmed';

export function askToExit(exit: () => void): void {
  whenConfirmed(
    {
      message: '是否退出游戏？',
      btnPresets: {
        cancel: { text: '取消', color: BtnColor.PURPLE },
        confirm: { text: '确认', color: BtnColor.YELLOW },
      },
    },
    exit,
  );
}
