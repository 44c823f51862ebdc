import { node } from '../../engine/prefab';
import { MUTED } from '../../ui/prefabs/colors';
import { windowFrame } from '../../ui/prefabs/frames';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';

const WAY = 500;

const frame = windowFrame(
  'SafeTopAdjustView',
  '界面上边距',
  text('hint', '如果顶部的按钮被刘海或摄像头遮住，\n请向右拖动滑块，让界面下移', {
    at: [0, 300],
    size: [560, 80],
    fontSize: 26,
    color: MUTED,
  }),
  outlined('value', '0', { at: [0, 210], fontSize: 48 }),
  node('track', { at: [0, 126], size: [WAY + 20, 20] }, plate('ui/common/bar_bg')),
  text('least', '0', { at: [-WAY / 2, 76], fontSize: 22, color: MUTED }),
  text('most', '100', { at: [WAY / 2, 76], fontSize: 22, color: MUTED }),
  node('kuai1', { at: [-WAY / 2, 126], size: [64, 64] }, plate('ui/common/btn_yellow')),
);
// Its way out is a plain spot.
frame.children.at(-1)!.children = [node('ndBack', { size: [88, 88] }, picture('ui/common/btn_back'))];
export default frame;
