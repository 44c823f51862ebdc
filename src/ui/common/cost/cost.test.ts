import { beforeEach, expect, test, vi } from 'vitest';
import { toast } from '../../../core/open/toast';
import { RoleCounterStore } from '../../../core/storage/RoleCounterStore';
import { BuyCostTable } from '../../../core/tables/BuyCostTable';
import { EntityType } from '../../../data/EntityType';
import { Prefab } from '../../../engine/assets/Prefab';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { engine } from '../../../engine/Engine';
import { clock, files } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { instantiate } from '../../../engine/instantiate';
import { parseMarkup } from '../../../engine/text/markup';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { entityPort } from '../../../net/entity/entityPort';
import { ItemEntity } from '../../../net/entity/ItemEntity';
import { standIn } from '../../../net/entity/testing';
import { openView, troublesOf } from '../../view/testing';
import { UIMgr } from '../../view/UIMgr';
import starPrefab from '../item/StarBar.prefab';
import { CostList, type CostListData } from './CostList';
import { costList } from './costPrefabs';
import { type ExchangeArgs, ExchangePopup } from './ExchangePopup';
import exchangePrefab from './ExchangePopup.prefab';
import { PurchasePrices } from './PurchasePrices';
import { QuickBuyMgr } from './QuickBuyMgr';

registerPrefabs({
  'ExchangePopup.prefab.ts': { default: exchangePrefab },
  'StarBar.prefab.ts': { default: starPrefab },
});

/** As many of each as the counter of its code says. */
class Thing extends ItemEntity {
  override get config() {
    return { name: `物${this.code}`, icon: `thing_${this.code}` };
  }
  override get hasNum() {
    return RoleCounterStore.Ins.getCounter(this.code);
  }
}
for (const kind of [EntityType.Currency, EntityType.Item]) standIn(EntityFactory, kind, Thing);

let tips: string[];
beforeEach(() => {
  files.standIns = true;
  tips = [];
  vi.spyOn(toast, 'show').mockImplementation(text => void tips.push(text));
});

const have = (code: number, num: number) => RoleCounterStore.Ins.setCounter(code, num);

// ---------------------------------------------------------------- what things cost

function makeList(data: CostListData): CostList {
  const list = instantiate(new Prefab(costList('costs'))).getComponent(CostList)!;
  list.setData(data);
  engine.root.addChild(list.node);
  clock.advance(0.1);
  return list;
}

/** Each icon's text, with the colour of what the player has, and "+" where more can be bought. */
const read = (list: CostList) =>
  list.items.map((_, i) => {
    const { numRich, plusBtn } = list.itemComponentAt(i)!;
    const parts = parseMarkup(numRich.string).map(part =>
      'text' in part ? `${part.style.color ? `[${part.style.color.toHex()}]` : ''}${part.text}` : '',
    );
    return `${parts.join('')}${plusBtn!.node.active ? '+' : ''}`;
  });

test('a price shows what is needed, and follows what the player has', () => {
  have(1, 50);
  have(2, 1200000);
  const list = makeList({
    showHave: true,
    costs: [
      [1, 1, 100],
      [1, 2, 500],
    ],
  });
  expect(read(list)).toEqual(['[#ff5c73]50/100', '[#86feec]120万/500']);
  have(1, 100);
  expect(read(list)[0]).toBe('[#86feec]100/100');
  expect(list.getCosts()).toEqual([
    [1, 1, 100],
    [1, 2, 500],
  ]);
  list.setData({ costs: [[1, 2, 7]] });
  clock.advance(0.1);
  expect(read(list)).toEqual(['7']);
  list.node.active = false;
  expect([1, 2].map(id => RoleCounterStore.Ins.hasListener(id))).toEqual([false, false]);
});

test('a plus leads to where there is more; else a tap tells what the thing is', () => {
  const openWay = vi.fn();
  const showTip = vi.spyOn(entityPort, 'showTip').mockImplementation(() => {});
  let isOpen = false;
  QuickBuyMgr.add(EntityType.Item, 8, { openWay, isOpen: () => isOpen });
  have(8, 3);
  const data: CostListData = {
    data: [
      [3, 8, true],
      [3, 9, true],
      [3, 8, false],
    ],
  };
  const list = makeList(data);
  expect(read(list)).toEqual(['3', '0', '3']);
  isOpen = true;
  list.setData(data);
  clock.advance(0.1);
  expect(read(list)).toEqual(['3+', '0', '3']);
  for (const cell of list.content!.node.children) tap(cell);
  expect([openWay.mock.calls.length, showTip.mock.calls.map(([{ code }]) => code)]).toEqual([1, [9, 8]]);
});

