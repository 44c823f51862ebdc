/*
 * Puts a made-up line-up into LineupModule and gives the ids for opening a view on it. The gear
 * samples run first, because the team is then built from what the modules hold, such as worn
 * runes.
 */
import { RuneModule } from '../../../equip/rune/RuneModule';
import { sampleRunes } from '../../../equip/rune/sampleRunes';
import { sampleEquips } from '../../../equip/sampleEquips';
import { sampleJars } from '../../../fishing/gear/sampleJars';
import { HeroModule } from '../../../hero/HeroModule';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { sampleMagic } from '../../../treasure/magic/sampleMagic';
import { sampleToys } from '../../../treasure/sampleToys';
import { LineupModule } from './LineupModule';
import { LineupTeamInfo } from './LineupMsg';

/** Who stands there, and whose levels they have. */
const places = [
  ['409', '409'],
  ['401', '304'],
  ['206', '401'],
] as const;

/** For previews: a line-up in which heroes lend each other their levels. Gives one who wears things of all kinds. */
export function sampleLineup(teamId = 1): { teamId: number; mainUuid: string } {
  sampleEquips();
  sampleRunes();
  sampleMagic();
  sampleToys();
  sampleJars();
  const heroes = places.map(([uuid, linkUuid], i) => {
    const { level, sectionLevel } = HeroModule.Ins.getHero(linkUuid)!;
    // The later fields win over the spread: the second hero is 401 but has the level and section
    // level of 304, under the uuid 'copy401' and in place 2.
    return { ...HeroModule.Ins.getHero(uuid)!, uuid: `copy${uuid}`, linkUuid, level, sectionLevel, pos: i + 1 };
  });
  const heroUuid = 'copy206';
  // 206 stands with the levels of 401, so it also gets copies of the runes of 401, each with the
  // original's uuid as `sourceUuid`.
  const runes = RuneModule.Ins.getWornRunes('401').slots;
  const team = {
    teamId,
    power: 1_234_567,
    heroes,
    toys: [{ uuid: 'toy', code: 90000304, heroUuid, sourceUuid: 'forged' }],
    magicals: [{ uuid: 'magic', code: 110000203, heroUuid, sourceUuid: 'begun' }],
    runes: [...runes.values()].flatMap(rune =>
      rune ? { ...rune, uuid: `copy${rune.pos}`, heroUuid, sourceUuid: rune.uuid } : [],
    ),
  };
  LineupModule.Ins.setTeams([ProtoCodec.create(LineupTeamInfo, team)]);
  // The player's own hero is named here, not its copy 'copy206' in the line-up.
  return { teamId, mainUuid: '206' };
}
