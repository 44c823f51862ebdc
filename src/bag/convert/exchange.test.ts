import { beforeEach, expect, test, vi } from 'vitest';
import { Bag } from '../../../world/game/bag/bag';
import { Runes } from '../../../world/game/equip/runes';
import type { Player } from '../../../world/game/server/Player';
import { hearToasts } from '../../core/open/testing';
import { EntityType } from '../../data/EntityType';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { RuneModule } from '../../equip/rune/RuneModule';
import { RuneProxy } from '../../equip/rune/RuneProxy';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ItemEntity } from '../../net/entity/ItemEntity';
import { standIn } from '../../net/entity/testing';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Magical } from '../../net/records/Magical';
import { enterGame } from '../../testing';
import { MagicModule } from '../../treasure/magic/MagicModule';
import type { NodeOwner } from '../../ui/view/NodeOwner';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { BagProxy } from '../BagProxy';
import { ItemData } from '../item/ItemData';
import { ConvertPickPopup } from './ConvertPickPopup';
import { ItemConvertPopup } from './ItemConvertPopup';
import { ItemExchangePopup } from './ItemExchangePopup';

/** Makes the red rune of the last level out of any other one of that level. */
const STONE = 30000301;
const [RED_6, GREEN_6] = [100000006, 100000012];

/** Their quality is the first digit of their code. */
class Weapon extends ItemEntity {
  override get config() {
    return { name: `剑${this.code}`, quality: Math.floor(this.code / 10) };
  }
}
standIn(EntityFactory, EntityType.Magic, Weapon);

let player: Player;
let told: string[];
const isOpen = (name: string) => UIMgr.Ins.isOpen(name);

const itemOf = (code: number) => {
  const item = new ItemData();
  item.init({ kind: EntityType.Item, code });
  return item;
};

function tapOn(view: NodeOwner, name: string): void {
  tap(view.g(name));
  clock.advance(1);
}

/** The uuids that the player can give away; the grey ones with a "-". */
function candidates(view: ItemConvertPopup): string[] {
  tapOn(view, 'sourceFrame');
  const { list } = UIMgr.Ins.getView(ConvertPickPopup)!.args;
  return list.map(({ itemInfo, isGary }) => (isGary ? '-' : '') + itemInfo.uuid);
}

function pick(index: number): void {
  tap(UIMgr.Ins.getView(ConvertPickPopup)!.choices.getCellComponent(index)!.pickBtn.node);
  clock.advance(1);
}

beforeEach(() => {
  player = enterGame();
  told = hearToasts();
});

test('a rune becomes the one that the item names', () => {
  const all = player.get(Runes);
  player.get(Bag).add(STONE, 1);
  const [green] = [all.add(GREEN_6, 2), all.add(RED_6, 1)];
  RuneProxy.Ins.requestList();
  BagProxy.Ins.requestBag();
  const view = openView(ItemConvertPopup, itemOf(STONE));
  tapOn(view, 'confirmBtn');
  expect(told).toEqual(['请先选择要转换的符文']);
  expect(candidates(view)).toEqual([green.uuid]);
  pick(0);
  expect([isOpen('ConvertPickPopup'), view.g('add').active]).toEqual([false, false]);
  candidates(view);
  pick(0); // and back
  expect(view.g('add').active).toBe(true);
  candidates(view);
  pick(0);
  tapOn(view, 'confirmBtn');
  UIMgr.Ins.close('RewardPopup');
  clock.advance(1);
  const counts = [GREEN_6, RED_6].map(code => RuneModule.Ins.freeCount(code));
  expect([isOpen('ItemConvertPopup'), counts, player.get(Bag).count(STONE)]).toEqual([false, [1, 2], 0]);
});

test('weapons must be of the quality that the item asks for, and as good as new', () => {
  const item = itemOf(STONE);
  vi.spyOn(item, 'config', 'get').mockReturnValue({ ...item.config, kind: 55, effect: [61, [6]] });
  const weapon = (uuid: string, fields: Partial<Magical>) =>
    ProtoCodec.create(Magical, { uuid, code: 62, level: 1, ...fields } as Magical);
  vi.spyOn(MagicModule.Ins, 'weapons', 'get').mockReturnValue([
    weapon('used', { exp: 5 }),
    weapon('trained', { entry: { 1: { id: 1, level: 2 } } as never }),
    weapon('new', {}),
    weapon('same', { code: 61 }),
    weapon('common', { code: 51 }),
    weapon('worn', { heroUuid: 'hero' }),
    weapon('raised', { level: 2 }),
    weapon('starred', { star: 1 }),
    weapon('other', { code: 63 }),
  ]);
  const view = openView(ItemConvertPopup, item);
  expect(candidates(view)).toEqual(['new', 'other', '-used', '-trained']);
  pick(1);
  expect(candidates(view)).toEqual(['other', 'new', '-used', '-trained']);
  UIMgr.Ins.close(ConvertPickPopup);
  clock.advance(1);
  tapOn(view, 'target');
  expect(UIMgr.Ins.getView('WeaponPreviewPopup')!.args).toMatchObject({ selectedWeapon: { uuid: 'other' } });
});

test('each exchange costs the same, and the caller hears how many there shall be', () => {
  const buyFunc = vi.fn();
  const view = openView(ItemExchangePopup, {
    rewards: [[3, 30000024, 1]],
    costs: [[3, 30000002, 5]],
    maxNum: 3,
    ext: 'row 7',
    buyFunc,
  });
  expect(view.costs.getCosts()).toEqual([[3, 30000002, 5]]);
  view.stepper.num = 9;
  expect(view.costs.getCosts()).toEqual([[3, 30000002, 15]]);
  tapOn(view, 'btn_ope');
  expect([buyFunc.mock.calls, view.isOpen]).toEqual([[[{ ext: 'row 7', num: 3 }]], false]);
});
