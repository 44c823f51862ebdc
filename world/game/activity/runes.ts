import {
  type BlueprintChange,
  blueprintPrice,
  CUSTOM_LEVEL,
  canBecome,
  placePrice,
  type RuneChange,
  type RunePlaceConfig,
  type RuneSwapConfig,
  type RuneSwapRequest,
  runePrice,
} from '../../../src/activity/festival/rune/runeSwap';
import { sampleDragonSwap, sampleRunePlace, sampleRuneSwap } from '../../../src/activity/festival/rune/sampleRuneSwap';
import { ItemSubType } from '../../../src/bag/item/ItemSubType';
import { ItemTable, type Thing } from '../../../src/bag/item/ItemTable';
import { listOf } from '../../../src/core/base/readJson';
import { EATYE } from '../../../src/data/EATYE';
import { EntityType } from '../../../src/data/EntityType';
import { RuneComposeTable, type RuneRow, RuneTable } from '../../../src/equip/rune/runeTables';
import { filled } from '../../tables/filled';
import { Runes } from '../equip/runes';
import type { Player } from '../server/Player';
import { charge, give, joined } from '../things';
import { offer } from './activity';

/** The attributes that were chosen for the old rune stay, unless another one is chosen. */
function changeRune(
  player: Player,
  { uuid, code, customAttrId = 0 }: RuneChange,
  priceOf: (rune: RuneRow) => readonly Thing[],
) {
  const own = player.get(Runes);
  const part = { uuid, num: 1 };
  const stack = own.holds(part);
  const row = filled(RuneTable).get(stack?.code ?? 0);
  const other = filled(RuneTable).get(code);
  if (!stack || !row || !other || !canBecome(row, other)) return undefined;
  const [, attr, value = 0] =
    listOf(filled(RuneComposeTable).get(code)?.customAttrs).find(([id]) => id === customAttrId) ?? [];
  const cost = charge(player, priceOf(row));
  if (!cost) return undefined;
  return {
    cost: joined([cost, own.take([part])]),
    reward: { runes: [{ ...own.add(code, 1, attr ? { [attr]: value } : stack.extraAttrs), num: 1 }] },
  };
}

const isBlueprint = (code: number) => filled(ItemTable).get(code)?.kind === ItemSubType.RuneBlueprint;

function changeBlueprint(player: Player, { oldCode, newCode }: BlueprintChange, price: Thing) {
  if (oldCode === newCode || !isBlueprint(oldCode) || !isBlueprint(newCode)) return undefined;
  const cost = charge(player, [price, [EntityType.Item, oldCode, 1]]);
  return cost && { cost, reward: give(player, [[EntityType.Item, newCode, 1]]) };
}

for (const [id, config] of [
  [EATYE.Act338, sampleRuneSwap],
  [EATYE.Act3338, sampleDragonSwap],
] as const) {
  offer<RuneSwapConfig, object, RuneSwapRequest>(id, {
    config,
    dataOf: () => ({}),
    act(player, { replacementInfo: [change] }) {
      if (!change) return undefined;
      if ('oldCode' in change) return changeBlueprint(player, change, blueprintPrice(config)!);
      const needsAttr = (filled(RuneTable).get(change.code)?.level ?? 0) >= CUSTOM_LEVEL;
      if (needsAttr && !change.customAttrId) return undefined;
      return changeRune(player, change, rune => [runePrice(config, rune)!]);
    },
  });
}

offer<RunePlaceConfig, object, RuneSwapRequest<RuneChange>>(EATYE.Act1338, {
  config: sampleRunePlace,
  dataOf: () => ({}),
  act: (player, { replacementInfo: [change] }) =>
    change && changeRune(player, change, rune => placePrice(sampleRunePlace, rune)!),
});
