import { InputBlocker } from '../../engine/components/InputBlocker';
import { comp, node } from '../../engine/prefab';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { checkBox } from '../../ui/prefabs/checkBox';
import { GOLD, PALE } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { ScaleButton } from '../../ui/widgets/ScaleButton';

const sideButton = (name: string, label: string, icon: string, y: number) =>
  node(
    name,
    { at: [0, y], size: [84, 104] },
    comp(ScaleButton),
    node('icon', { at: [0, 14], size: [72, 72] }, plate(icon)),
    outlined('name', label, { at: [0, -36], fontSize: 20 }),
  );

const state = outlined('lb_desc', '点击屏幕开始游戏', { at: [0, -540], size: [640, 60], fontSize: 24, color: GOLD });
state.components.push(fill({ bottom: 70 }));

export default node(
  'LoginStartView',
  { size: [720, 1280] },
  fill(),
  // The screen behind it doesn't take these taps for its own.
  comp(InputBlocker),
  node(
    'startBtn',
    { size: [720, 1280] },
    fill(),
    comp(ScaleButton, { Scale: 1 }),
    node(
      'startHint',
      { at: [0, -468], size: [280, 92] },
      fill({ bottom: 126 }),
      plate('ui/common/btn_yellow'),
      // Only for the look: the button around it hears the same touch.
      comp(ScaleButton, { pressSound: '', vibrateOn: false }),
      outlined('start', '开始游戏', { at: [0, 3], fontSize: 38 }),
    ),
    state,
  ),
  node(
    'serverBtn',
    { at: [0, -378], size: [460, 60] },
    fill({ bottom: 232 }),
    plate('ui/common/shade'),
    comp(ColorBtn),
    outlined('label', '', { at: [-50, 0], size: [300, 40], fontSize: 28, color: PALE }),
    outlined('change', '选择服务器', { at: [214, 0], anchor: [1, 0.5], fontSize: 20, color: GOLD }),
  ),
  node(
    'side',
    { at: [306, 400], size: [84, 340] },
    fill({ right: 12, top: 40 }),
    sideButton('noticeBtn', '公告', 'ui/main/btn_notice', 118),
    sideButton('fix_btn', '自动修复', 'ui/main/btn_hammer', 0),
    sideButton('accountBtn', '切换账号', 'ui/main/btn_friend', -118),
  ),
  checkBox('guideToggle', '开启新手引导', { at: [-236, 470], fontSize: 20, color: PALE }),
);
