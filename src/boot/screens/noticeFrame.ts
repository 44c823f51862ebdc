import { node, type PrefabNode } from '../../engine/prefab';
import { titleBar } from '../../ui/prefabs/frames';
import { plate } from '../../ui/prefabs/pictures';

/** A small window that only its buttons close. */
export const noticeFrame = (
  name: string,
  title: string,
  size: readonly [width: number, height: number],
  ...parts: PrefabNode[]
): PrefabNode =>
  node(name, { size }, plate('ui/common/popup'), titleBar(title, { at: [0, size[1] / 2 - 4] }), ...parts);
