import { popupFrame } from '../../ui/prefabs/frames';
import { text } from '../../ui/prefabs/texts';
import { gmConsole } from '../console/consolePrefab';

export default popupFrame(
  'AccountInfoView',
  '测试工具',
  [690, 1170],
  text('info_lb', 'yyyy年MM月dd日hh:mm:ss 星期日 单周 账号：xxxx 开服时间：14', {
    at: [0, 476],
    size: [620, 96],
    fontSize: 22,
    lineHeight: 30,
  }),
  gmConsole({ at: [0, -60] }),
);
