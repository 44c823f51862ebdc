import { RandomUtil } from '../../core/math/RandomUtil';

export enum JumpPlatformKind {
  normal = 1,
  /** Its points are multiplied. */
  mul = 2,
  /** The figure slides on after landing. */
  move = 3,
}

/** How a game is set up: by an activity, or by the game before the login. */
export type JumpConfig = readonly [
  types: readonly PlatformType[],
  reserved1: unknown,
  /** Of a landing in the middle. */
  best: number,
  /** Of any other. */
  usual: number,
  factor: number,
  reserved2: unknown,
  /** A text each. */
  rules: readonly (readonly [text: string])[],
  background?: string,
  /** Of the two platforms at the start. */
  startType?: number,
];

/** Weights are shares of 10000. */
type PlatformType = readonly [type: number, kind: JumpPlatformKind, reserved: unknown, weight: number];

const ALL = 10_000;

export function drawPlatform(types: JumpConfig[0]): PlatformType {
  let draw = RandomUtil.rangeInt(0, ALL);
  const drawn = types.find(([, , , weight]) => {
    if (draw <= weight) return true;
    draw -= weight;
    return false;
  });
  return drawn ?? types.at(-1)!;
}

export function pointsFor([, , best, usual, factor]: JumpConfig, kind: JumpPlatformKind, isCentre: boolean): number {
  return (isCentre ? best : usual) * (kind === JumpPlatformKind.mul ? factor : 1);
}
