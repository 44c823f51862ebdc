import { BattleCamp, UnitKind } from '../../data/BattleEnum';
import { BattleType } from '../../data/BattleType';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { NewBattle } from '../BattleMsg';
import { countDeeds } from '../countDeeds';
import { fighter, kits } from '../sampleFighters';
import { fight } from '../world/fight';

const heroes = [
  { code: 41000010, kit: 'tank' },
  { code: 41000001, kit: 'warrior' },
  { code: 41000206, kit: 'healer' },
  { code: 41000301, kit: 'fireMage' },
  { code: 41000109, kit: 'archer' },
];
const monsters = [
  { code: 41000903, kit: 'stomper' },
  { code: 41000902, kit: 'bloodDrinker' },
  { code: 41000901, kit: 'poisoner' },
  { code: 41000906, kit: 'boss' },
  { code: 41000904, kit: 'howler' },
];

interface Wish {
  uuid?: string;
  battleType?: BattleType;
  /** The same gives the same battle. */
  seed?: string;
}

/** A battle as the server sends it: five heroes against five monsters, all of their rounds, and no reward. */
export function sampleBattle({
  uuid = 'sample',
  battleType = BattleType.MainStage,
  seed = uuid,
}: Wish = {}): NewBattle {
  const team = (camp: BattleCamp, members: typeof heroes) =>
    members.map(({ code, kit }, i) => fighter(camp * 1000 + i + 1, { code, skills: kits[kit]! }));
  const sides = [
    { camp: BattleCamp.Attacker, units: team(BattleCamp.Attacker, heroes) },
    { camp: BattleCamp.Defender, units: team(BattleCamp.Defender, monsters) },
  ];
  const battle = fight(
    sides.flatMap(side => side.units),
    seed,
  );
  const { battleResult, rounds } = battle;
  return ProtoCodec.create(NewBattle, {
    battleType,
    battleResult,
    battleData: { uuid, rounds, totalRounds: rounds.length },
    teams: sides.map(({ camp, units: members }) => ({
      camp,
      units: members.map(({ skills, ...unit }) => ({
        ...unit,
        kind: unit.code === 41000906 ? UnitKind.Boss : camp === BattleCamp.Attacker ? UnitKind.Hero : UnitKind.Creep,
        level: 20,
        skills: [...skills],
      })),
    })),
    entityResults: countDeeds(battle),
  });
}
