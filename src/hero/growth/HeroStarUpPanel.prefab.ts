/*
 * Lays out the star panel as two parts of equal size in the same place, one for the next star and
 * one for an awakening, with a preview button beside them. `HeroStarUpPanel` shows one part at a
 * time and finds the nodes by name.
 */
import { comp, node, type PrefabNode } from '../../engine/prefab';
import { attrRow } from '../../ui/common/attr/attrPrefabs';
import { costList } from '../../ui/common/cost/costPrefabs';
import { itemIcon } from '../../ui/common/item/ItemIcon.prefab';
import { skillIcon } from '../../ui/common/skill/skillPrefabs';
import { valueBar } from '../../ui/prefabs/bars';
import { button, costButton, iconButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { row } from '../../ui/prefabs/layouts';
import { layoutList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { left, outlined, text } from '../../ui/prefabs/texts';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { heroSkillIcon } from '../skill/heroSkillPrefab';
import { attrRise, PANEL } from './growthPrefabs';

/**
 * Shared by the main buttons of both parts, so that the button stays put when the parts are
 * swapped. It ends at x = 130, clear of `previewBtn`, which begins at 276 - 48 = 228.
 */
const bottom = { at: [0, -180], size: [260, 96], fontSize: 28 } as const;

/**
 * From top to bottom: the present and the next card with the material, the attributes, and the
 * action. `spare`, `fullLabel` and `starBtn` overlap at the bottom, so they are alternatives and
 * not meant to be seen together. `attrs` hangs from its top edge and grows downwards.
 */
const starPart: PrefabNode = node(
  'starPart',
  { size: PANEL },
  node(
    'cards',
    { at: [-180, 134], size: [0, 110] },
    row(8),
    itemIcon('curCard', {}, { showNum: false }),
    node('cardArrow', { scale: 0.7 }, picture('ui/common/arrow_right')),
    itemIcon('nextCard', {}, { showNum: false }),
  ),
  node(
    'material',
    { at: [160, 134], size: [320, 120] },
    itemIcon('materialIcon', { at: [-112, 0], scale: 0.8 }, { touchEnabled: true, showNum: false }),
    text('materialName', '', { at: [-58, 24], size: [210, 36], fontSize: 24, ...left }),
    valueBar('materialBar', { at: [36, -20], size: [188, 30], fill: 'green' }),
    iconButton('addBtn', 'ui/common/btn_plus', { at: [154, -20] }),
  ),
  node(
    'spare',
    { at: [0, -176], size: [460, 100] },
    plate('ui/common/panel'),
    itemIcon('spareIcon', { at: [-172, 0], scale: 0.76 }, { touchEnabled: true, showNum: false }),
    text('spareName', '', { at: [-116, 20], size: [180, 36], fontSize: 24, ...left }),
    outlined('spareNum', '', { at: [-116, -20], size: [120, 36], fontSize: 28, ...left }),
    button('convertBtn', '转换', { at: [144, 0], size: [140, 64] }),
  ),
  outlined('fullLabel', '已满星', { at: [0, -176], fontSize: 40, color: GOLD }),
  layoutList('attrs', { at: [0, 62], size: [640, 0], anchor: [0.5, 1] }, { type: 'vertical' }, attrRise('rise')),
  costButton('starBtn', '升星', { ...bottom, color: 'green' }),
);

/**
 * Starts inactive, while `starPart` starts active, so the two don't cover each other before the
 * first refresh. The attributes fall into two columns: 290 + 20 + 290 makes exactly the 600 of the
 * grid, so a wider row or gap would no longer fit twice.
 */
const awakenPart: PrefabNode = node(
  'awakenPart',
  { size: PANEL, active: false },
  skillIcon('oldSkill', { at: [-140, 138] }, { named: true }),
  node('skillArrow', { at: [0, 138] }, picture('ui/common/arrow_right')),
  heroSkillIcon('changedSkill', { at: [140, 138] }, { named: true }),
  layoutList(
    'awakenAttrs',
    { at: [0, 34], size: [600, 0], anchor: [0.5, 1] },
    { type: 'grid', spacingX: 20, spacingY: 4 },
    attrRow('awakenAttr', { size: [290, 42] }),
  ),
  costList('awakenCosts', { at: [0, -92] }),
  costButton('awakenBtn', '觉醒', { ...bottom, color: 'purple' }),
);

/**
 * The preview button stands outside both parts because it is shown or hidden by its own rule,
 * whichever part is visible.
 */
export default node(
  'HeroStarUpPanel',
  { size: PANEL },
  starPart,
  awakenPart,
  node(
    'previewBtn',
    { at: [276, -176], size: [96, 96] },
    comp(ScaleButton),
    sprite('previewIcon', { at: [0, 10], size: [76, 76] }),
    outlined('previewText', '觉醒预览', { at: [0, -38], fontSize: 22 }),
  ),
);
