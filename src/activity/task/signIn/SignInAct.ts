import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { DayRow } from '../login/DayRewardAct';
import { type SignInConfig, type SignInData, signInState } from './signIn';

@ActDecorator(EATYE.Act8)
export class SignInAct extends ActHandler {
  override viewName = 'ActSignInView';
  override hooks = { redDotCheck: (id: number) => signInRows(id).some(row => row.status === GoodsState.CANGET) };
}

export function signInRows(id: number): DayRow[] {
  const [days] = ActModule.Ins.getInfo<SignInConfig>(id)?.config ?? [[]];
  const data = ActModule.Ins.getData<SignInData>(id) ?? { count: 0 };
  return days.map(([prize], i) => ({ day: i + 1, prize: prize!, status: signInState(i + 1, data) }));
}
