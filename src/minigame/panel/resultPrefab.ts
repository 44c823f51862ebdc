import { node, type PrefabNode } from '../../engine/prefab';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { column, fill } from '../../ui/prefabs/layouts';
import { plate } from '../../ui/prefabs/pictures';
import { spine } from '../../ui/prefabs/spine';
import { outlined, text } from '../../ui/prefabs/texts';

const WIDTH = 640;

/** What a `ResultWindow` shows. Buttons and the like follow below the rewards: `resultWindow('…', button('againBtn', '再来'))`. */
export const resultWindow = (name: string, ...parts: PrefabNode[]): PrefabNode =>
  node(
    name,
    { size: [720, 1280] },
    fill(),
    node('closeArea', { size: [720, 1280], opacity: 225 }, fill(), plate('ui/common/black')),
    node(
      'result',
      { at: [0, -80] },
      node(
        'panel',
        { size: [720, 0], anchor: [0.5, 1] },
        plate('battle/ui/fight_band_dark'),
        node(
          'content',
          { size: [WIDTH, 0], anchor: [0.5, 1] },
          column(28),
          node(
            'rewardArea',
            { size: [WIDTH, 0] },
            column(14),
            outlined('rewardTitle', '获得奖励', { fontSize: 28, color: GOLD }),
            itemGrid('rewards', { perRow: 5 }),
          ),
          ...parts,
        ),
      ),
      node(
        'header',
        spine('light', 'gold_light', { at: [0, 70], scale: 2.6 }, 'idle2'),
        spine('burst', '', { at: [0, 70], scale: 1.2 }),
        outlined('title', '', { at: [0, -98], size: [WIDTH, 60], fontSize: 40, color: GOLD }),
      ),
    ),
    node(
      'foot',
      { at: [0, -560], size: [WIDTH, 40] },
      fill({ bottom: 60 }),
      text('closeTip', '点击空白处关闭', { fontSize: 24, color: MUTED }),
    ),
  );
