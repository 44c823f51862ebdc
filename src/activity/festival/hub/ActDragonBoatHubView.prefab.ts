import { EATYE } from '../../../data/EATYE';
import { comp, node } from '../../../engine/prefab';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { BOTTOM, hubScene, MIDDLE, TOP } from './hubScene';

const { Act1042, Act1041, Act2019, Act2020, Act1043, Act2068, Act3016, Act3018, Act378 } = EATYE;

export default hubScene(
  'ActDragonBoatHubView',
  '粽香佳节',
  'ui/bg/bg_lake_dragon',
  '点击收取粽子',
  [
    [Act1042, -270, TOP],
    [Act1041, -90, TOP, '限量礼盒'],
    [Act3018, 90, TOP],
    [Act378, 270, TOP],
    [Act2020, -270, MIDDLE],
    [Act2019, -90, MIDDLE, '添口好锅'],
    [Act1043, 90, MIDDLE],
    [Act2068, 270, MIDDLE],
    [Act3016, -90, BOTTOM, '', true],
  ],
  node(
    'tabsBtn',
    { at: [90, BOTTOM], size: [130, 136] },
    comp(ScaleButton),
    node('tabsIcon', { at: [0, 12], size: [100, 100] }, picture('ui/icon/rune_gold')),
    node('tabsGround', { at: [0, -50], size: [136, 34] }, plate('ui/common/shade')),
    outlined('tabsCaption', '星符转换', { at: [0, -50], fontSize: 22 }),
  ),
);
