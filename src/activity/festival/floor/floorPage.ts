import { comp, type NodeProps, node, type PrefabNode } from '../../../engine/prefab';
import { heroModel } from '../../../hero/model/heroModelPrefab';
import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { button, iconButton, sideButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { landscape, panel, titleBar } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { left, outlined, right } from '../../../ui/prefabs/texts';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

const WIDTH = 720;

/** Light that plays all the time. */
export const light = (name: string, source: string, defaultAction: string, props: NodeProps): PrefabNode =>
  node(name, props, comp(SpinePlayer, { source, defaultAction }));

interface FloorPage {
  /** Behind the boss. */
  lights: readonly PrefabNode[];
  /** Where its feet are. */
  bossAt: readonly [x: number, y: number];
  /** Of the rewards. */
  prizes: {
    at: readonly [x: number, y: number];
    size: readonly [width: number, height: number];
    perRow: number;
    room: number;
  };
}

/** Of an `ActFloorChallengeView`. */
export const floorPage = (name: string, { lights, bossAt: [x, y], prizes }: FloorPage): PrefabNode =>
  node(
    name,
    { size: [WIDTH, 1076] },
    fill(),
    landscape('ground'),
    ...lights,
    node(
      'tower',
      node(
        'den',
        { at: [x, y] },
        heroModel('boss', { scale: 1.9 }),
        node('nameplate', { at: [0, -40], size: [340, 46] }, plate('ui/common/shade')),
        outlined('bossName', '', { at: [0, -40], size: [320, 40], fontSize: 28, color: GOLD }),
      ),
      node('cleared', { at: [x, y + 170] }, picture('ui/common/passed')),
      panel(
        'prizes',
        { at: prizes.at, size: prizes.size },
        outlined('prizesText', '通关奖励', { at: [0, prizes.size[1] / 2 - 26], fontSize: 26, color: GOLD }),
        itemGrid('rewards', { at: [0, -18], perRow: prizes.perRow, room: prizes.room }),
      ),
      button('challengeBtn', '挑战', { at: [0, -470], size: [260, 84], fontSize: 34 }),
    ),
    node(
      'head',
      { size: [WIDTH, 0], anchor: [0.5, 1] },
      fill({ top: 0 }),
      titleBar('', { at: [0, -50] }),
      node('strip', { at: [0, -120], size: [380, 46] }, plate('ui/common/shade')),
      outlined('floor', '', { at: [-170, -120], fontSize: 26, ...left }),
      outlined('lb_time', '', { at: [170, -120], fontSize: 24, color: GOLD, ...right }),
      iconButton('helpBtn', 'ui/common/btn_help', { at: [312, -50] }),
      sideButton('rank', '奖励', 'icon/gift', { at: [306, -146] }),
      sideButton('list', '关卡', 'icon/tower', { at: [306, -246] }),
    ),
  );
