import { ResPath } from '../../core/res/ResPath';
import { Graphics } from '../../engine/components/Graphics';
import { Mask } from '../../engine/components/Mask';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { needIcon } from '../../ui/common/item/itemPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { tabBar } from '../../ui/prefabs/tabs';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { RadialProgress } from '../../ui/widgets/RadialProgress';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { GuildSkillItem } from './GuildSkillItem';
import { SkillAttrItem } from './SkillAttrItem';

const WIDTH = 664;
const ATTR = [600, 36] as const;

/** The junior skills stand around the progress of their class, the first one on top. */
const RADIUS = 214;
const ring = Array.from({ length: 8 }, (_, i) => {
  const angle = Math.PI / 2 - (i * Math.PI) / 4;
  return [Math.round(Math.cos(angle) * RADIUS), Math.round(Math.sin(angle) * RADIUS)] as const;
});

/** The senior ones grow upwards like a tree. */
const tree = [
  [-110, -190],
  [110, -190],
  [-220, 0],
  [0, 0],
  [220, 0],
  [-110, 190],
  [110, 190],
] as const;

/** Not every class has a skill for each place. */
const sockets = (name: string, places: readonly (readonly [number, number])[]): PrefabNode =>
  node(
    name,
    ...places.map((at, i) =>
      node(`${name}${i}`, { at, size: [104, 104], opacity: 150 }, plate('ui/common/cell_empty')),
    ),
  );

const skill = (name: string, at: readonly [number, number]): PrefabNode =>
  node(
    name,
    { at, size: [104, 104] },
    comp(ScaleButton),
    comp(GuildSkillItem, {
      iconImg: ref(`${name}Icon`, GameSprite),
      selection: ref(`${name}Chosen`),
      num_gp: ref(`${name}Levels`),
      numLb_l: ref(`${name}Level`, GameLabel),
      numLb_r: ref(`${name}Top`, GameLabel),
      lock: ref(`${name}Lock`),
      upgradeHint: ref(`${name}Hint`),
      effect: ref(`${name}Effect`, SpinePlayer),
    }),
    sprite(`${name}Icon`, { size: [92, 92] }),
    node(`${name}Frame`, { size: [104, 104] }, plate('ui/skill/skill_frame_passive')),
    node(`${name}Chosen`, { size: [116, 116] }, plate('ui/common/selection')),
    node(`${name}Lock`, { scale: 0.7 }, picture('ui/common/lock')),
    node(
      `${name}Levels`,
      { at: [0, -46], size: [0, 28] },
      row(),
      outlined(`${name}Level`, '', { fontSize: 22, color: GOLD }),
      outlined(`${name}Slash`, '/', { fontSize: 22 }),
      outlined(`${name}Top`, '', { fontSize: 22 }),
    ),
    node(`${name}Hint`, { at: [40, 44], scale: 0.8 }, picture('ui/common/arrow_green')),
    node(`${name}Effect`, comp(SpinePlayer, { source: ResPath.effectPath('skill_burst_gold') })),
  );

const attr = node(
  'attr',
  { size: ATTR },
  plate('ui/common/shade'),
  comp(SkillAttrItem, {
    currentLabel: ref('attrNow', GameLabel),
    nextLabel: ref('attrNext', GameLabel),
    arrow: ref('attrArrow'),
  }),
  text('attrNow', '', { at: [-284, 0], size: [264, 32], fontSize: 24, ...left }),
  node('attrArrow', { at: [4, 0], scale: 0.6 }, picture('ui/common/arrow_right')),
  text('attrNext', '', { at: [32, 0], size: [256, 32], fontSize: 24, color: '#69ef9b', ...left }),
);

export default popupFrame(
  'GuildSkillPopup',
  '道法研究',
  [710, 1190],
  tabBar('classTabs', { at: [0, 496], tab: [104, 84], spacing: 2, iconSize: 56 }),
  tabBar('gradeTabs', { at: [-128, 416], tab: [200, 60] }),
  button('resetBtn', '重 置', { at: [258, 416], size: [140, 56], color: 'blue', fontSize: 26 }),
  panel(
    'board',
    { at: [0, 92], size: [WIDTH, 580] },
    outlined('className', '', { at: [-306, 250], fontSize: 34, ...left }),
    node('paths', comp(Graphics, { lineWidth: 8 })),
    node(
      'centre',
      { size: [200, 200] },
      comp(RadialProgress, {
        mask: ref('reached', Mask),
        progressLabel: ref('progress', GameLabel),
        startAngle: 90,
        endAngle: 90,
        radius: 110,
      }),
      sprite('emblem', { size: [170, 170], opacity: 70 }),
      node('reached', { size: [170, 170] }, comp(Mask), sprite('emblemReached', { size: [170, 170] })),
      outlined('progress', '', { at: [0, -104], fontSize: 26 }),
    ),
    sockets('juniorPlaces', ring),
    sockets('seniorPlaces', tree),
    ...[...ring, ...tree].map((at, i) => skill(`skill${i + 1}`, at)),
    node('light', comp(SpinePlayer)),
  ),
  panel(
    'step',
    { at: [0, -382], size: [WIDTH, 350] },
    outlined('skillName', '', { at: [0, 144], size: [600, 40], fontSize: 30, color: GOLD }),
    layoutList(
      'attrs',
      { at: [0, 116], size: [ATTR[0], 0], anchor: [0.5, 1] },
      { type: 'vertical', spacingY: 2 },
      attr,
    ),
    text('needNote', '', { at: [0, -90], size: [600, 36], fontSize: 26, color: '#ff8f6b' }),
    node(
      'topNote',
      { at: [0, -90], size: [420, 56] },
      plate('ui/common/shade'),
      text('topText', '该技能已无法升级', { fontSize: 26, color: MUTED }),
    ),
    layoutList('costs', { at: [0, -62] }, { type: 'horizontal', spacingX: 28 }, needIcon('cost'), {
      itemComponentName: 'ItemNeedIcon',
    }),
    button('upgradeBtn', '升级', { at: [0, -126], size: [240, 74], color: 'green', fontSize: 30 }),
  ),
);
