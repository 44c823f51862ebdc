import { type comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { PAGE } from '../../platform/community/communityPrefabs';
import { headIcon } from '../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { scrollList } from '../../ui/prefabs/lists';
import { plate } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';

export const ROW_WIDTH = PAGE[0] - 8;

/** A page of the hall: one list. */
export const hallPage = (name: string, advice: string, cell: PrefabNode, itemClassName: string): PrefabNode =>
  node(
    name,
    { size: PAGE },
    scrollList('sl_root', { size: PAGE }, { type: 'vertical', spacingY: 8 }, cell, {
      itemClassName,
      emptyTip: ref('emptyTip'),
    }),
    text('emptyTip', advice, { fontSize: 26, color: MUTED }),
  );

/** For the component on the row, a `TeamUpPersonItem`. */
export const personFields = {
  head: ref('head', HeadIconComponent),
  nameLb: ref('nameLb', GameLabel),
  fightLb: ref('fightLb', GameLabel),
  levelLb: ref('levelLb', GameLabel),
  onlineLb: ref('onlineLb', GameLabel),
};

const TEXTS = -160;

/** The left of the row. On its right there is room for buttons. */
export const personRow = (name: string, ...more: (PrefabNode | ReturnType<typeof comp>)[]): PrefabNode =>
  node(
    name,
    { size: [ROW_WIDTH, 128] },
    plate('ui/common/row'),
    headIcon('head', { at: [-222, 0], scale: 0.9 }),
    text('nameLb', '', { ...left, at: [TEXTS, 36], size: [200, 34], fontSize: 26, color: GOLD }),
    text('fightLb', '', { ...left, at: [TEXTS, 0], size: [200, 28], fontSize: 22 }),
    text('levelLb', '', { ...left, at: [TEXTS, -34], size: [190, 28], fontSize: 22 }),
    text('onlineLb', '', { ...left, at: [28, -34], size: [110, 28], fontSize: 20, color: MUTED }),
    ...more,
  );
