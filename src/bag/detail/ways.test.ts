import { expect, test } from 'vitest';
import { ItemWayUtil } from '../../core/config/ItemWayUtil';
import { JumpMgr } from '../../core/open/JumpMgr';
import { hearToasts } from '../../core/open/testing';
import { EntityWayTable } from '../../core/tables/EntityWayTable';
import { EATYE } from '../../data/EATYE';
import { EntityType } from '../../data/EntityType';
import { FeatureId } from '../../data/FeatureId';
import { LackTipType } from '../../data/LackTipType';
import { CurrencyTable } from '../../data/tables/CurrencyTable';
import { GetWayTable } from '../../data/tables/GetWayTable';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { TitleTable } from '../../player/title/TitleTable';
import { enterGame } from '../../testing';
import { followWay } from '../../ui/common/item/ItemSourceHelper';
import { UIMgr } from '../../ui/view/UIMgr';
import { ItemTable } from '../item/ItemTable';
import { ShopEntry } from '../shop/ShopEntry';
import { ShopItemTable } from '../shop/ShopItemTable';
import { ShopType } from '../shop/ShopType';
import { ShopWareTable } from '../shop/ShopWareTable';
import { ItemDetailPopup } from './ItemDetailPopup';

const ACTIVITIES = 100_000;

test('whatever the player may lack says where to get it, and each way leads there', () => {
  enterGame();
  const things = [
    ...CurrencyTable.store.getValues().toArray(),
    ...ItemTable.store
      .getValues()
      .toArray()
      .map(({ id }) => ({ kind: EntityType.Item, code: id })),
  ];
  const isKnown = (way: number) => GetWayTable.get(way) !== undefined;
  const lost = things.filter(({ kind, code }) => {
    const ways = ItemWayUtil.getWays(code, kind);
    return !ways.length || !ways.every(isKnown);
  });
  expect(lost.map(({ kind, code }) => `${kind}, ${code}`)).toEqual([]);

  const leadsNowhere = ({ fid }: { fid: number }) =>
    fid > ACTIVITIES ? !EATYE[fid - ACTIVITIES] : fid > 0 && !JumpMgr.Ins.getJump(fid);
  expect(GetWayTable.store.getValues().toArray().filter(leadsNowhere)).toEqual([]);
  expect(
    TitleTable.store
      .getValues()
      .toArray()
      .filter(({ getWay }) => getWay && !isKnown(getWay)),
  ).toEqual([]);
});

test('who may not go there yet is told so, and still sees the other ways', () => {
  enterGame();
  const told = hearToasts();
  EntityFactory.Ins.createByType(EntityType.Item, 30000182)!.showLack(LackTipType.Panel);
  clock.advance(1);
  const popup = UIMgr.Ins.getView(ItemDetailPopup)!;
  tap(popup.g('way'));
  clock.advance(1);
  expect([told, popup.isOpen, UIMgr.Ins.isOpen('QualifyingView')]).toEqual([['通关10可开启'], true, false]);
});

test('who is sent to the adventure sees it, whatever stood before it', () => {
  enterGame();
  ShopEntry.Ins.open({ shopType: ShopType.BlackMarket });
  clock.advance(1);
  expect(UIMgr.Ins.isOpen('ShopView')).toBe(true);
  followWay(FeatureId.RiskMain);
  clock.advance(1);
  expect(UIMgr.Ins.isOpen('ShopView')).toBe(false);
});

test('each thing is listed once, and a shop that is named sells it', () => {
  enterGame();
  const rows = EntityWayTable.store.getValues().toArray();
  const keys = rows.map(({ kind, code }) => `${kind}, ${code}`);
  expect(keys.filter((key, i) => keys.indexOf(key) !== i)).toEqual([]);
  const shops: readonly [way: number, ShopType][] = [
    [3, ShopType.BlackMarket],
    [8, ShopType.Mystery],
    [9, ShopType.TimeSpace],
  ];
  const soldIn = (shop: ShopType) => {
    const wares = ShopWareTable.store
      .getValues()
      .toArray()
      .filter(({ shopType }) => shopType === shop);
    return wares.flatMap(({ id }) =>
      [...ShopItemTable.get(id)!.reward!.entites].map(({ kind, code }) => `${kind}, ${code}`),
    );
  };
  for (const [way, shop] of shops) {
    const sold = soldIn(shop);
    expect(keys.filter((key, i) => rows[i]!.way?.includes(way) && !sold.includes(key))).toEqual([]);
  }
});
