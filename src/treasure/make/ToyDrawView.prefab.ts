import { ResPath } from '../../core/res/ResPath';
import { CountdownLabel } from '../../core/time/CountdownLabel';
import { comp, node, ref } from '../../engine/prefab';
import { summonStage } from '../../hero/summon/summonStagePrefab';
import { costIcon } from '../../ui/common/cost/costPrefabs';
import { countIcon } from '../../ui/common/item/itemPrefabs';
import { valueBar } from '../../ui/prefabs/bars';
import { button, costButton, iconButton, sideButton } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { panel, titleBar } from '../../ui/prefabs/frames';
import { fill, row } from '../../ui/prefabs/layouts';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** How far the two buttons stand from the middle. */
const WAY = 165;

export default summonStage(
  'ToyDrawView',
  'ui/bg/forge_fire_bg',
  { at: [0, -110], scale: 1.6, source: ResPath.spinePath('treasure_furnace') },
  node(
    'top',
    { size: [720, 400] },
    fill({ top: 18 }),
    titleBar('炼宝炉', { at: [0, 162] }),
    node(
      'held',
      { at: [0, 80], size: [0, 44] },
      row(15),
      ...['normalItem', 'advancedItem', 'ingots'].map(name => costIcon(name)),
    ),
    tabBar('tabs', { at: [0, 10], tab: [170, 64] }),
    panel(
      'points',
      { at: [0, -96], size: [660, 112] },
      text('pointsTitle', '炼宝积分', { at: [-306, 24], fontSize: 24, ...left }),
      valueBar('pointsBar', { at: [-156, -18], size: [300, 30] }),
      node(
        'gleam',
        { active: false, at: [-156, -18], scale: 0.8 },
        comp(SpinePlayer, { source: ResPath.effectPath('points_shine_gold') }),
      ),
      node('pointsGround', { at: [60, 0], size: [96, 96] }, plate('ui/common/cell_empty')),
      countIcon('pointsReward', { at: [60, 0], size: [80, 80] }),
      sprite('pointsFlying', { active: false, size: [60, 60] }),
      button('claimBtn', '领取', { at: [210, 0], size: [150, 60], color: 'green' }),
      sideButton('advancedPoints', '高级积分', 'ui/icon/gift', { at: [-280, -120] }),
    ),
    sideButton('preview', '宝物预览', 'ui/icon/treasure', { at: [280, -216] }),
  ),
  node(
    'bottom',
    { size: [720, 420] },
    fill({ bottom: 0 }),
    node(
      'promiseGround',
      { at: [0, 90], size: [560, 48] },
      plate('ui/common/shade'),
      node('promise', comp(ImageRichText, { fontSize: 24, horizontalAlign: 'center' })),
    ),
    costButton('normalBtn', '普通炼宝', { at: [-WAY, 0], size: [260, 96], fontSize: 28 }),
    costButton('advancedBtn', '高级炼宝', { at: [WAY, 0], size: [260, 96], fontSize: 28, color: 'purple' }),
    node(
      'countdown',
      { at: [-WAY, -72] },
      row(0),
      comp(CountdownLabel, { timeNode: ref('countdown'), lb_time: ref('freeTime', GameLabel) }),
      outlined('freeTime', '', { fontSize: 22 }),
      outlined('freeText', '后免费', { fontSize: 22 }),
    ),
    checkBox('toggle', '跳过动画', { at: [0, -148] }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, -148] }),
  ),
);
