import { RichText } from '../../engine/components/RichText';
import { comp, node } from '../../engine/prefab';
import { bookFigure } from '../../treasure/book/bookFigurePrefab';
import { attrRow } from '../../ui/common/attr/attrPrefabs';
import { button, costButton, sideButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { fill, row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { FOOT, figureStage } from './figureStage';
import { SummonerSkillItem } from './SummonerSkillItem';
import { skillSlots } from './skillSlots';

const [WIDTH, HEIGHT] = [720, 540] as const;
const TOP = HEIGHT / 2;

export default node(
  'SummonerTrainPanel',
  { size: [720, 1280 - FOOT] },
  fill(),
  figureStage(HEIGHT + 90, undefined, bookFigure('figure', { scale: 1.9 })),
  node(
    'strength',
    { size: [480, 56] },
    fill({ bottom: HEIGHT + 12 }),
    plate('ui/common/shade'),
    node(
      'levels',
      { at: [-224, 0], size: [0, 48], anchor: [0, 0.5] },
      row(6),
      outlined('lvCaption', 'Lv.', { fontSize: 26 }),
      outlined('level', '', { fontSize: 32 }),
      node('rankBadge', { size: [52, 40] }, outlined('rank', '', { size: [52, 40], fontSize: 28, color: GOLD })),
    ),
    outlined('damageNum', '', {
      at: [224, 0],
      size: [260, 44],
      anchor: [1, 0.5],
      fontSize: 28,
      color: GOLD,
      horizontalAlign: 'right',
    }),
  ),
  node(
    'doors',
    { size: [88, 0], anchor: [0.5, 0] },
    fill({ right: 16, bottom: HEIGHT + 84 }),
    sideButton('book', '天命', 'icon/altar', { at: [0, 48] }),
    sideButton('celestial', '天书', 'icon/book', { at: [0, 156] }),
  ),
  node(
    'uplv',
    { size: [WIDTH, HEIGHT] },
    fill({ bottom: 4 }),
    plate('ui/common/window'),
    layoutList(
      'longAttrs',
      { at: [0, TOP - 36], size: [620, 0], anchor: [0.5, 1] },
      { type: 'vertical', spacingY: 2 },
      attrRow('longAttr', { size: [620, 42], fontSize: 26 }),
    ),
    layoutList(
      'attrs',
      { at: [0, TOP - 32], size: [640, 0], anchor: [0.5, 1] },
      { type: 'grid', spacingX: 12, spacingY: 2 },
      attrRow('attr', { size: [314, 40], fontSize: 24 }),
    ),
    node(
      'skillSetGroup',
      { at: [0, 4] },
      skillSlots('skills', { at: [-66, 0] }, SummonerSkillItem),
      button('skillSetBtn', '更换', { at: [264, 0], size: [112, 64], color: 'blue', fontSize: 26 }),
      text('orderHint', 'Ps:拖拽图标更改技能施法顺序', { at: [0, -100], fontSize: 22, color: MUTED }),
      node('cantOperateTipsGroup', { at: [0, -92] }, node('lockedHint', comp(RichText, { fontSize: 24 }))),
    ),
    costButton('upLevelBtn', '', { at: [0, -190], size: [260, 96], color: 'green', fontSize: 28 }),
    outlined('maxLevelTips', '已满级', { at: [0, -190], fontSize: 32, color: GOLD }),
  ),
);
