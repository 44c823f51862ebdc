import type { Thing } from '../../../src/bag/item/ItemTable';
import { ShopItemTable, ShopLimitType } from '../../../src/bag/shop/ShopItemTable';
import { ShopMsg } from '../../../src/bag/shop/ShopMsg';
import { ShopTable } from '../../../src/bag/shop/ShopTable';
import { ShopWareTable } from '../../../src/bag/shop/ShopWareTable';
import { shopFeatures } from '../../../src/bag/shop/shopFeatures';
import { now, today } from '../../clock';
import { filled, settingOf, thingsIn } from '../../tables/filled';
import { Deed, did } from '../deeds';
import { PlayerRole } from '../player/role';
import { purchasePrice } from '../prices';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give } from '../things';

/** Of the client's error texts. */
const SOLD_OUT = 10004;
const TOO_LITTLE = 10006;
const REFUSED = { err: 1 };
/** The first day of all was a Thursday. */
const MONDAY = 3;

interface Order {
  id: number;
  num: number;
  grid: number;
}

/** One shop, as the player finds it. A new day begins with everything anew but what the player has chosen. */
class Shop {
  refreshCount = 0;
  adRefreshCount = 0;
  adRefreshTime = 0;
  autoBuy = { goodsIds: [] as readonly number[], enabled: false, lastAutoBuy: 0 };
  private readonly day = today();
  /** How often other goods have come: those of a slot take turns. */
  private round = 0;
  /** By goods, with the time that the limit holds for. */
  private readonly bought = new Map<number, { num: number; period: number }>();

  constructor(
    private readonly type: number,
    public freeRefresh: number,
    before?: Shop,
  ) {
    if (!before) return;
    this.bought = before.bought;
    this.autoBuy = { ...before.autoBuy, lastAutoBuy: 0 };
  }

  get isOfToday(): boolean {
    return this.day === today();
  }

  get goodsList(): Order[] {
    const wares = filled(ShopWareTable)
      .store.getValues()
      .toArray()
      .filter(({ shopType }) => shopType === this.type);
    const slots = [...new Set(wares.map(({ grid }) => grid))];
    return slots.map(grid => {
      const choice = wares.filter(ware => ware.grid === grid);
      const { id } = choice[this.round % choice.length]!;
      return { id, num: this.boughtOf(id), grid };
    });
  }

  refresh(): void {
    this.round++;
  }

  /** All of it or nothing. */
  sell(player: Player, orders: readonly Order[]) {
    const isOnSale = ({ id, num, grid }: Order) =>
      num > 0 && num <= this.leftOf(id) && this.goodsList.some(goods => goods.id === id && goods.grid === grid);
    if (!orders.length || !orders.every(isOnSale)) return { err: SOLD_OUT };
    const all = (column: 'costList' | 'reward') =>
      orders.flatMap(({ id, num }) =>
        thingsIn(ShopItemTable, id, column).map(([kind, code, each]): Thing => [kind, code, each * num]),
      );
    const costInfo = charge(player, all('costList'));
    if (!costInfo) return { err: TOO_LITTLE };
    did(
      player,
      Deed.GoodsBought,
      orders.reduce((sum, { num }) => sum + num, 0),
    );
    for (const { id, num } of orders) this.bought.set(id, { num: this.boughtOf(id) + num, period: periodOf(id) });
    return { shopInfo: this, costInfo, rewardInfo: give(player, all('reward')) };
  }

  private boughtOf(id: number): number {
    const bought = this.bought.get(id);
    return bought?.period === periodOf(id) ? bought.num : 0;
  }

  private leftOf(id: number): number {
    const [period, limit = 0] = filled(ShopItemTable).get(id)?.limit ?? [];
    return period === ShopLimitType.Unlimit ? Number.POSITIVE_INFINITY : limit - this.boughtOf(id);
  }
}

/** The day or week in which purchases count. The world does not run for a month. */
function periodOf(id: number): number {
  const [period] = filled(ShopItemTable).get(id)?.limit ?? [];
  if (period === ShopLimitType.Daily) return today();
  return period === ShopLimitType.Week ? Math.floor((today() + MONDAY) / 7) : 0;
}

/** Whatever the player has bought. */
class Shops {
  private readonly shops = new Map<number, Shop>();

  constructor(private readonly player: Player) {}

  get(type: number): Shop {
    const known = this.shops.get(type);
    if (known?.isOfToday) return known;
    const shop = new Shop(type, this.player.get(PlayerRole).privileges.blackMarketRefresh, known);
    this.shops.set(type, shop);
    return shop;
  }
}

const shopOf = (player: Player, type: number) => player.get(Shops).get(type);

export const shops = answers(ShopMsg, {
  shopGet: ({ kind }, player) => ({ shopInfo: shopOf(player, kind) }),
  goodsBuy: ({ kind, id, num, grid }, player) => shopOf(player, kind).sell(player, [{ id, num, grid }]),
  goodsBuyList({ kind, goods = [] }, player) {
    const shop = shopOf(player, kind);
    const answer = shop.sell(player, goods);
    if (!('err' in answer)) shop.autoBuy.lastAutoBuy = now();
    return answer;
  },

  shopRefresh({ kind }, player) {
    const shopInfo = shopOf(player, kind);
    if (shopInfo.freeRefresh > 0) {
      shopInfo.freeRefresh--;
      shopInfo.refresh();
      return { shopInfo };
    }
    const feature = shopFeatures[kind as keyof typeof shopFeatures];
    const costInfo = feature && charge(player, purchasePrice(feature, shopInfo.refreshCount));
    if (!costInfo) return REFUSED;
    shopInfo.refreshCount++;
    shopInfo.refresh();
    return { shopInfo, costInfo };
  },
  adRefresh({ kind }, player) {
    const shopInfo = shopOf(player, kind);
    const { adRefreshMax = 0 } = filled(ShopTable).get(kind) ?? {};
    const pause = settingOf('adRefreshCooldown');
    if (shopInfo.adRefreshCount >= adRefreshMax || now() < shopInfo.adRefreshTime + pause) return REFUSED;
    shopInfo.adRefreshCount++;
    shopInfo.adRefreshTime = now();
    shopInfo.refresh();
    return { shopInfo };
  },

  autoBuyList({ kind, goodsIds = [] }, player) {
    const shopInfo = shopOf(player, kind);
    shopInfo.autoBuy.goodsIds = goodsIds;
    return { shopInfo };
  },
  autoBuySwitch({ kind, enabled }, player) {
    const shopInfo = shopOf(player, kind);
    shopInfo.autoBuy.enabled = enabled;
    return { shopInfo };
  },
});
