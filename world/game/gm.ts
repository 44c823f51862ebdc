import type { Thing } from '../../src/bag/item/ItemTable';
import { readJson } from '../../src/core/base/readJson';
import { BattleType } from '../../src/data/BattleType';
import { GmMsg } from '../../src/gm/GmMsg';
import { now, setClock } from '../clock';
import { Adventure } from './adventure';
import { battleOf, monsters, showBattle, teamOf } from './battles';
import { Guides } from './guide';
import { playerOf } from './neighbours';
import { answers, UNKNOWN } from './server/answers';
import type { Player } from './server/Player';
import { give } from './things';

type Fields = Readonly<Record<string, unknown>>;
type Result = { reward?: ReturnType<typeof give>; resultJson?: string } | typeof UNKNOWN;

const gain = (player: Player, things: readonly Thing[]) => ({ reward: give(player, things) });
const readThings = (json: unknown) => readJson<Thing[]>(String(json), 'Things for a tester') ?? [];

/** What testers can have done, by its word. Here everybody is one. */
const commands: Readonly<Record<string, (player: Player, fields: Fields) => Result>> = {
  /** The numbers by which a command travels. */
  resolve(_player, { cmd }) {
    const command = (GmMsg.commands as Record<string, { out?: { cmd: number } }>)[String(cmd)];
    return command?.out ? { resultJson: JSON.stringify({ id1: GmMsg.id, id2: command.out.cmd }) } : UNKNOWN;
  },
  AddRewards: (player, { rewards }) => gain(player, readThings(rewards)),
  addItem: (player, { code, num }) => gain(player, [[3, Number(code), Number(num)]]),
  addExp: (player, { code, num }) => gain(player, [[2, Number(code), Number(num)]]),
  /** The next wave is one of that stage. */
  changeHangUpSectionId(player, { sectionId, round }) {
    const adventure = player.get(Adventure);
    adventure.goTo(Math.max(1, Number(sectionId)));
    adventure.wave = Math.max(1, Number(round) || 1);
    return {};
  },
  serverCrossDay() {
    setClock('1d');
    return { resultJson: String(now()) };
  },
  UnsetGuideInfo(player, { guide }) {
    player.get(Guides).finished.delete(Number(guide));
    return {};
  },
};

export const gm = answers(GmMsg, {
  addItem: ({ code, num }, player) => gain(player, [[3, Number(code), num]]),
  addExp: ({ code, num }, player) => gain(player, [[2, code, num]]),
  AddRewards: ({ rewards }, player) => gain(player, readThings(rewards)),
  command({ cmd, extra }, player) {
    const fields = readJson<Fields>(extra || '{}', 'A tester’s command') ?? {};
    return (Object.hasOwn(commands, cmd) && commands[cmd]?.(player, fields)) || UNKNOWN;
  },
  testBattle({ attacks = [], defends = [] }, player) {
    const team = (units: readonly { code: number }[]) => monsters(units.map(({ code }) => code));
    const attackers = attacks.length ? team(attacks) : teamOf(playerOf(player.roleId));
    showBattle(player, battleOf(BattleType.Gm, attackers, team(defends)));
    return {};
  },
});
