import { drag, press, release } from '../../engine/headless/touch';
import { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import type { SnakeGameBoard } from './SnakeGameBoard';

const placeOf = ({ x, y }: Node) => new Vec2(x, y);

/** To the nearest fruit, around the turrets. */
function wayToFood(board: SnakeGameBoard): Vec2 {
  const { place } = board.snake;
  const foods = board['foods'].shown.map(placeOf).sort((a, b) => place.distance(a) - place.distance(b));
  let way = foods[0]!.sub(place).normalize();
  for (const turret of board['turrets'].shown.map(placeOf)) {
    const away = place.sub(turret);
    way = way.add(away.normalize().mul((110 / place.distance(turret)) ** 3));
  }
  return way.normalize();
}

/** Plays with one finger until there are so many points, or the game is over. */
export function eat(board: SnakeGameBoard, points: number): void {
  const radius = board.joystick.node.width / 2;
  const start = board.node.toWorld();
  press(start);
  let finger = start;
  for (let i = 0; i < 1500 && board.isPlaying && board.score < points; i++) {
    finger = finger.add(wayToFood(board).mul(radius).sub(placeOf(board.joystick.knob)));
    drag(finger);
  }
  release();
}

/** Straight on, until something ends it. Gives the score: there may be food on the way. */
export function crash(board: SnakeGameBoard): number {
  const start = board.node.toWorld();
  press(start);
  for (let i = 1; i < 200 && board.isPlaying; i++) drag(start.add(new Vec2(0, i)));
  release();
  return board.score;
}
