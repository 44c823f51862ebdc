import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { TowerLine } from '../../ui/common/scene/TowerLine';
import { fill } from '../../ui/prefabs/layouts';
import { picture, plate } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { ItemDropEffect } from '../../ui/widgets/ItemDropEffect';
import { TowerBgComponent } from './TowerBgComponent';
import { TowerGameComponent } from './TowerGameComponent';
import { TowerHookComponent } from './TowerHookComponent';

const BLOCK = [200, 90] as const;
const ROPE = 480;
/** Above the landscape. */
const SKY = '#0b1030';

/** What a high tower passes. */
const isles = [
  ['lilies', -210, 1480],
  ['terrace', 200, 1860],
  ['bridge', -190, 2260],
  ['cauldron', 210, 2700],
  ['stones', -200, 3160],
] as const;

/** The components that a game has in it. */
export interface TowerParts {
  stage: typeof TowerGameComponent;
  hook: typeof TowerHookComponent;
  bg: typeof TowerBgComponent;
  line: typeof TowerLine;
  block: typeof ItemDropEffect;
  /** Of the ground, before a game. */
  startY: number;
}

export const activityTower: TowerParts = {
  stage: TowerGameComponent,
  hook: TowerHookComponent,
  bg: TowerBgComponent,
  line: TowerLine,
  block: ItemDropEffect,
  startY: 320,
};

/** The stage "evn" of the stacking game, in which all else stands on the lower edge. */
export const towerStage = (parts: TowerParts, props: NodeProps = {}): PrefabNode[] => [
  node('sky', { size: [720, 1280], color: SKY }, plate('ui/common/white'), fill()),
  node(
    'evn',
    { size: [720, 1280], ...props },
    fill({ bottom: 0, centerX: 0 }),
    comp(parts.stage, {
      hook: ref('Hook', TowerHookComponent),
      line: ref('Line', TowerLine),
      bg: ref('BG', TowerBgComponent),
      block: ref('Block'),
      blocks: ref('blocks'),
      lb_pop: ref('lb_pop', GameLabel),
    }),
    node(
      'ground',
      { size: [720, 0] },
      fill({ bottom: 0 }),
      node(
        'BG',
        { at: [0, parts.startY] },
        comp(parts.bg, { startY: parts.startY }),
        node('cave', { at: [0, -638] }, picture('ui/bg/bg_cavern')),
        node('scenery', { at: [0, 640] }, picture('ui/bg/bg_night_building')),
        ...isles.map(([name, x, y]) => node(name, { at: [x, y] }, picture(`ui/tower/islet_${name}`))),
        node('plinth', { at: [0, 80], size: [376, 168] }, picture('ui/tower/plinth_purple')),
      ),
    ),
    node('blocks'),
    node('Line', comp(parts.line)),
    node(
      'Hook',
      { at: [0, 1100], size: [10, ROPE], anchor: [0.5, 1], color: '#b98a4c' },
      plate('ui/common/white'),
      comp(parts.hook),
      node('ring', { at: [0, 24 - ROPE], size: [40, 40] }, picture('ui/common/knob')),
    ),
    node('Block', { size: BLOCK, anchor: [0.5, 1] }, comp(GameSprite, { sizeMode: 'custom' }), comp(parts.block)),
    outlined('lb_pop', '', { at: [0, 60], fontSize: 56 }),
  ),
];
