import { listOf } from '../../core/base/readJson';
import { RuneModule } from './RuneModule';
import { RuneComposeInputType, RuneComposeTable } from './runeTables';

/** Of how much the player has: enough, or too little. */
export const heldColors = ['#ffffff', '#e60000'] as const;

/** The runes that go into a recipe, by code; 0 where the player has still to choose one. */
export function materialsOf(target: number, chosen: readonly number[]): number[] {
  return listOf(RuneComposeTable.get(target)?.inputs).map(([type, [, code]], i) =>
    type === RuneComposeInputType.Code ? code : (chosen[i] ?? 0),
  );
}

/** The stack that each of them comes from. It ends where nothing is chosen, or there are too few. */
export function stacksFor(codes: readonly number[]): string[] {
  const uuids: string[] = [];
  const isLeft = (uuid: string, num: number) => num > uuids.filter(taken => taken === uuid).length;
  for (const code of codes) {
    const stack = RuneModule.Ins.allRunes.find(
      rune => !rune.heroUuid && rune.code === code && isLeft(rune.uuid, rune.num),
    );
    if (!stack) break;
    uuids.push(stack.uuid);
  }
  return uuids;
}
