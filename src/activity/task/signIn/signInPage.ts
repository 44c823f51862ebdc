import { node, type PrefabNode } from '../../../engine/prefab';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { actPage, BANNER_SIZE } from '../../view/actPage';
import { dayCell } from '../login/dayRewardsPrefab';
import { SignInDayItem } from './SignInDayItem';

/** The list "list" of days, below the banner with its `notes`. Below the list is `foot` of room. */
export const signInPage = (
  name: string,
  banner: string,
  foot: number,
  notes: readonly PrefabNode[],
  ...parts: PrefabNode[]
): PrefabNode => {
  const list = scrollList(
    'list',
    { size: [640, 820 - foot] },
    { type: 'grid', spacingX: 26, spacingY: 14 },
    dayCell(SignInDayItem, 0),
    { itemClassName: 'SignInDayItem' },
  );
  list.components.push(fill({ top: 252, bottom: foot + 4 }));
  return actPage(name, banner, node('notes', { size: BANNER_SIZE }, fill({ top: 10 }), ...notes), list, ...parts);
};
