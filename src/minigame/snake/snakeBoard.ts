/*
 * Builds the node trees of the board and of the hearts. Components get their nodes through `ref`
 * by name, so a renamed node needs its refs changed too. Templates start inactive, each in a layer
 * of the map, with the ground at the back and the shells in front.
 */
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { fill } from '../../ui/prefabs/layouts';
import { picture, sprite } from '../../ui/prefabs/pictures';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { TweenHolder } from '../../ui/widgets/TweenHolder';
import { acrossScreen } from '../panel/acrossScreen';
import { SnakeComponent } from './SnakeComponent';
import { SnakeGameBoard } from './SnakeGameBoard';
import { SnakeJoystick } from './SnakeJoystick';
import { SnakeTurretComponent } from './SnakeTurretComponent';

/**
 * Larger than the screen, so that the map can follow the snake: on a board of 720 by 1280 it moves
 * up to 550 sideways and 680 up or down.
 */
const MAP = [1820, 2080] as const;
/**
 * As many as `LIVES` in `SnakeGameBoard`, and in this order: the last heart goes out first.
 */
const LIVES = ['life1', 'life2', 'life3'];

/** A template. */
const thing = (name: string, size: number): PrefabNode => sprite(name, { size: [size, size], active: false });

/**
 * The barrel is turned by the plain angle to the head, so its picture has to point right.
 */
const turret = node(
  'turret',
  { active: false },
  comp(SnakeTurretComponent, { base: ref('turretBase', GameSprite), barrel: ref('barrel', GameSprite) }),
  sprite('turretBase', { size: [110, 110] }),
  sprite('barrel', { size: [130, 60] }),
);

/**
 * `fire` puts the flight into the `TweenHolder`, and fails without one.
 */
const shell = node('shell', { active: false, size: [36, 36] }, picture('ui/snake/cannon_ball'), comp(TweenHolder));

const head = sprite('head', { size: [76, 76] });
// Done once at load, because each call of `snakeBoard` uses this same `head`; inside the function
// a second call would add a second component.
head.components.push(comp(SnakeComponent, { body: ref('body') }));

/** The board of a snake game. The window has the labels of a `scoreLine` and the hearts of `snakeLives`. */
export const snakeBoard = (): PrefabNode =>
  node(
    'board',
    { size: [720, 1280] },
    fill(),
    comp(SnakeGameBoard, {
      map: ref('map'),
      ground: ref('ground', GameSprite),
      snake: ref('head', SnakeComponent),
      joystick: ref('joystick', SnakeJoystick),
      food: ref('food'),
      scenery: ref('scenery'),
      turret: ref('turret'),
      shell: ref('shell'),
      caption: ref('caption', GameLabel),
      number: ref('number', GameLabel),
      lives: LIVES.map(name => ref(name)),
    }),
    acrossScreen(
      node(
        'map',
        { size: MAP },
        sprite('ground', { size: MAP }),
        node('sceneries', thing('scenery', 100)),
        node('foods', thing('food', 70)),
        node('turrets', turret),
        node('snake', node('bodies', thing('body', 60)), head),
        node('shells', shell),
      ),
    ),
    node(
      'joystick',
      { at: [0, -409], size: [180, 180] },
      picture('ui/snake/joystick_ring'),
      comp(SnakeJoystick, { area: ref('board'), knob: ref('joystickKnob'), snake: ref('head', SnakeComponent) }),
      node('joystickKnob', { size: [84, 84] }, picture('ui/snake/joystick_ball')),
    ),
  );

/** How often the snake can still be hit. */
export const snakeLives = (props: NodeProps = {}): PrefabNode =>
  node(
    'lives',
    props,
    ...LIVES.map((name, i) => node(name, { at: [i * 52, 0], scale: 0.5, active: false }, picture('ui/snake/hearts'))),
  );
