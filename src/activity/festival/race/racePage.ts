import { SpriteFrame } from '../../../engine/assets/SpriteFrame';
import { Mask } from '../../../engine/components/Mask';
import { Sprite } from '../../../engine/components/Sprite';
import { asset, comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import { sideButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { plate } from '../../../ui/prefabs/pictures';
import { left, outlined, right } from '../../../ui/prefabs/texts';
import { Backdrop } from '../../../ui/widgets/Backdrop';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { sceneHelp, scenePage } from '../../view/actPage';
import { light } from '../../view/effectPrefabs';
import { RaceRankItem } from './RaceRankItem';
import { ScrollingBgComponent, STRIP } from './ScrollingBgComponent';

const WIDTH = 720;

/** Of a `RaceView`: `controls` stand at the foot, between its rankings and its rewards. */
export const racePage = (
  name: string,
  ground: PrefabNode,
  controls: readonly PrefabNode[],
  ...parts: PrefabNode[]
): PrefabNode =>
  scenePage(
    name,
    ground,
    [sceneHelp],
    node(
      'foot',
      { size: [WIDTH, 130] },
      fill({ bottom: 6 }),
      sideButton('rank', '排行榜', 'ui/icon/rank', { at: [-296, 0] }),
      ...controls,
    ),
    ...parts,
  );

export const rewardButton = sideButton('reward', '排名奖励', 'ui/icon/gift', { at: [296, 0] });

// ---------------------------------------------------------------- the track

const LANE = 94;
/** Whoever is ahead is further on the left. */
const LEAD = 46;

function racer(name: string, lane: number, runner: string): PrefabNode {
  const isOwn = name === 'ownRow';
  return node(
    name,
    { at: [lane * LEAD, -lane * LANE], opacity: 0 },
    comp(RaceRankItem, {
      runnerIcon: ref(`${name}Runner`, GameSprite),
      itemnum: ref(`${name}Way`, GameLabel),
      nameLabel: ref(`${name}Name`, GameLabel),
      rankLabel: ref(`${name}Rank`, GameLabel),
      textNode: ref(`${name}Texts`),
    }),
    node(
      `${name}Seat`,
      { at: [-110, 0], scale: isOwn ? 1.15 : 0.95 },
      node(`${name}Runner`, comp(GameSprite, { frame: asset(SpriteFrame, runner) })),
    ),
    node(
      `${name}Texts`,
      { at: [70, 0], size: [250, 76] },
      plate('ui/common/shade'),
      outlined(`${name}Name`, '', { at: [-116, 16], size: [232, 32], fontSize: 24, ...left }),
      outlined(`${name}Rank`, '', { at: [-116, -18], fontSize: 22, color: GOLD, ...left }),
      outlined(`${name}Way`, '', { at: [116, -18], fontSize: 22, ...right }),
    ),
  );
}

/** The scenery passes by behind the racers. */
export const track = (landscape: string): PrefabNode =>
  node(
    'scenery',
    { size: [WIDTH, 1280] },
    fill({ centerX: 0, centerY: 0 }),
    comp(Backdrop),
    comp(Mask),
    node(
      'strips',
      { at: [0, 77], scale: 1.12 },
      ...[0, -STRIP].map((x, i) =>
        node(
          `bg_${i + 1}`,
          { at: [x, 0], size: [STRIP, 1280] },
          comp(Sprite, { frame: asset(SpriteFrame, landscape), sizeMode: 'custom' }),
          comp(ScrollingBgComponent),
        ),
      ),
    ),
  );

/** Of a `TrackRaceView`. */
export const racers = (runner: string): PrefabNode =>
  node(
    'racers',
    { at: [0, 40] },
    ...['blue', 'green', 'purple'].map((color, i) => racer(`row${i + 1}`, i - 3, `${runner}_${color}`)),
    { ...light('rush', 'bolt_rush_gold', 1, [-110, 0]), angle: 180 },
    racer('ownRow', 0, `${runner}_gold`),
    outlined('invitation', '你还没有出发，快来加入吧', { fontSize: 28, color: GOLD, active: false }),
    ...['white', 'red', 'cyan'].map((color, i) => racer(`row${i + 4}`, i + 1, `${runner}_${color}`)),
  );
