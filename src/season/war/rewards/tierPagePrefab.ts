import { node, type PrefabNode } from '../../../engine/prefab';
import { PANEL, rewardStrip } from '../../../ui/common/rank/rankPrefabs';
import { GOLD } from '../../../ui/prefabs/colors';
import { titleBar } from '../../../ui/prefabs/frames';
import { scrollList } from '../../../ui/prefabs/lists';
import { text } from '../../../ui/prefabs/texts';
import { tierBadge } from '../tier/tierBadgePrefab';

export const ROW = [616, 130] as const;

/** A tier and what it gives: "rowBadge", "rowTier" and "rowRewards". */
export const tierParts: readonly PrefabNode[] = [
  tierBadge('rowBadge', { at: [-238, 16], scale: 0.36 }),
  text('rowTier', '', { at: [-238, -46], size: [130, 30], fontSize: 22, color: GOLD }),
  rewardStrip('rowRewards', { at: [-150, 0], size: [290, 104] }),
];

/** A page of the rewards, in a `TabPopup`. */
export const tierPage = (name: string, title: string, row: PrefabNode, component: string): PrefabNode =>
  node(
    name,
    { size: PANEL },
    titleBar(title, { at: [0, 404] }),
    scrollList('list', { at: [0, -46], size: [ROW[0], 800] }, { type: 'vertical', spacingY: 8 }, row, {
      itemClassName: component,
    }),
  );
