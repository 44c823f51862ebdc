import { comp, node, ref } from '../../engine/prefab';
import { attrRow } from '../../ui/common/attr/attrPrefabs';
import { HeroRarityBadge } from '../../ui/common/attr/HeroRarityBadge';
import starBar from '../../ui/common/item/StarBar.prefab';
import { iconButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { popupFrame } from '../../ui/prefabs/frames';
import { row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { heroSkillIcon } from '../skill/heroSkillPrefab';
import { lookStage } from '../skin/lookPrefabs';

export default popupFrame(
  'HeroPreviewPopup',
  '灵将详情',
  [680, 930],
  lookStage({ at: [0, 72], scale: 0.88 }),
  node(
    'names',
    { at: [0, 396], size: [0, 60] },
    row(12),
    node(
      'badge',
      { size: [76, 42] },
      comp(GameSprite, { sizeMode: 'custom' }),
      comp(HeroRarityBadge, { badge: ref('badge', GameSprite) }),
    ),
    outlined('heroName', '', { fontSize: 40 }),
    sprite('classIcon', { size: [48, 48] }),
    text('className', '', { fontSize: 26 }),
  ),
  node('starPlace', { at: [0, 350], size: [180, 44] }, starBar),
  iconButton('prevBtn', 'ui/common/arrow_left', { at: [-280, 160], scale: 1.3 }),
  iconButton('nextBtn', 'ui/common/arrow_right', { at: [280, 160], scale: 1.3 }),
  node(
    'talentBtn',
    { at: [272, 300], size: [88, 96] },
    comp(ScaleButton),
    node('talentIcon', { at: [0, 10], scale: 0.85 }, picture('icon/soul')),
    outlined('talentText', '天赋', { at: [0, -34], fontSize: 22 }),
  ),
  node(
    'strength',
    { at: [0, -24], size: [620, 52] },
    row(14),
    outlined('level', '', { fontSize: 28 }),
    node('gap', { size: [30, 0] }),
    text('powerCaption', '战斗力', { fontSize: 26 }),
    outlined('power', '', { fontSize: 34, color: GOLD }),
  ),
  node(
    'attrBg',
    { at: [0, -142], size: [620, 180] },
    plate('ui/common/panel'),
    layoutList(
      'attrs',
      { at: [0, 84], size: [600, 0], anchor: [0.5, 1] },
      { type: 'vertical' },
      attrRow('attr', { size: [600, 42], fontSize: 26 }),
    ),
  ),
  layoutList(
    'skills',
    { at: [0, -318], size: [0, 110] },
    { type: 'horizontal', spacingX: 44 },
    heroSkillIcon('skill', {}, { named: true }),
    { itemComponentName: 'SkillIcon' },
  ),
);
