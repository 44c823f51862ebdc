import type { BtnColor } from '../../data/BtnColor';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import type { BagView } from './BagView';

/** How something is marked in the bag. */
export interface BagMarks {
  /** Somebody wears it. */
  isWorn?: boolean;
  /** The player can do something with it now. */
  hasDot?: boolean;
}

/** What a tab of the bag lists, in which order, and what its button does. It keeps nothing: every answer is fresh. */
export interface BagTabPage<Thing extends ItemEntity = ItemEntity> {
  readonly title: string;
  /** A picture by its path. */
  readonly tabIcon: string;
  /** Its red dot, by `RedDotKey`. */
  readonly notice?: number;
  getItems(): readonly Thing[];
  /** Below 0 when `a` goes first; things that tie stay as they were. */
  compare(a: Thing, b: Thing): number;
  /** Whether there is a button for it; by default there is. */
  canUse?(thing: Thing): boolean;
  /** The button's caption, by default "使用". */
  useText?(thing: Thing): string;
  /** By default it is green. */
  useColor?(thing: Thing): BtnColor;
  onUse?(thing: Thing): void;

  marks?(thing: Thing): BagMarks;
  /** Shown in place of the description, by attribute key. */
  attrs?(thing: Thing): readonly (readonly [id: number, value: number])[];
  /** The name of the hero who wears it. */
  wearer?(thing: Thing): string;
  /** How many the player may have. */
  capacity?(): number;
  /** A second button, for all that the tab lists. */
  readonly forAll?: { text: string; onClick(): void };
  /** For things that the bag itself doesn't hold: `bag.listen` to what changes them, and `bag.refresh` then. */
  watch?(bag: BagView): void;
}
