import { ResPath } from '../../core/res/ResPath';
import { comp, node } from '../../engine/prefab';
import { starRow } from '../../ui/common/item/StarBar.prefab';
import { picture, plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { successWindow } from '../obtain/successPrefab';

/** Like the rows below it. The tenth star is seen everywhere as the fifth blue one, so a number would mislead. */
const starRise = node(
  'starRise',
  { size: [540, 46] },
  plate('ui/common/shade'),
  text('starCaption', '星级：', { at: [-254, 0], size: [160, 46], fontSize: 26, ...left }),
  starRow('oldStars', { at: [40, 0], anchor: [1, 0.5], scale: 0.7 }),
  node('starArrow', { at: [70, 0], scale: 0.6 }, picture('ui/common/arrow_right')),
  starRow('newStars', { at: [100, 0], anchor: [0, 0.5], scale: 0.7 }),
  node('starUp', { at: [254, 0], scale: 0.7 }, picture('ui/common/arrow_rise')),
);

const window = successWindow('HeroStarSuccessPopup', ResPath.spinePath('starup_success'), { above: [starRise] });
window.children.push(node('flash', comp(SpinePlayer, { source: ResPath.effectPath('star_gold') })));

export default window;
