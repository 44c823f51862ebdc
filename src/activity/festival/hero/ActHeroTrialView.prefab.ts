import { comp, node } from '../../../engine/prefab';
import { heroModel } from '../../../hero/model/heroModelPrefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { sideButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { landscape } from '../../../ui/prefabs/frames';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { scenePage } from '../../view/actPage';

/** The way to a trial, with its void hero before it. */
const door = (index: number, x: number) =>
  node(
    `btn_${index}`,
    { at: [x, 0], size: [320, 520] },
    comp(ColorBtn),
    sprite('icon', { at: [0, 40], size: [480, 480] }),
    node('place', { at: [0, -124], scale: 1.8 }, picture('ui/team/standing_place_purple')),
    heroModel(`hero${index}`, { at: [0, -124], scale: 1.8 }),
    node('sign', { at: [0, -224], size: [250, 64] }, plate('ui/common/shade')),
    outlined(`caption${index}`, '', { at: [0, -224], size: [240, 48], fontSize: 34, color: GOLD }),
    node(`marker${index}`, { at: [120, -200], active: false }, picture('ui/common/red_dot')),
  );

export default scenePage(
  'ActHeroTrialView',
  landscape('im_bg'),
  [sideButton('preview', '灵将预览', 'icon/hero', { at: [290, 0] })],
  node('doors', { at: [0, -110] }, door(1, -172), door(2, 172)),
);
