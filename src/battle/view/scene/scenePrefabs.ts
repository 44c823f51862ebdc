import { Prefab } from '../../../engine/assets/Prefab';
import { SpriteFrame } from '../../../engine/assets/SpriteFrame';
import { Sprite } from '../../../engine/components/Sprite';
import {
  asset,
  comp,
  type Fields,
  type NodeProps,
  node,
  type PrefabComponent,
  type PrefabNode,
  ref,
} from '../../../engine/prefab';
import { plate } from '../../../ui/prefabs/pictures';
import { SCROLL_WAY } from '../../clips/AppearClip';
import { fightTexts } from '../hud/hudPrefabs';
import { BattleFxLayerComponent } from '../stage/BattleFxLayerComponent';
import { BattleStage } from '../stage/BattleStage';
import { ShakeComponent } from '../stage/ShakeComponent';
import { ActionPlayerComponent } from './ActionPlayerComponent';
import { BattleLayerComponent } from './BattleLayerComponent';
import { BattlePlayerComponent } from './BattlePlayerComponent';
import { GroundComponent } from './GroundComponent';

// The picture of a battle: its root has the `layers`, the node "camera" has the `scenery` and the `fighters`, and beside
// it stands the `director`. `hud` is the root's name.

/** `prefabs` are those of further figures. */
export const layers = (prefabs: Fields<BattleLayerComponent>): PrefabComponent[] => [
  comp(BattleLayerComponent, {
    background: ref('background'),
    blackBg: ref('blackBg'),
    unitLayer: ref('units'),
    infoLayer: ref('infos'),
    heroPrefab: asset(Prefab, 'BattleHero'),
    ...prefabs,
  }),
  comp(BattleFxLayerComponent, { bgLayer: ref('effectsBelow'), topLayer: ref('effects'), msgLayer: ref('messages') }),
];

/** As wide as the way that it scrolls, so that the next one goes on where it ends. */
export const ground = (name: string, path: string, height: number, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [SCROLL_WAY, height], ...props },
    comp(Sprite, { frame: asset(SpriteFrame, path), sizeMode: 'custom' }),
    comp(GroundComponent),
  );

/** The ground, and what darkens it. */
export const scenery = (path: string, height: number): PrefabNode[] => [
  node(
    'background',
    ground('ground', path, height),
    ground('next', path, height, { at: [SCROLL_WAY, 0], active: false }),
  ),
  node('blackBg', { size: [1600, 2400], opacity: 0, color: '#000000' }, plate('ui/common/white')),
];

export const fighters = (hud: string): PrefabNode[] => [
  ...['effectsBelow', 'units', 'effects', 'infos', 'messages'].map(name => node(name)),
  fightTexts(hud),
];

/** Plays what happens. `parts` are for the player. */
export const director = (
  hud: string,
  parts: Fields<BattlePlayerComponent> = {},
  ...more: PrefabComponent[]
): PrefabNode =>
  node(
    'main',
    comp(BattleStage, { hudNode: ref(hud), camera: ref('camera', ShakeComponent) }),
    comp(ActionPlayerComponent, { stageNode: ref('main') }),
    ...more,
    comp(BattlePlayerComponent, {
      stage: ref('main', BattleStage),
      actionPlayer: ref('main', ActionPlayerComponent),
      ...parts,
    }),
  );
