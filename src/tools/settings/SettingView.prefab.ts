import { Layout } from '../../engine/components/Layout';
import { Toggle } from '../../engine/components/Toggle';
import { ToggleGroup } from '../../engine/components/ToggleGroup';
import { BoundHandler } from '../../engine/input/BoundHandler';
import { comp, node, record, ref } from '../../engine/prefab';
import { SimpleEventRelay } from '../../ui/common/scene/SimpleEventRelay';
import { button } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { columnPopup, panel } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { picture } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';

/** A switch and what it is for; its text stands beside the knob. */
const sound = (name: string, caption: string) =>
  node(
    `${name}Row`,
    { size: [170, 110] },
    text('caption', caption, { at: [0, 30], fontSize: 26 }),
    node(
      name,
      { at: [0, -20], size: [96, 48] },
      comp(ScaleButton),
      comp(GameSprite, { sizeMode: 'custom' }),
      outlined('state', '', { fontSize: 20 }),
    ),
  );

const idleTime = (name: string, caption: string) =>
  node(
    name,
    { size: [126, 48] },
    comp(Toggle, {
      checkMark: ref(`${name}Mark`),
      handlers: [
        record(BoundHandler, { target: ref('idleTimes'), component: 'SimpleEventRelay', handler: 'emitEvent1' }),
      ],
    }),
    node(
      'box',
      { at: [-42, 0], scale: 0.85 },
      picture('ui/common/checkbox'),
      node(`${name}Mark`, picture('ui/common/tick')),
    ),
    text('caption', caption, { at: [-18, 0], size: [80, 32], anchor: [0, 0.5], horizontalAlign: 'left', fontSize: 22 }),
  );

const small = (name: string, caption: string, color: 'blue' | 'red' = 'blue') =>
  button(name, caption, { size: [170, 64], color, fontSize: 22 });

export default columnPopup(
  'SettingView',
  '设置',
  { width: 620, spacing: 16 },
  panel(
    'sounds',
    { size: [550, 140] },
    node(
      'switches',
      { size: [0, 110] },
      row(10),
      sound('musicBtn', '音乐'),
      sound('soundBtn', '音效'),
      sound('vibrateBtn', '震动'),
    ),
  ),
  panel(
    'idle',
    { size: [550, 140] },
    text('idleCaption', '无操作多久后进入极速推关', { at: [0, 36], fontSize: 24, color: MUTED }),
    node(
      'idleTimes',
      { at: [0, -22], size: [0, 48] },
      row(6),
      comp(ToggleGroup),
      comp(SimpleEventRelay),
      ...['10分钟', '20分钟', '30分钟', '永不'].map((caption, i) => idleTime(`idle${i}`, caption)),
    ),
  ),
  node(
    'buttons',
    { size: [550, 0] },
    comp(Layout, { type: 'grid', resizeMode: 'container', spacingX: 20, spacingY: 16 }),
    small('noticeBtn', '游戏公告'),
    small('userBtn', '用户协议'),
    small('privacyBtn', '隐私政策'),
    small('accountBtn', '账号管理'),
    small('exitBtn', '退出游戏', 'red'),
  ),
  node(
    'gmBtn',
    { size: [0, 40] },
    row(10),
    comp(ScaleButton),
    text('caption', '版本号', { fontSize: 20, color: MUTED }),
    text('lb_ver1', '', { fontSize: 20, color: MUTED }),
  ),
);
