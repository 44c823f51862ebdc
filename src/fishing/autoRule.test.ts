import { expect, test } from 'vitest';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { Fish } from '../net/records/Fish';
import { AutoAction, type AutoCatch, type AutoOptions, decide, FishingAutoOption } from './autoRule';
import { SpiritKind } from './FishingEnum';
import type { SpiritRow } from './fishingTables';

const { MinQuality, KeepNewRecord, KeepMarked, SubmitBounty, Kind, AutoPut } = FishingAutoOption;
const { Keep, Sell, Submit, Ask, Wait } = AutoAction;

type Case = Partial<Pick<SpiritRow, 'quality' | 'kind'> & Pick<Fish, 'isNewRecord' | 'marked'> & AutoCatch>;

/** A blue water spirit, for which there is room and no bounty. */
function settled({ quality = 3, kind = SpiritKind.Small, ...rest }: Case, options: AutoOptions): AutoAction {
  const spirit = ProtoCodec.create(Fish, { uuid: 'a', isNewRecord: rest.isNewRecord, marked: rest.marked });
  const row = { quality, kind } as SpiritRow;
  return decide({ spirit, row, hasRoom: true, fitsBounty: false, ...rest }, options).action;
}

const rubbish = { kind: SpiritKind.Rubbish, quality: 1 };
const fits = { fitsBounty: true };

test.each<[rule: string, spirit: Case, options: AutoOptions, action: AutoAction]>([
  ['without rules everything is sold', {}, {}, Sell],
  ['or put into the bag', {}, { [AutoPut]: 1 }, Keep],
  ['as long as there is room', { hasRoom: false }, { [AutoPut]: 1 }, Wait],
  ['but never rubbish', rubbish, { [AutoPut]: 1 }, Sell],
  ['who wants a quality is asked', {}, { [MinQuality]: 3 }, Ask],
  ['unless the bag takes it', {}, { [MinQuality]: 3, [AutoPut]: 1 }, Keep],
  ['worse ones are sold', {}, { [MinQuality]: 4, [AutoPut]: 1 }, Sell],
  ['a kind is enough', {}, { [Kind]: SpiritKind.Small }, Ask],
  ['with a quality it has to have both', {}, { [Kind]: SpiritKind.Small, [MinQuality]: 4 }, Sell],
  ['as this one has', { quality: 5 }, { [Kind]: SpiritKind.Small, [MinQuality]: 4 }, Ask],
  ['and this one not', { quality: 5 }, { [Kind]: SpiritKind.Big, [MinQuality]: 4 }, Sell],
  ['a record', { isNewRecord: true }, { [KeepNewRecord]: 1 }, Ask],
  ['no record', {}, { [KeepNewRecord]: 1, [AutoPut]: 1 }, Sell],
  ['new in the handbook', { marked: true }, { [KeepMarked]: 1 }, Ask],
  ['even rubbish', { ...rubbish, marked: true }, { [KeepMarked]: 1, [AutoPut]: 1 }, Ask],
  ['for a bounty', fits, { [SubmitBounty]: 1, [AutoPut]: 1 }, Submit],
  ['what is wanted is not handed in', fits, { [SubmitBounty]: 1, [MinQuality]: 3, [AutoPut]: 1 }, Keep],
  ['bounties that the player looks after', fits, { [MinQuality]: 5, [AutoPut]: 1 }, Keep],
  ['and otherwise sold', fits, {}, Sell],
  ['a spirit that we don’t know', { row: undefined }, { [AutoPut]: 1 }, Ask],
])('%s', (_, spirit, options, action) => {
  expect(AutoAction[settled(spirit, options)]).toBe(AutoAction[action]);
});
