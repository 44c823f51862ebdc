import { expect, test } from 'vitest';
import { AttrId } from '../../../src/data/AttrId';
import { HeroClass } from '../../../src/data/HeroClass';
import { GuildSkillProxy } from '../../../src/guild/skills/GuildSkillProxy';
import { HeroModule } from '../../../src/hero/HeroModule';
import { SkinProxy } from '../../../src/player/summoner/SkinProxy';
import { SummonerProxy } from '../../../src/player/summoner/SummonerProxy';
import { SummonerSkillKey } from '../../../src/player/summoner/SummonerSkillKey';
import { TitleProxy } from '../../../src/player/title/TitleProxy';
import { enterGame } from '../../../src/testing';
import { newcomer } from '../../states/newcomer';
import type { State } from '../../states/states';
import { veteran } from '../../states/veteran';
import { PlayerRole } from '../player/role';
import type { Player } from '../server/Player';
import { Heroes } from './heroes';

/** As the client knows them. */
const attacks = () =>
  HeroModule.Ins.heroes.map(({ uuid, heroClass, attrs }) => [uuid, heroClass, attrs!.getByKey(AttrId.Atk)!] as const);

const { Warrior } = HeroClass;

test.each<[what: string, state: State, act: (player: Player) => void, classId?: HeroClass]>([
  ['another level of the summoner', veteran, () => SummonerProxy.Ins.levelUp({ num: 1 })],
  [
    'a step of its fate',
    newcomer,
    () => [1, 2].map(i => SummonerProxy.Ins.unlockSkillStep([{ source: SummonerSkillKey.Unlock }, i])),
  ],
  ['a skin of the summoner', newcomer, () => SkinProxy.Ins.activateSkin({ id: 1004 })],
  ['a title', newcomer, () => TitleProxy.Ins.activateTitle({ id: 170000001 })],
  [
    'a higher VIP level',
    newcomer,
    player => {
      player.get(PlayerRole).vip.vipLevel++;
      player.get(Heroes).onAllGrown();
    },
  ],
  [
    'what warriors learn',
    veteran,
    () => GuildSkillProxy.Ins.upgradeSkill({ classId: Warrior, kind: 1, num: 1 }),
    Warrior,
  ],
])('%s makes heroes stronger', (_, state, act, classId) => {
  const player = enterGame(state);
  const before = attacks();
  act(player);
  const grown = attacks().filter(([, , attack], i) => attack > before[i]![2]);
  const meant = before.filter(([, heroClass]) => !classId || heroClass === classId);
  expect(meant.length).toBeGreaterThan(0);
  expect(grown.map(([uuid]) => uuid)).toEqual(meant.map(([uuid]) => uuid));
});
