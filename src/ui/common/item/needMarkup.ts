import { NumFormat } from '../../../core/text/NumFormat';

export interface NeedStyle {
  /** "30/50" for "50". */
  showHave?: boolean;
  /** Colours what the player has; by default as soon as it is shown. */
  showEnough?: boolean;
}

/** How many are needed, and perhaps how many the player has. */
export function needMarkup(
  have: number,
  need: number,
  { showHave = false, showEnough = showHave }: NeedStyle,
  [enough, short]: readonly [enough: string, short: string],
): string {
  const needed = NumFormat.formatNum(need);
  if (!showHave) return needed;
  const held = NumFormat.formatNum(have);
  return showEnough ? `<color=${have >= need ? enough : short}>${held}</c>/${needed}` : `${held}/${needed}`;
}
