import { ResPath } from '../../../core/res/ResPath';
import { Mask } from '../../../engine/components/Mask';
import { comp, node } from '../../../engine/prefab';
import { heroModel } from '../../../hero/model/heroModelPrefab';
import { tagItem } from '../../../ui/common/item/itemPrefabs';
import { costButton, iconButton } from '../../../ui/prefabs/buttons';
import { checkBox } from '../../../ui/prefabs/checkBox';
import { GOLD, PALE } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { actPage, BANNER_SIZE } from '../../view/actPage';

const FIELD = [680, 560] as const;

/** Where the monsters stand, and how large they are; below 0 they look to the left. */
const monsters: readonly (readonly [x: number, y: number, scale: number])[] = [
  [-260, -260, 0.92],
  [40, -210, 0.9],
  [65, 110, -0.7],
  [-250, 190, 0.64],
  [142, 230, -0.56],
  [242, -70, -0.82],
];

const effect = (name: string, path: string, scale: number) =>
  node(name, { scale, active: false }, comp(SpinePlayer, { source: ResPath.effectPath(path) }));

const runner = heroModel('runner', { at: [-60, -40], scale: 0.8, active: false, zIndex: 400 });
runner.children.push(
  node('dust', { scale: 0.6 }, comp(SpinePlayer, { source: ResPath.effectPath('dust_burst_white') })),
);

export default actPage(
  'ActExploreDrawView',
  'wild_forest',
  node(
    'rules',
    { size: BANNER_SIZE },
    fill({ top: 10 }),
    outlined('tip', '', { at: [-298, -84], fontSize: 22, color: GOLD, ...left }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [294, 64] }),
  ),
  panel(
    'pool',
    { size: [680, 156] },
    fill({ top: 236 }),
    scrollList(
      'prizes',
      { size: [660, 144] },
      { type: 'horizontal', spacingX: 10, paddingLeft: 10 },
      tagItem('prize'),
      {
        itemClassName: 'ItemTagItem',
      },
    ),
  ),
  node(
    'field',
    { size: FIELD },
    fill({ top: 398, bottom: 110 }),
    comp(Mask),
    node('wild', { at: [0, 50] }, picture('ui/bg/bg_forest_meadow')),
    node(
      'places',
      { at: [0, -26], scale: 0.86 },
      ...monsters.map(([x, y, scale], i) =>
        heroModel(`monster${i + 1}`, { at: [x, y], scale: [scale, Math.abs(scale)], zIndex: -y }),
      ),
      runner,
      node(
        'effects',
        { zIndex: 500 },
        effect('strike', 'strike_slash_gold', 0.9),
        effect('light1', 'find_burst_gold', 1),
        effect('light2', 'find_pillar_purple', 0.8),
      ),
    ),
    checkBox('skip', '跳过动画', { at: [244, -250], color: PALE }),
  ),
  node(
    'controls',
    { size: [680, 104] },
    fill({ bottom: 2 }),
    costButton('onceBtn', '探索一次', { at: [-150, 0], size: [250, 96], fontSize: 28 }),
    costButton('tenBtn', '探索十次', { at: [150, 0], size: [250, 96], fontSize: 28, color: 'purple' }),
  ),
);
