import { type TextInputOptions, useDrivers } from '../drivers';
import { touches } from '../input/touches';
import { type PointLike, Vec2 } from '../math';
import { Node } from '../Node';
import { clock } from './drivers';

/** A node is touched in its middle, a point where it lies in the world. */
type Place = Node | PointLike;

const DRAG_FRAMES = 4;
const REST_FRAMES = 6;

const fingers = new Map<number, Vec2>();

export function tap(place: Place, finger = 0): void {
  press(place, finger);
  release(finger);
}

export function press(place: Place, finger = 0): void {
  // The host's text entry closes when the player touches anything else.
  entry?.onEnd();
  const { x, y } = pointOf(place);
  fingers.set(finger, new Vec2(x, y));
  touches.down(finger, x, y);
  frames(1);
}

/** Moves the finger there and lets it rest, so that a list does not glide on when it lifts. */
export function drag(place: Place, finger = 0): void {
  const from = placeOf(finger);
  const way = pointOf(place).sub(from);
  for (let frame = 1; frame <= DRAG_FRAMES; frame++) {
    const { x, y } = from.add(way.mul(frame / DRAG_FRAMES));
    fingers.set(finger, new Vec2(x, y));
    touches.move(finger, x, y);
    frames(1);
  }
  frames(REST_FRAMES);
}

export function release(finger = 0): void {
  const { x, y } = placeOf(finger);
  fingers.delete(finger);
  touches.up(finger, x, y);
  frames(1);
}

/** The host takes the finger away, as for a call. */
export function interrupt(finger = 0): void {
  placeOf(finger);
  fingers.delete(finger);
  touches.cancel(finger);
  frames(1);
}

/** Types at the end of the box that was tapped last. A line break is the Enter key. */
export function typeText(text: string): void {
  for (const character of text) {
    if (!entry) throw new Error(`No edit box is open to type "${character}"`);
    if (character === '\n' && !entry.multiline) {
      entry.onReturn();
      entry?.onEnd();
    } else {
      entry.text += character;
      entry.onChange(entry.text);
    }
  }
  frames(1);
}

let entry: TextInputOptions | undefined;

useDrivers({
  input: {
    open(_node, options) {
      const own = { ...options };
      entry = own;
      return {
        close: () => {
          if (entry === own) entry = undefined;
        },
        setText: text => {
          own.text = text;
        },
      };
    },
  },
});

function frames(count: number): void {
  clock.advance(count / 60);
}

function pointOf(place: Place): Vec2 {
  if (!(place instanceof Node)) return new Vec2(place.x, place.y);
  if (!place.activeInHierarchy) throw new Error(`${place.path} is not in the scene and can't be touched`);
  return place.toWorld(place.localRect().center);
}

function placeOf(finger: number): Vec2 {
  const place = fingers.get(finger);
  if (!place) throw new Error(`Finger ${finger} is not down`);
  return place;
}
