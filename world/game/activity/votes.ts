import {
  DumplingSide,
  type DumplingVote,
  type DumplingVoteConfig,
  type DumplingVoteData,
} from '../../../src/activity/festival/vote/dumplingVote';
import type { Vote, VoteConfig, VoteData } from '../../../src/activity/festival/vote/heroVote';
import { sampleDumplings } from '../../../src/activity/festival/vote/sampleDumplings';
import { sampleVote } from '../../../src/activity/festival/vote/sampleVote';
import { EATYE } from '../../../src/data/EATYE';
import { EntityType } from '../../../src/data/EntityType';
import { now } from '../../clock';
import type { Player } from '../server/Player';
import { everybody } from '../server/Player';
import { charge, give, summed } from '../things';
import { offer, period } from './activity';
import { thisRound } from './Taken';

/** Others vote all the time: so many of them have done it by now. */
const crowd = (perHour: number) => Math.floor(((now() - period().startDt) / 3600) * perHour);

const pickOf = (player: Player) => thisRound(player).times(EATYE.Act35, 0);

offer<VoteConfig, VoteData, Vote>(EATYE.Act35, {
  config: sampleVote,
  dataOf(player) {
    const picks = [...everybody()].map(pickOf);
    const votes = sampleVote[0].map(([id]) => {
      return [id, crowd(2 + ((id * 7) % 11)) + picks.filter(pick => pick === id).length];
    });
    return { vote: pickOf(player), voteCounts: Object.fromEntries(votes) };
  },
  act(player, { id }) {
    const isOver = now() >= period().startDt + sampleVote[2];
    if (isOver || !sampleVote[0].some(([candidate]) => candidate === id)) return undefined;
    const isFirst = !pickOf(player);
    thisRound(player).in(EATYE.Act35).set(0, id);
    return { reward: give(player, isFirst ? [[1, 1, 50]] : []) };
  },
});

offer<DumplingVoteConfig, DumplingVoteData, DumplingVote>(EATYE.Act378, {
  config: sampleDumplings,
  dataOf() {
    const votesFor = (side: DumplingSide) =>
      [...everybody()].reduce((sum, player) => sum + thisRound(player).times(EATYE.Act378, side), 0);
    return {
      sideAVotes: crowd(130) + votesFor(DumplingSide.Salty),
      sideBVotes: crowd(100) + votesFor(DumplingSide.Sweet),
    };
  },
  act(player, { id, num }) {
    const { voteItem, sideARewards, sideBRewards } = sampleDumplings.t_const;
    const cost = charge(player, [[EntityType.Item, voteItem, 1]], num);
    if (!cost) return undefined;
    const rewards = id === DumplingSide.Salty ? sideARewards : sideBRewards;
    const voted = thisRound(player).times(EATYE.Act378, id);
    thisRound(player).add(EATYE.Act378, id, num);
    const won = Array.from({ length: num }, (_, i) => rewards[(voted + i) % rewards.length]!);
    return { cost, reward: give(player, summed(won)) };
  },
});
