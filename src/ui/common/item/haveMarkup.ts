import { NumFormat } from '../../../core/text/NumFormat';

/** "30/50": what the player has, in a colour that tells whether it is enough, and what is needed. */
export function haveMarkup(have: number, need: number, [enough, short]: readonly [string, string]): string {
  return `<color=${have >= need ? enough : short}>${NumFormat.formatNum(have)}</c>/${NumFormat.formatNum(need)}`;
}
