import { ground } from '../../battle/view/scene/scenePrefabs';
import { comp, type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { checkBox } from '../../ui/prefabs/checkBox';
import { column, fill, row } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { GROUND_HEIGHT, HOME_GROUND } from '../battle/endlessField';
import HomeCoinGain from './panels/HomeCoinGain.prefab';
import HomeEntries from './panels/HomeEntries.prefab';
import HomeHead from './panels/HomeHead.prefab';
import HomeIncome from './panels/HomeIncome.prefab';
import HomeRecord from './panels/HomeRecord.prefab';
import HomeSidePanel from './panels/HomeSidePanel.prefab';
import HomeStage from './panels/HomeStage.prefab';

const screen: NodeProps = { size: [720, 1280] };

/** Buttons one below the other. */
const area = (name: string, x: number, y: number): PrefabNode =>
  node(name, { at: [x, y], size: [88, 0], anchor: [0.5, 1] }, column(4));

export default node(
  'hangupView',
  screen,
  fill(),
  ground('meadow', HOME_GROUND, GROUND_HEIGHT), // until the battle is there
  node('battle', screen, fill()),
  node(
    'bg_add',
    { at: [85, 0], size: [500, 72] },
    plate('ui/common/panel'),
    fill({ top: -15 }),
    node('currencies', { at: [0, -6], size: [0, 44] }, row(10), costList('costs'), costList('payCosts')),
  ),
  HomeHead,
  node(
    'top',
    { size: [720, 400] },
    fill({ top: 80 }),
    HomeStage,
    node(
      'RIGHT3',
      { at: [346, 155] },
      node(
        'expandBtn',
        { size: [48, 48] },
        plate('ui/common/shade'),
        comp(ScaleButton),
        node('arrow', { scale: 0.6 }, picture('ui/common/arrow_right')),
        node('dot', { at: [18, 22], scale: 0.7 }, picture('ui/common/red_dot')),
      ),
    ),
    area('TOP', 0, 0),
    area('RIGHT', 312, -120),
    area('RIGHT2', 220, -120),
    area('GAME', 130, -120),
  ),
  HomeEntries,
  HomeRecord,
  HomeIncome,
  HomeCoinGain,
  node(
    'bottom',
    { size: [720, 110] },
    fill({ bottom: 122 }),
    node(
      'dock',
      { at: [0, -4], size: [460, 108] },
      plate('ui/common/shade'),
      node('FEATURE', { size: [0, 100] }, row(20)),
    ),
    area('EXTRA2', -300, 50),
    area('EXTRA3', 300, 50),
  ),
  node('gp_chat', { active: false, at: [0, 0], size: [440, 80] }, fill({ bottom: 232 })),
  HomeSidePanel,
  checkBox('gp_test', '重播战斗', { active: false, at: [0, -120] }),
);
