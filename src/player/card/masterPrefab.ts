import type { NodeProps, PrefabNode } from '../../engine/prefab';
import { node } from '../../engine/prefab';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel } from '../../ui/prefabs/frames';
import { sprite } from '../../ui/prefabs/pictures';
import { left, text } from '../../ui/prefabs/texts';
import { headIcon } from '../head/HeadIcon.prefab';

/** The nodes of a `MasterPanel`. `more` is seen only beside a master. */
export const masterPanel = (props: NodeProps, free: string, ...more: PrefabNode[]): PrefabNode =>
  panel(
    'servantPanel',
    props,
    text('lb_noMaster', free, { fontSize: 24, color: MUTED }),
    node(
      'master',
      { size: props.size },
      headIcon('masterHead', { at: [-230, 0], scale: Math.min(1, (props.size![1] - 20) / 110) }),
      text('masterCaption', '主人', { at: [-160, 24], anchor: [0, 0.5], fontSize: 24, color: MUTED }),
      text('lb_master', '', {
        ...left,
        at: [-100, 24],
        size: [more.length ? 210 : 380, 34],
        fontSize: 26,
        color: GOLD,
      }),
      text('given', '已上缴：', { at: [-160, -22], anchor: [0, 0.5], fontSize: 24, color: MUTED }),
      sprite('yieldIcon', { at: [-50, -22], size: [36, 36] }),
      text('lb_yield', '', { at: [-26, -22], anchor: [0, 0.5], fontSize: 24 }),
      ...more,
    ),
  );
