import { Layout } from '../../engine/components/Layout';
import { comp, node } from '../../engine/prefab';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';

const line = (number: 1 | 2) =>
  node(
    `line${number}`,
    { size: [500, 100] },
    plate('ui/common/row'),
    text(`caption${number}`, '', { at: [-226, 20], size: [240, 30], fontSize: 22, color: MUTED, ...left }),
    text(`value${number}`, '', { at: [-226, -16], size: [240, 36], fontSize: 28, color: GOLD, ...left }),
    button(`copyBtn${number}`, '复制', { at: [134, 0], size: [200, 60], fontSize: 24 }),
  );

export default popupFrame(
  'KefuPanel',
  '联系客服',
  [580, 480],
  node(
    'gp_main',
    { at: [0, 52], size: [500, 220] },
    comp(Layout, { type: 'vertical', spacingY: 16 }),
    line(1),
    line(2),
  ),
  sprite('picture', { at: [0, 50], size: [260, 260] }),
  text('emptyTip', '暂无联系方式', { fontSize: 26, color: MUTED }),
  button('onlineBtn', '联系在线客服', { at: [0, -156], size: [280, 76], color: 'blue' }),
);
