import { expect, test, vi } from 'vitest';
import { exchange } from '../../../world/game/activity/exchange';
import { PlayerRole } from '../../../world/game/player/role';
import { answerNext, line } from '../../../world/game/server/testing';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { JumpMgr } from '../../core/open/JumpMgr';
import { toast } from '../../core/open/toast';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { FeatureId } from '../../data/FeatureId';
import { clock } from '../../engine/headless/drivers';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RoleModule } from '../../player/RoleModule';
import { VipState } from '../../player/RoleMsg';
import { enterGame } from '../../testing';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { tapAndTake } from '../testing';
import { LuckyDrawModule } from './LuckyDrawModule';
import { LuckyDrawPopup } from './LuckyDrawPopup';

test('free draws go before paid ones, whose price rises until the day has no more', () => {
  const { currencies } = enterGame().get(PlayerRole);
  const told = vi.spyOn(toast, 'show');
  JumpMgr.Ins.jumpTo(FeatureId.LuckyDraw);
  clock.advance(1);
  const popup = UIMgr.Ins.getView('LuckyDrawPopup')!;
  const draw = (name: string) => {
    const before = [...currencies];
    tapAndTake(popup.g(name), 2);
    return [currencies[0]! - before[0]!, currencies[1]! - before[1]!, popup.c('leftCount', GameLabel).string];
  };
  line.delay = 0.3;
  expect([popup.c('itemNum', GameLabel).string, draw('freeBtn'), draw('freeBtn')]).toEqual([
    '12000',
    [0, 12_000, '4/5'],
    [0, 24_000, '3/5'],
  ]);
  expect([draw('oneBtn'), draw('tenBtn')]).toEqual([
    [-10, 12_000, '2/5'],
    [-30, 72_000, '0/5'],
  ]);
  expect([draw('tenBtn'), told.mock.lastCall]).toEqual([[0, 0, '0/5'], ['今日次数已用完']]);
  expect([CurrencyType.Diamond, CurrencyType.Gold].map(code => Number(RoleCounterStore.Ins.getCounter(code)))).toEqual(
    currencies.slice(0, 2),
  );
});

test('the pop-up asks anew when the first answer was a refusal, and a new VIP level shows at once', () => {
  enterGame();
  LuckyDrawModule.Ins.onLogout();
  answerNext(exchange, 'drawInfo', { err: 1 });
  LuckyDrawModule.Ins.onLogin();
  const popup = openView(LuckyDrawPopup);
  const shown = () => [popup.c('leftCount', GameLabel).string, popup.c('tenBtn', ColorCostBtn).string];
  expect(shown()).toEqual(['5/5', '兑换3次']);
  RoleModule.Ins.updateVip(ProtoCodec.create(VipState, { vipLevel: 5 }));
  expect(shown()).toEqual(['10/10', '兑换8次']);
});