// ---------------------------------------------------------------- buying more

test.each<[name: string, prices: number[], bought: number, money: number, limit: number, count: number, total: number]>(
  [
    ['each costs more', [10, 20, 40], 0, 75, Infinity, 3, 70],
    ['behind the last price all cost the same', [10, 30], 2, 100, Infinity, 3, 90],
    ['from the listed ones into the others', [10, 30], 1, 100, Infinity, 3, 90],
    ['one too dear', [10, 50, 5], 0, 30, Infinity, 1, 10],
    ['the limit', [10], 4, 1000, 1, 1, 10],
    ['nothing left of the limit', [10], 4, 1000, 0, 0, 0],
    ['free, up to the limit', [10, 0], 1, 5, 7, 7, 0],
    ['free without a limit', [0], 3, 5, Infinity, 1, 0],
  ],
)('prices rise: %s', (_, list, bought, money, limit, count, total) => {
  const prices = new PurchasePrices(list);
  expect(prices.affordable(bought, money, limit)).toBe(count);
  expect(prices.total(bought, count)).toBe(total);
});

const buyCB = vi.fn();
function open(args: Partial<ExchangeArgs> = {}): ExchangePopup {
  const rows = [10, 20, 40].map((price, i) => `7\t${i + 1}\t[[1,1,${price}]]`);
  BuyCostTable.parse(['', '', '', '', ...rows, '8\t1\t[[1,1,123456]]'].join('\r\n'));
  buyCB.mockReset();
  return openView(ExchangePopup, { moduleId: 7, hasBuyNum: 0, buyCB, ...args });
}
const look = ({ costBtn, stepper, tipsTxt }: ExchangePopup) => [
  tipsTxt.string,
  costBtn.string,
  costBtn.cost?.num,
  stepper.max,
];

test('the player chooses how many, and sees what they cost', () => {
  have(1, 75);
  const popup = open({ itemCfg: { kind: 3, code: 5 } });
  expect(look(popup)).toEqual(['兑换物5', '兑换1次', 10, 3]);
  popup.stepper.num = 3;
  expect(look(popup)).toEqual(['兑换物5', '兑换3次', 70, 3]);
  tap(popup.costBtn.node);
  expect([buyCB.mock.calls, UIMgr.Ins.isOpen(ExchangePopup)]).toEqual([[[3]], false]);
});

test.each<[name: string, money: number, args: Partial<ExchangeArgs>, opening: string[], confirming: string]>([
  ['too little money', 9, {}, [], '货币不足'],
  ['enough of it', 900, { curNum: 8, maxNum: 8 }, ['次数已达上限'], '次数已达上限'],
  ['bought too often', 9, { hasBuyNum: 2, maxBuyNum: 2, limitText: '明日再来' }, [], '明日再来'],
  ['nobody has set a price', 900, { moduleId: 9 }, ['无配置'], '无配置'],
])('nothing can be bought: %s', (_, money, args, opening, confirming) => {
  have(1, money);
  const popup = open(args);
  expect([tips.splice(0), popup.stepper.num]).toEqual([opening, 1]);
  tap(popup.costBtn.node);
  expect([tips, buyCB.mock.calls, popup.isOpen]).toEqual([[confirming], [], true]);
});

test('a high price is shown to its last digit, also after the player has earned something', () => {
  const { costBtn } = open({ moduleId: 8 });
  have(1, 7);
  expect(costBtn.costNum!.string).toBe('123456');
});

test('money that comes meanwhile pays for more', () => {
  have(1, 0);
  const popup = open();
  have(1, 30);
  expect(popup.stepper.max).toBe(2);
  tap(popup.costBtn.node);
  expect(buyCB.mock.calls).toEqual([[1]]);
});

test('the caps leave what is still allowed', () => {
  have(1, 5000);
  expect(open({ curNum: 8, maxNum: 10 }).stepper.max).toBe(2);
  expect(open({ hasBuyNum: 4, maxBuyNum: 5 }).stepper.max).toBe(1);
});

test('it leaves nothing behind', () => {
  expect(troublesOf('ExchangePopup')).toEqual([]);
});
