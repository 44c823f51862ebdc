import { expect, test, vi } from 'vitest';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { EntityType } from '../../data/EntityType';
import { CurrencyTable } from '../../data/tables/CurrencyTable';
import { ProtoCodec } from '../message/ProtoCodec';
import { SCost, SReward } from '../records/SReward';
import { CurrencyEntity, CurrencyRewardParser } from './CurrencyEntity';
import { EntityFactory } from './EntityFactory';
import { RewardParser } from './RewardParser';

const POINTS = 20;

test('currencies come and go by the counters, which tell of each change once', () => {
  // other tests have put something else in their place
  EntityFactory.register(EntityType.Currency, CurrencyEntity);
  RewardParser.register(EntityType.Currency, CurrencyRewardParser);
  CurrencyTable.parse(['', '', '', '', `1\t${POINTS}\t0\t4\ticon\t符箓点\t\t提升符箓`].join('\r\n'));
  const store = RoleCounterStore.Ins;
  store.setCounter(POINTS, 120);
  const onChange = vi.fn();
  store.on(POINTS, onChange, {});

  const counts = [{ reward: { num: 50 } }, { cost: { num: 30 } }, { reward: {} }].map(({ reward, cost }) => {
    const list = (fields: object) => ({ currencies: [{ kind: EntityType.Currency, code: POINTS, ...fields }] });
    const sent = reward && ProtoCodec.create(SReward, list(reward));
    RewardParser.Ins.apply(sent, cost && ProtoCodec.create(SCost, list(cost)), false);
    return store.getCounter(POINTS);
  });
  expect(counts).toEqual([170, 140, 140]);
  expect(onChange).toHaveBeenCalledTimes(3);

  const entity = (code: number) => EntityFactory.Ins.createByType(EntityType.Currency, code)!;
  expect(entity(POINTS)).toMatchObject({ name: '符箓点', description: '提升符箓', hasNum: 140, stackable: true });
  expect(() => entity(99).name).toThrow('99');
});
