import { InputBlocker } from '../engine/components/InputBlocker';
import { comp, node, type PrefabNode } from '../engine/prefab';
import { headIcon } from '../player/head/HeadIcon.prefab';
import { GOLD, MUTED } from '../ui/prefabs/colors';
import { behindNotch, column } from '../ui/prefabs/layouts';
import { layoutList } from '../ui/prefabs/lists';
import { plate } from '../ui/prefabs/pictures';
import { left, text } from '../ui/prefabs/texts';

const WIDTH = 290;

/** For a `BestPlayersPanel`, as the last node of its window. */
export const bestPlayers = (): PrefabNode =>
  node(
    'bestPlayers',
    { size: [720, 1280] },
    node('bestCover', { size: [720, 1280], active: false }, behindNotch, comp(InputBlocker)),
    node(
      'bestBox',
      { size: [WIDTH, 0], active: false },
      plate('ui/common/popup'),
      comp(InputBlocker),
      column(10, 22),
      text('bestTitle', '本轮最佳', { fontSize: 26, color: GOLD }),
      text('nobodyBest', '无人取胜', { fontSize: 24, color: MUTED }),
      layoutList(
        'bestList',
        { at: [-88, 0] },
        { type: 'vertical', spacingY: 8 },
        headIcon(
          'best',
          { scale: 0.72 },
          {},
          text('playerName', '', { at: [76, 0], size: [236, 96], fontSize: 32, ...left }),
        ),
        { itemComponentName: 'HeadIconComponent' },
      ),
    ),
  );
