import { dotKeyName } from '../../../data/RedDotKey';
import type { RedDotBadge } from './RedDotBadge';

/** How many things can be claimed or done now, or whether there is any. */
// biome-ignore lint/suspicious/noConfusingVoidType: a checker may also answer nothing, which counts as none
export type DotCheck = (arg?: unknown) => number | boolean | void;

/** What is known of one key. */
export class RedDotNode {
  readonly dotParents: number[] = [];
  readonly dotChildren: number[] = [];
  /** The dot shows while it is above 0. */
  dotCount = 0;
  /** The badge shows the count too. */
  showNum = false;
  readonly name: string;
  /** The interface node that the key was last bound to. */
  uuid?: string;
  img?: RedDotBadge;
  dotCheckFn?: DotCheck;
  dotCheckThis?: object;
  /** The function that must be open, by `FeatureId`. */
  dotOpenCond?: number;

  constructor(readonly key: number) {
    this.name = dotKeyName(key) ?? String(key);
  }
}
