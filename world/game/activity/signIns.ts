import {
  type LoginDay,
  type LoginDayClaim,
  type LoginDaysData,
  loginDayState,
} from '../../../src/activity/task/signIn/loginDays';
import { type MonthConfig, type MonthData, monthSignState } from '../../../src/activity/task/signIn/monthSignIn';
import { sampleLoginDays, sampleMonths, sampleSignIn } from '../../../src/activity/task/signIn/sampleSignIns';
import { type SignIn, type SignInConfig, type SignInData, signInState } from '../../../src/activity/task/signIn/signIn';
import { EATYE } from '../../../src/data/EATYE';
import { GoodsState } from '../../../src/data/GoodsState';
import { date } from '../../clock';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { offer } from './activity';
import { daysHere } from './daysHere';
import { thisRound } from './Taken';

const signInData = (player: Player): SignInData => ({
  count: daysHere(player),
  received: [...thisRound(player).in(EATYE.Act8).keys()],
});

offer<SignInConfig, SignInData, SignIn>(EATYE.Act8, {
  config: sampleSignIn,
  dataOf: signInData,
  act(player, { ids }) {
    const [days] = sampleSignIn;
    const data = signInData(player);
    const due = [...new Set(ids)].filter(day => days[day - 1] && signInState(day, data) === GoodsState.CANGET);
    if (!due.length) return undefined;
    for (const day of due) thisRound(player).add(EATYE.Act8, day);
    return {
      reward: give(
        player,
        due.flatMap(day => days[day - 1]!),
      ),
    };
  },
});

/** Who comes new has missed the last two days. */
class MonthSigns {
  month = date().month;
  made = Math.max(0, date().day - 3);
}

class SignsToday {
  made = 0;
}

function signsOf(player: Player): MonthSigns {
  const signs = player.get(MonthSigns);
  const { month } = date();
  if (signs.month !== month) Object.assign(signs, { month, made: 0 });
  return signs;
}

const monthData = (player: Player): MonthData => ({
  count: player.today(SignsToday).made,
  signedDays: signsOf(player).made,
});

offer<MonthConfig, MonthData>(EATYE.Act333, {
  config: sampleMonths,
  dataOf: monthData,
  act(player) {
    const [months, price] = sampleMonths;
    const signs = signsOf(player);
    const { month, day } = date();
    const status = monthSignState(signs.made + 1, day, monthData(player));
    const cost = status === GoodsState.CANBUY ? charge(player, price) : undefined;
    if (status !== GoodsState.CANGET && !cost) return undefined;
    const [, rows] = months.find(([number]) => number === month)!;
    player.today(SignsToday).made++;
    return { reward: give(player, rows[signs.made++]![2]), cost };
  },
});

const loginData = (player: Player): LoginDaysData => ({
  curDay: daysHere(player),
  received: [...thisRound(player).in(EATYE.Act350).keys()],
});

offer<readonly LoginDay[], LoginDaysData, LoginDayClaim>(EATYE.Act350, {
  config: sampleLoginDays,
  dataOf: loginData,
  act(player, { code }) {
    const row = sampleLoginDays.find(([id]) => id === code);
    if (!row || loginDayState(row, loginData(player)) !== GoodsState.CANGET) return undefined;
    thisRound(player).add(EATYE.Act350, code);
    return { reward: give(player, row[2]) };
  },
});

offer(EATYE.Act34, { config: [], dataOf: () => ({}) });
