import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { EntityType } from '../../data/EntityType';
import { CurrencyTable } from '../../data/tables/CurrencyTable';
import { registerClass } from '../../engine/registry';
import { ProtoCodec } from '../message/ProtoCodec';
import { SCost, SReward } from '../records/SReward';
import type { Title } from '../records/Summoner';
import { NetSession } from '../session/NetSession';
import { EntityFactory } from './EntityFactory';
import { EntityHolder } from './EntityHolder';
import { EntityValue } from './EntityValue';
import { entityPort, type ObtainedRewards } from './entityPort';
import { ItemEntity } from './ItemEntity';
import { RewardParser } from './RewardParser';
import { SilentRewardProxy } from './SilentRewardProxy';
import { standIn } from './testing';
import './ExpEntity';

// It belongs to a layer above.
const { ItemTable } = await import('../../bag/item/ItemTable');
afterAll(() => ItemTable.parse(''));

let log: string[];

class TestThing extends ItemEntity {
  override get config() {
    return { name: `${EntityType[this.kind]}${this.code}` };
  }
}

class TestItemParser extends EntityHolder {
  override applyAll() {
    if (this.entity!.code === 13) throw new Error('full');
    log.push(`+${this.entity!.code}x${this.entity!.num}`);
  }
  override applyCost() {
    log.push(`-${this.entity!.code}x${this.entity!.num}`);
  }
}

class TestTitleParser extends EntityHolder<Title> {
  protected override gained({ uuid, code }: Title) {
    return uuid ? new EntityValue(EntityType.Title, code, 1) : undefined;
  }
  protected override add({ uuid }: Title) {
    log.push(`+title ${uuid}`);
  }
}

for (const kind of [EntityType.Item, EntityType.Title]) standIn(EntityFactory, kind, TestThing);
registerClass('TestItemParser', TestItemParser);
standIn(RewardParser, EntityType.Item, TestItemParser);
registerClass('TestTitleParser', TestTitleParser);
standIn(RewardParser, EntityType.Title, TestTitleParser);

const file = (...lines: string[]) => ['', '', '', '', ...lines].join('\r\n');
/** Of `ItemTable`. */
const row = (id: number, name: string, splitReward: number) => `${id}\t${name}${'\t'.repeat(22)}${splitReward}`;
const item = (code: number, amount = 1) => ({ kind: 3, code, num: amount });
const gain = (fields: Parameters<typeof ProtoCodec.create<typeof SReward>>[1]) => ProtoCodec.create(SReward, fields);
const namesOf = ({ rewards }: ObtainedRewards) => rewards.entites.map(({ name }) => name).toArray();

beforeEach(() => {
  log = [];
  ItemTable.parse(file(row(10, '剑', 0), row(11, '钱袋', 1), row(12, '盾', 0)));
  CurrencyTable.parse(file('2\t1\t0\t4\texp\t经验\t\t\t\t1'));
  vi.spyOn(entityPort, 'showGain').mockImplementation(({ name }) => void log.push(`line ${name}`));
  vi.spyOn(entityPort, 'gainRoleExp').mockImplementation(amount => void log.push(`+exp ${amount}`));
  vi.spyOn(entityPort, 'showLevelUp').mockImplementation(() => void log.push('level'));
  vi.spyOn(entityPort, 'showRewards').mockImplementation(args => void log.push(`window ${namesOf(args)}`));
});

const apply = (...args: Parameters<RewardParser['apply']>) => {
  RewardParser.Ins.applyReward(...args);
  return log.splice(0);
};

test('the cost goes first; what is used at once gets a line, the rest a window that credits it later', () => {
  const reward = gain({
    titles: [{ code: 5 }, { uuid: 'a', code: 6 }],
    items: [item(11, 2), item(10), item(99)],
    exp: [{ kind: 2, code: 1, num: 30 }],
  });
  const cost = ProtoCodec.create(SCost, { items: [item(12, 4)] });
  expect(apply(reward, cost)).toEqual([
    '-12x4',
    'line 经验',
    'line Item11',
    '+exp 30',
    '+11x2',
    '+99x1',
    'window Item10,Title6',
  ]);
  const [{ rewards, rewardBundle }] = vi.mocked(entityPort.showRewards).mock.calls[0]!;
  expect(rewardBundle!.parsers.map(({ record }) => (record as Title).code).toArray()).toEqual([10, 6]);
  expect(rewards.length).toBe(2);
  rewardBundle!.apply();
  expect(log).toEqual(['+10x1', '+title a', 'level']);
});

test('several rewards share a window; without one everything is credited at once', () => {
  const rewards = [gain({ items: [item(10)] }), gain({ items: [item(12)] })];
  expect(apply(rewards, null, true, true, { tipText: '扫荡', layer: 6 })).toEqual(['window Item10,Item12']);
  expect(entityPort.showRewards).toHaveBeenCalledWith(expect.objectContaining({ tipText: '扫荡' }), 6);
  expect(apply(rewards, null, false)).toEqual(['+10x1', '+12x1', 'level']);
  expect(apply(rewards, null, false, false)).toEqual(['+10x1', '+12x1']);
  expect(apply(gain({ items: [item(11)] }))).toEqual(['line Item11', '+11x1', 'level']);
});

test('nothing gained shows nothing', () => {
  expect([apply(undefined), apply(gain({})), apply([], null, false)]).toEqual([[], [], []]);
  expect(RewardParser.Ins.parseCost(ProtoCodec.create(SCost, {}))).toBeUndefined();
});

test('what one store refuses does not keep the rest from theirs', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(apply(gain({ items: [item(13), item(10)] }), null, false, false)).toEqual(['+10x1']);
  expect(console.error).toHaveBeenCalledTimes(1);
});

test('rewards that can be gained are only shown', () => {
  vi.spyOn(entityPort, 'previewRewards').mockImplementation(rewards => void log.push(`preview ${rewards.length}`));
  expect(RewardParser.Ins.showJsonReward({ entities: [item(10), item(11), item(12)] })?.length).toBe(3);
  expect(log).toEqual(['preview 2']);
});

test('the server credits rewards of its own accord, and no window opens', () => {
  new SilentRewardProxy();
  const reward = (code: number) => ({ reward: gain({ items: [item(code)] }) });
  NetSession.Ins.getHandler(14, 2)!.callback!({ info: [reward(10), reward(12)] }, []);
  expect(log).toEqual(['+10x1', 'level', '+12x1', 'level']);
});
