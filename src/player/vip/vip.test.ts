import { beforeEach, expect, test, vi } from 'vitest';
import { tableText } from '../../../world/tables/packTables';
import { toast } from '../../core/open/toast';
import { CurrencyTable } from '../../data/tables/CurrencyTable';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { buildPrefab } from '../../engine/prefab';
import { parseMarkup } from '../../engine/text/markup';
import { NetSession } from '../../net/session/NetSession';
import { CommonTipsDialog } from '../../ui/common/dialog/CommonTipsDialog';
import { openView, startUI, troublesOf } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { VipLevelItem } from './VipLevelItem';
import { vipLevelTab } from './vipLevelTab';
import '../../net/entity/index';
import { fill } from '../../core/tables/testing';
import { RoleModule } from '../RoleModule';
import { RoleModuleEventType } from '../RoleModuleEventType';
import { RechargeModule } from '../recharge/RechargeModule';
import { privilegeLines } from './privilegeLines';
import { VipLevelPopup } from './VipLevelPopup';
import { SHOWN_PRIVILEGES, VipLevelTable, VipPrivilegeTable } from './vipTables';

registerPrefabs(import.meta.glob(['./*.prefab.ts', '../../ui/common/{dialog,item}/*.prefab.ts'], { eager: true }));

let bought: number[];

beforeEach(() => {
  startUI();
  CurrencyTable.parse(tableText('CurrencyTable'));
  fill(
    VipLevelTable,
    [0, 0, '[[1,2,5]]', '[[1,1,0]]', 0],
    [1, 100, '[[1,2,10]]', '[[1,1,299]]', 30],
    [2, 350, '[[1,2,20]]', '[[1,2,500]]', 0],
    [3, 900, '', '', 0],
  );
  fill(VipPrivilegeTable);
  bought = [];
  vi.spyOn(RechargeModule.Ins, 'buyVipGift').mockImplementation(level => void bought.push(level));
  Object.assign(RoleModule.Ins.vip, { vipLevel: 2, exp: 412.5, vipGifts: {} });
});

const read = (view: VipLevelPopup, ...names: string[]) => names.map(name => view.c(name, GameLabel).string);

test('privileges are shown when the table says so, the level has them, and they are worth something', () => {
  fill(
    VipPrivilegeTable,
    [3, 4, 0, 6, 25, '[[1,500],[501,300],[2,0]]', '[[1,0]]', 20, 9, 1],
    [4, 4, 2, 6, 25, '[[501,300]]', '', 20, 9, 0],
    [SHOWN_PRIVILEGES, 1, 1, 0, 1, 1, 1, 1, 1, 1],
  );
  const lines = (level: number) =>
    privilegeLines(level).map(line =>
      parseMarkup(line)
        .map(part => ('text' in part ? part.text : ''))
        .join(''),
    );
  expect(lines(3)).toEqual([
    '黑市刷新次数：4',
    '挂机收益加成：2.5%',
    '上阵灵将攻击+5，攻击+3%',
    '可添加好友数：20',
    '开启黑市自动购买',
  ]);
  expect(lines(4).slice(2)).toEqual(['上阵灵将攻击+3', '可添加好友数：20', '赛季挑战购买次数：2']);
  expect(lines(5)).toEqual([]);
});

test.each<[level: number, claimed: boolean, button: string | undefined, prices: string[] | undefined, tip: string]>([
  [0, false, '免费领取', undefined, ''],
  [1, false, '兑 换', ['997', '299'], ''],
  [1, true, '已兑换', undefined, ''],
  [2, false, '兑 换', ['500', '500'], ''],
  [3, false, undefined, undefined, '累积获得900VIP经验解锁'],
])('the gift of level %i, claimed: %s', (level, claimed, button, prices, tip) => {
  Object.assign(RoleModule.Ins.vip.vipGifts, { [level]: claimed });
  const popup = openView(VipLevelPopup);
  for (let page = 2; page > level; page--) tap(popup.g('btnLeft'));
  if (level > 2) tap(popup.g('btnRight'));
  expect(
    popup.g('buyArea').active ? popup.g('buyBtn').getChild('label')!.getComponent(GameLabel)!.string : undefined,
  ).toBe(button);
  expect(popup.g('prices').active ? read(popup, 'usualPrice', 'price') : undefined).toEqual(prices);
  expect(read(popup, 'unlockTip')).toEqual([tip]);
  expect([popup.g('btnLeft').active, popup.g('btnRight').active]).toEqual([level > 0, level < 3]);
});

test('a gift for diamonds is bought after a question, others at once, and none twice', () => {
  const show = vi.spyOn(toast, 'show').mockImplementation(() => {});
  const popup = openView(VipLevelPopup);
  tap(popup.g('buyBtn'));
  expect(bought).toEqual([2]);
  tap(popup.g('btnLeft'));
  tap(popup.g('buyBtn'));
  clock.advance(1);
  expect(bought).toEqual([2]);
  tap(UIMgr.Ins.getView(CommonTipsDialog)!.g('confirmBtn'));
  clock.advance(1);
  expect(bought).toEqual([2, 1]);
  RoleModule.Ins.vip.vipGifts[1] = 1;
  RoleModule.Ins.emit(RoleModuleEventType.VipChanged);
  tap(popup.g('buyBtn'));
  expect([bought.length, show.mock.calls]).toEqual([2, [['已兑换']]]);
});

test('nobody is asked to pay for a gift that was bought before the answer came', () => {
  vi.spyOn(toast, 'show').mockReturnValue();
  const popup = openView(VipLevelPopup);
  tap(popup.g('btnLeft'));
  const settle = vi.spyOn(NetSession.Ins, 'whenSettled').mockReturnValue();
  tap(popup.g('buyBtn'));
  RoleModule.Ins.vip.vipGifts[1] = 1;
  settle.mock.calls[0]![0]();
  clock.advance(1);
  expect([UIMgr.Ins.isOpen(CommonTipsDialog), bought]).toEqual([false, []]);
});

test('players see how far the next level is, until there is none', () => {
  expect(read(openView(VipLevelPopup), 'level', 'lb_1')).toEqual(['VIP2', '升级到VIP3还需488经验']);
  RoleModule.Ins.vip.vipLevel = 3;
  expect(read(openView(VipLevelPopup), 'level', 'lb_1')).toEqual(['VIP3', '已满级']);
});

test.each<[level: number, isBought: boolean, shown: unknown[]]>([
  [1, true, ['VIP1', '1', false, false]],
  [2, false, ['当前', '2', false, true]],
  [3, false, ['VIP3', '3', true, false]],
  [4, false, ['VIP4', '', true, false]],
])('in the list of levels, %i shows whether its gift is due', (level, buyInfo, shown) => {
  const tab = buildPrefab(vipLevelTab('tab'), () => undefined).getComponent(VipLevelItem)!;
  tab.data = { level, curLevel: 2, selected: false, buyInfo };
  const { title, levelNum, lock, node } = tab;
  expect([title.string, levelNum.string, lock.active, node.getChild('redDot') !== undefined]).toEqual(shown);
});

test('it leaves nothing behind', () => {
  expect(troublesOf('VipLevelPopup')).toEqual([]);
});
