import { sampleSignIn } from '../../../src/activity/task/signIn/sampleSignIns';
import { type SignIn, type SignInConfig, type SignInData, signInState } from '../../../src/activity/task/signIn/signIn';
import { EATYE } from '../../../src/data/EATYE';
import { GoodsState } from '../../../src/data/GoodsState';
import { offer } from '../activity';
import { Visits } from '../days';
import type { Player } from '../server/Player';
import { give } from '../things';
import { Taken } from './Taken';

const signInData = (player: Player): SignInData => ({
  count: player.get(Visits).days,
  received: [...player.get(Taken).in(EATYE.Act8).keys()],
});

offer<SignInConfig, SignInData, SignIn>(EATYE.Act8, {
  config: sampleSignIn,
  dataOf: signInData,
  act(player, { ids }) {
    const [days] = sampleSignIn;
    const data = signInData(player);
    const due = [...new Set(ids)].filter(day => days[day - 1] && signInState(day, data) === GoodsState.CANGET);
    if (!due.length) return undefined;
    for (const day of due) player.get(Taken).in(EATYE.Act8).set(day, 1);
    return {
      reward: give(
        player,
        due.flatMap(day => days[day - 1]!),
      ),
    };
  },
});
