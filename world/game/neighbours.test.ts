import { expect, test } from 'vitest';
import { RankType } from '../../src/data/RankType';
import { GuildProxy } from '../../src/guild/GuildProxy';
import { sampleFriend } from '../../src/social/friend/sampleFriend';
import { enterGame } from '../../src/testing';
import { veteran } from '../states/veteran';
import { briefOf, detailOf, infoOf } from './briefs';
import { Guilds } from './guild/Guilds';
import { neighbours, playerOf } from './neighbours';
import { placeOf } from './rankings';

test('a dozen neighbours, each stronger than the one before, with a team that wears something and has the power that is told', () => {
  const briefs = neighbours.map(briefOf);
  for (const field of ['level', 'power', 'stage'] as const) {
    const values = briefs.map(brief => brief[field]);
    expect(values).toEqual([...new Set(values)].sort((a, b) => a - b));
  }
  expect(new Set(briefs.map(({ name }) => name)).size).toBe(12);
  expect(neighbours.map(id => infoOf(id).heroes.map(({ pos }) => pos))).toEqual(Array(12).fill([1, 2, 3, 4, 5]));
  for (const { roleId, power } of briefs) {
    expect(infoOf(roleId).heroes.reduce((sum, { fightCap }) => sum + fightCap, 0)).toBe(power);
  }
  const { heroes, equipList, allRunes } = detailOf(neighbours[0]!);
  expect([heroes.length, equipList.length, allRunes.length]).toEqual([5, 20, 15]);
  expect(detailOf(neighbours[5]!).fishing.map(({ fishList }) => fishList.length)).toEqual([1, 1, 1, 1, 1]);
  expect(briefs.filter(({ offlineDt }) => !offlineDt)).toHaveLength(3);
  expect(briefOf(sampleFriend.roleId)).toMatchObject(sampleFriend);
});

test('guilds name the power that their members have together', () => {
  for (const { look, members } of new Guilds().all) {
    const power = [...members.keys()].reduce((sum, id) => sum + briefOf(id).power, 0);
    expect(Math.abs(Number(look.power) / power - 1)).toBeLessThan(0.01);
  }
});

test('whoever is asked for is always the same', () => {
  expect(playerOf(123_456n)).toBe(playerOf(123_456));
});

test('whom a player has only looked at takes no place in the rankings', () => {
  const player = enterGame(veteran);
  const places = () =>
    [RankType.DuelRank, RankType.CrossDuelRank, RankType.PowerRank].map(type => placeOf(type, player));
  const before = places();
  for (const guildId of [6, 7, 8]) GuildProxy.Ins.requestGuildDetail({ guildId });
  expect(places()).toEqual(before);
});
