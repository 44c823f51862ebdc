import { expect, test, vi } from 'vitest';
import { ActInfo } from '../../activity/ActInfo';
import { ActModule } from '../../activity/ActModule';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { fill } from '../../core/tables/testing';
import { TimeMgr } from '../../core/time/TimeMgr';
import { Switch, type SwitchKey } from '../../data/SwitchKey';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { clock } from '../../engine/headless/drivers';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { noteRequests } from '../../net/session/testing';
import { SDKMgr } from '../../platform/SDKMgr';
import { PayGoodsModule } from '../../player/recharge/PayGoodsModule';
import { RechargeModule } from '../../player/recharge/RechargeModule';
import { sampleGoods } from '../../player/recharge/sampleGoods';
import { openView } from '../../ui/view/testing';
import { RiskModule } from '../RiskModule';
import { HangupInfo, RiskMsg } from '../RiskMsg';
import { HangupCapBuyPopup } from './HangupCapBuyPopup';
import { HangupIncomePanel } from './HangupIncomePanel';

registerPrefabs(import.meta.glob('../../**/*.prefab.ts', { eager: true }));

const NOW = 1_000_000;

/** The income as the server has it, and switches that are on. */
function prepare(fields: Parameters<typeof ProtoCodec.create<typeof HangupInfo>>[1], ...switches: SwitchKey[]) {
  vi.spyOn(TimeMgr.Ins, 'serverTime').mockReturnValue(NOW);
  vi.spyOn(toast, 'show').mockReturnValue();
  vi.spyOn(SDKMgr.Ins, 'getSwitch').mockImplementation((key, byDefault) =>
    switches.includes(key) ? (1 as typeof byDefault) : byDefault,
  );
  const config = { AdSeconds: 7200, AdPause: 600, AdLimit: 3, FriendNum: 4, SyncPeriod: 3600 };
  fill(ConfigTable, ...Object.entries(config).map(([name, value]) => [`hangup${name}`, value, '', 0]));
  RiskModule.Ins.updateInfo(ProtoCodec.create(HangupInfo, { hangupDt: NOW - 60, maxSeconds: 43_200, ...fields }));
  return noteRequests(RiskMsg);
}

const names = (requests: unknown[][]) => requests.map(([name]) => name);

test.each([
  ['too early', 59, true, ['sync'], 0],
  ['after a minute', 60, true, ['sync', 'collect'], 1],
  ['without the host', 60, false, ['sync', 'collect'], 0],
])('the income is collected: %s', (_, seconds, isTicked, sent, hostCommands) => {
  const requests = prepare({ hangupDt: NOW - seconds }, Switch.CollectOption);
  const command = vi.spyOn(SDKMgr.Ins.sdk, 'cmd').mockReturnValue();
  UserCacheMgr.Ins.login(1);
  const panel = openView(HangupIncomePanel);
  if (!isTicked) panel['collectOption'].node.emit('touch-end');
  panel['collectBtn'].emit(TouchEventType.Click);
  clock.advance(1);
  expect([names(requests), panel.isOpen, command.mock.calls.length]).toEqual([sent, sent.length < 2, hostCommands]);
  expect(openView(HangupIncomePanel)['collectOption'].isChecked).toBe(isTicked);
});

test.each<[name: string, fields: object, isFree: boolean, outcome: unknown]>([
  ['pays at once for the owner of the card', {}, true, 'adCollect'],
  ['has to be watched by others', {}, false, 'played'],
  ['takes its time', { adDt: NOW - 599 }, true, '广告冷却中，请稍后再来'],
  ['is not there all day', { adCount: 3 }, true, '今日次数已用完'],
])('an advert %s', (_, fields, isFree, outcome) => {
  const requests = prepare(fields, Switch.AdOpen);
  vi.spyOn(ActModule.Ins, 'adFreeActive', 'get').mockReturnValue(isFree);
  const play = vi.spyOn(SDKMgr.Ins.sdk, 'playAds').mockReturnValue();
  openView(HangupIncomePanel)['adverts']['adBtn'].emit(TouchEventType.Click);
  const toasts = vi.mocked(toast.show).mock.calls.flat();
  expect([...names(requests).slice(1), ...toasts, ...play.mock.calls.map(() => 'played')]).toEqual([outcome]);
});

test('the first pack that is left is sold, and then the next', () => {
  prepare({});
  const info = new ActInfo(1);
  info.update({ endDt: NOW + 1, content: '[[11,501,0,7200],[12,502,0,1800]]' });
  vi.spyOn(ActModule.Ins, 'getInfo').mockReturnValue(info);
  const data: { received: object } = { received: {} }; // the server's empty list
  vi.spyOn(ActModule.Ins, 'getData').mockReturnValue(data);
  PayGoodsModule.Ins.setPayList({ list: [sampleGoods({ code_id: 501, price: 6 })] });
  const buy = vi.spyOn(RechargeModule.Ins, 'requestPay').mockReturnValue();

  const popup = openView(HangupCapBuyPopup);
  const shown = () => [
    popup['lb_now'].string,
    popup['gp_next'].active && popup['lb_next'].string,
    popup['buyBtn'].string,
  ];
  expect(shown()).toEqual(['12小时', '14小时', '6元兑换']);
  popup['buyBtn'].emit(TouchEventType.Click);
  const options = { activityType: 1, code: 11 };
  expect(buy.mock.calls).toEqual([[expect.objectContaining({ id: 501 }), 2, '11', JSON.stringify(options), options]]);

  data.received = [[11, 1]];
  openView(HangupCapBuyPopup);
  expect(shown()[1]).toBe('12.5小时');
  popup['buyBtn'].emit(TouchEventType.Click);
  expect(toast.show).toHaveBeenCalledWith('找不到商品信息');

  expect(RiskModule.Ins.findHourPackEntry()?.[0]).toBe(12);
  data.received = [[11], [12]];
  popup.refresh();
  expect([shown(), RiskModule.Ins.findHourPackEntry()]).toEqual([['12小时', false, '已售空'], undefined]);
});
