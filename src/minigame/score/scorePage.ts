import { actPage, BANNER_SIZE } from '../../activity/view/actPage';
import { node, type PrefabNode } from '../../engine/prefab';
import { panel } from '../../ui/prefabs/frames';
import { fill } from '../../ui/prefabs/layouts';
import { scoreLine } from '../panel/startPanel';
import { markStrip } from './scorePrefabs';

interface ScorePage {
  board: readonly PrefabNode[];
  /** Goes with the banner while a game is played. */
  onBanner?: readonly PrefabNode[];
  /** Stays, like the best score, which stands there too. */
  overBanner?: readonly PrefabNode[];
}

/** The page of a game in the hall of activities: in front of its board the banner and the other parts. */
export function scorePage(
  name: string,
  banner: string,
  { board, onBanner = [], overBanner = [] }: ScorePage,
  ...parts: PrefabNode[]
): PrefabNode {
  const score = scoreLine({ at: [316, -64], anchor: [1, 0.5] });
  const aside = node('aside', { size: BANNER_SIZE }, fill({ top: 10 }), score, ...overBanner);
  const page = actPage(name, banner, aside, ...parts);
  page.children[0]!.children.push(...onBanner);
  page.children.unshift(...board);
  return page;
}

/** What the scores are worth, below the banner. */
export const scorePrizes = (): PrefabNode =>
  panel('prizes', { at: [0, 210], size: [BANNER_SIZE[0], 176] }, fill({ top: 236 }), markStrip('marks', 650));
