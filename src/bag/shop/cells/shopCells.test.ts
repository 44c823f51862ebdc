import { beforeEach, expect, test, vi } from 'vitest';
import { ListViewEnum } from '../../../core/enums/ListViewEnum';
import { toast } from '../../../core/open/toast';
import { RoleCounterStore } from '../../../core/storage/RoleCounterStore';
import { clock, files } from '../../../engine/headless/drivers';
import { show } from '../../../engine/headless/show';
import { tap } from '../../../engine/headless/touch';
import { comp, node, ref } from '../../../engine/prefab';
import { enterGame } from '../../../testing';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { ItemNeedIcon } from '../../../ui/common/item/ItemNeedIcon';
import { needIcon } from '../../../ui/common/item/itemPrefabs';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { layoutList } from '../../../ui/prefabs/lists';
import { sprite } from '../../../ui/prefabs/pictures';
import { text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { GreyEffect } from '../../../ui/widgets/GreyEffect';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { ShopModule } from '../ShopModule';
import { ShopGroupItem } from './ShopGroupItem';
import { ShopTabItem } from './ShopTabItem';
import { ShopTierWareItem } from './ShopTierWareItem';

beforeEach(() => {
  files.standIns = true;
});

test('a tap selects a shop once, and its list hears of it in the next frame', () => {
  const cell = show(
    node(
      'cell',
      comp(ShopTabItem, {
        sp_bg: ref('sp_bg'),
        selectedMark: ref('mark'),
        icon: ref('icon', GameSprite),
        lb_name: ref('lb_name', GameLabel),
        btn: ref('btn', ScaleButton),
      }),
      node('btn', { size: [200, 80] }, comp(ScaleButton)),
      node('sp_bg'),
      node('mark'),
      sprite('icon', { size: [40, 40] }),
      text('lb_name'),
    ),
    ShopTabItem,
  );
  const heard: unknown[] = [];
  cell.node.on(ListViewEnum.ItemSelected as never, (...args: unknown[]) => void heard.push(args), heard);
  Object.assign(cell, { index: 2, data: { title: '黑市', icon: 'ui/shop' } });
  const look = () => [cell.sp_bg.active, cell.selectedMark.active, cell.lb_name.string];
  expect(look()).toEqual([true, false, '黑市']);
  for (let i = 0; i < 2; i++) tap(cell.btn.node);
  clock.advance(0.1);
  expect([look(), heard]).toEqual([[false, true, '黑市'], [[2, true]]]);
});

test.each<[bought: number, price: number, discount: string, isGrey: boolean, told: string]>([
  [0, 50, '5折', false, '元宝不足'],
  [1, 50, '5折', false, '元宝不足'],
  [2, 80, '8折', false, '元宝不足'],
  [5, 80, '8折', true, '无法继续兑换'],
])('after %i purchases the next one costs %i', (buyNum, price, discount, isGrey, told) => {
  enterGame();
  RoleCounterStore.Ins.setCounter(1, 10);
  vi.spyOn(ShopModule.Ins, 'getLimit').mockReturnValue(5);
  const say = vi.spyOn(toast, 'show').mockImplementation(() => {});
  const cell = show(
    node(
      'cell',
      { size: [200, 200] },
      comp(ShopTierWareItem, {
        icon: ref('ware', ItemIcon),
        cost: ref('need', ItemNeedIcon),
        discountLabel: ref('discount', GameLabel),
      }),
      itemIcon('ware'),
      needIcon('need'),
      text('discount'),
    ),
    ShopTierWareItem,
  );
  const tiers = '[[1,2,50],[3,0,80]]';
  cell.data = { id: 1, reward: '[[3,30000002,1]]', price: '[[1,1,100]]', tiers, discounted: 1, buyNum };
  cell.onTouch();
  expect([cell.cost.triple, cell.discountLabel.string]).toEqual([[1, 1, price], discount]);
  expect([Boolean(cell.node.getComponent(GreyEffect)?.enabled), say.mock.calls]).toEqual([isGrey, [[told]]]);
});

test('a group shows its goods in a list of its own', () => {
  const cell = show(
    node('cell', comp(ShopGroupItem, { list: ref('goods', LayoutListView) }), layoutList('goods', {}, {}, node('one'))),
    ShopGroupItem,
  );
  cell.data = { items: [{}, {}] };
  expect(cell.list.items).toHaveLength(2);
});
