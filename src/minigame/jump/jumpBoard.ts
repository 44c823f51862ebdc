import { ResPath } from '../../core/res/ResPath';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { HeroSpine } from '../../hero/model/HeroSpine';
import { heroModel } from '../../hero/model/heroModelPrefab';
import { GOLD } from '../../ui/prefabs/colors';
import { fill } from '../../ui/prefabs/layouts';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { acrossScreen } from '../panel/acrossScreen';
import { floatNumber } from '../score/scorePrefabs';
import { JumpAvatarComponent } from './JumpAvatarComponent';
import { JumpHeroComponent } from './JumpHeroComponent';
import { JumpPlatformComponent } from './JumpPlatformComponent';

/** Of a platform's picture, and where the middle of the surface lies in it, from below. */
const FACE = [240, 200] as const;
const SURFACE = 130;
/** From the feet to the middle of the figure. */
const WAIST = 60;

/** For `playEffect`. */
const effect = (name: string, path: string): PrefabNode =>
  node(name, { scale: 0.8, opacity: 0 }, comp(SpinePlayer, { source: ResPath.effectPath(path) }));

const platform = node(
  'platform',
  { active: false },
  comp(JumpPlatformComponent, {
    face: ref('face'),
    picture: ref('stone', GameSprite),
    sign: ref('sign', GameLabel),
  }),
  node(
    'face',
    { at: [0, -SURFACE], size: [FACE[0], SURFACE], anchor: [0.5, 0] },
    sprite('stone', { at: [0, 0], size: FACE, anchor: [0.5, 0] }),
    outlined('sign', '', { at: [0, 34], fontSize: 36, color: GOLD }),
  ),
);

const hero = (model: string): PrefabNode =>
  node(
    'hero',
    comp(JumpAvatarComponent, {
      body: ref('body'),
      figure: ref('figure', HeroSpine),
      tip: ref('tip'),
      sparks: ref('sparks', SpinePlayer),
    }),
    node('body', { at: [0, WAIST] }, heroModel('figure', { at: [0, -WAIST], scale: 0.6 }, { model })),
    floatNumber('tip'),
    effect('sparks', 'star_gold'),
  );

/** The board of a jumping game; a press anywhere on it counts. `model` is the figure's, and the score stands so high. */
export const jumpBoard = ({ model = '', scoreY = 300 } = {}): PrefabNode =>
  node(
    'board',
    { size: [720, 1280] },
    fill(),
    comp(JumpHeroComponent, {
      world: ref('world'),
      platform: ref('platform'),
      dust: ref('dust', SpinePlayer),
      hero: ref('hero', JumpAvatarComponent),
      scoreText: ref('score', GameLabel),
      power: ref('power'),
      powerFill: ref('powerFill'),
    }),
    acrossScreen(node('world', node('platforms', platform), effect('dust', 'burst_white'), hero(model))),
    outlined('score', '0', { at: [0, scoreY], fontSize: 72, color: GOLD }),
    node(
      'power',
      { at: [0, -540], size: [323, 34] },
      fill({ bottom: 84 }),
      plate('ui/common/bar_bg'),
      node('powerFill', { at: [-157.5, 0], size: [0, 26], anchor: [0, 0.5] }, plate('ui/common/bar_yellow')),
      outlined('small', '小', { at: [-190, 0], fontSize: 28 }),
      outlined('large', '大', { at: [190, 0], fontSize: 28 }),
      outlined('hint', '按住蓄力，松开起跳', { at: [0, -44], fontSize: 24 }),
    ),
  );
