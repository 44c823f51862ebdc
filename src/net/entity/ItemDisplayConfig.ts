import { Color } from '../../engine/Color';
import { Vec2, Vec3 } from '../../engine/math';

/** A row of stars. */
export interface StarData {
  starLevel: number;
  /** Between two stars. */
  gap?: number;
  /** Pictures and skeletons for the first stars, in place of the usual ones. */
  customStarImg?: readonly string[];
  extraAnims?: readonly string[];
}

/** What the icon of a thing shows. An empty text, a number below 0 and an amount of 0 are not shown. */
export class ItemDisplayConfig {
  icon = '';
  iconScale = 1;
  iconPos = new Vec2();
  frame = '';
  /** Over the first one. */
  frame2 = '';
  num = 0;
  level = -1;
  levelColor: Readonly<Color> = Color.WHITE;
  levelPos = new Vec3(55, 55);
  starData?: StarData;
  starPos = new Vec3(-90, -40);
  starPic = '';
  corner = '';
  name = '';
  nameColor: Readonly<Color> = Color.WHITE;
  /** Of a rune, shown as a Roman numeral. */
  gradeIndex = -1;
  /** Shown as "+3". */
  plusLevel = -1;
  /** A skeleton before the icon, and what it plays. */
  spine = '';
  spineAnim = '';
  /** Its level comes from the altar. */
  isAltar = false;
}
