import { ResPath } from '../../core/res/ResPath';
import { InputBlocker } from '../../engine/components/InputBlocker';
import { Mask } from '../../engine/components/Mask';
import { ScrollView } from '../../engine/components/ScrollView';
import { comp, type NodeProps, node, ref } from '../../engine/prefab';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { column, fill } from '../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** Of the levels: below the toast that tells of the experience. */
const LEVELS = 84;

const spine = (name: string, source: string, action: string, props: NodeProps = {}) =>
  node(name, props, comp(SpinePlayer, { source, defaultAction: action }));

/** A tap on a reward tells what it is; everywhere else it closes the pop-up. */
const rewards = itemGrid('rewards', { perRow: 5 });
rewards.components.push(comp(InputBlocker));

const functionIcon = node(
  'gp_fly',
  { size: [150, 180], scale: 0.75 },
  spine('light1', ResPath.effectPath('function_light'), 'daiji', { at: [0, 26] }),
  spine('light2', ResPath.effectPath('function_light'), 'xunhuan', { at: [0, 26], scale: 0.6 }),
  sprite('pic', { at: [0, 26], size: [110, 110] }),
  outlined('name', '', { at: [0, -50], size: [180, 36], fontSize: 28 }),
  node('closed', { at: [0, -86] }, outlined('lb_level', '', { fontSize: 22, color: MUTED })),
);

export default node(
  'RoleLevelUpPopup',
  { size: [720, 1280] },
  fill(),
  node(
    'gp_main',
    { size: [720, 1280] },
    fill(),
    comp(ScaleButton, { Scale: 1 }),
    spine('spine3', ResPath.effectPath('gold_light'), 'daiji', { at: [0, 330], scale: 2 }),
    spine('spine4', ResPath.spinePath('role_levelup'), 'kaiqi', { at: [0, 330] }),
    outlined('lb_old', '', { at: [-60, LEVELS], anchor: [1, 0.5], fontSize: 36 }),
    node('arrow', { at: [0, LEVELS] }, picture('ui/common/arrow_right')),
    outlined('lb_new', '', { at: [60, LEVELS], anchor: [0, 0.5], fontSize: 44, color: GOLD }),
    node(
      'content',
      { at: [0, LEVELS - 54], size: [600, 0], anchor: [0.5, 1] },
      column(36),
      rewards,
      node(
        'gp_func',
        { size: [600, 240] },
        plate('ui/common/panel'),
        outlined('lb_func', '', { at: [0, 94], fontSize: 26, color: GOLD }),
        node(
          'functions',
          { at: [0, -24], size: [500, 180] },
          comp(ScrollView, { content: ref('gp_list'), vertical: false }),
          node(
            'view',
            { size: [500, 180] },
            comp(Mask),
            node('gp_list', { at: [-250, 0], size: [500, 180], anchor: [0, 0.5] }, functionIcon),
          ),
        ),
      ),
      outlined('lb_close', '点击任意处关闭', { fontSize: 24, color: MUTED }),
    ),
  ),
);
