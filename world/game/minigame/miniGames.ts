import type { MiniGameKind } from '../../../src/data/MiniGameKind';
import { levelsOf, MiniGameLevelTable } from '../../../src/minigame/hall/MiniGameLevelTable';
import { MiniGameRecordMsg } from '../../../src/minigame/hall/MiniGameRecordMsg';
import { filled } from '../../tables/filled';
import { briefOf } from '../briefs';
import { neighbours } from '../neighbours';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { give } from '../things';

const REFUSED = { err: 1 };
/** The neighbours who have passed a level. */
const RIVALS = neighbours.slice(0, 10);

/** The levels that a player has passed: by kind and level the best time, in seconds. */
export class MiniGames {
  private readonly times = new Map<MiniGameKind, Map<number, number>>();

  of(kind: MiniGameKind): Map<number, number> {
    const times = this.times.get(kind) ?? new Map<number, number>();
    this.times.set(kind, times);
    return times;
  }

  get records() {
    return [...this.times].map(([kind, times]) => ({
      kind,
      levelRecords: [...times].map(([levelNo, useTime]) => ({ kind, levelNo, useTime })),
    }));
  }
}

/** Higher levels take longer, and everybody has a pace of their own. */
const timeOf = (roleId: number, level: number) => 8 + level * (10 + (roleId % 7)) + ((roleId * level) % 11);

function rankingOf(player: Player, kind: MiniGameKind, level: number) {
  const own = player.get(MiniGames).of(kind).get(level);
  const times = RIVALS.map(roleId => ({ roleId, useTime: timeOf(roleId, level) }));
  if (own !== undefined) times.push({ roleId: player.roleId, useTime: own });
  return times
    .sort((a, b) => a.useTime - b.useTime)
    .map(({ roleId, useTime }, i) => {
      const { name: roleName, avatar, frame } = briefOf(roleId);
      return { rankNo: i + 1, info: { roleId, roleName, avatar, frame }, useTime };
    });
}

export const miniGames = answers(MiniGameRecordMsg, {
  getRecords: (_request, player) => ({ records: player.get(MiniGames).records }),
  report({ kind, levelNo, useTime }, player) {
    filled(MiniGameLevelTable);
    const row = levelsOf(kind).find(({ level }) => level === levelNo);
    if (!row) return REFUSED;
    const times = player.get(MiniGames).of(kind);
    const before = times.get(levelNo);
    times.set(levelNo, Math.min(useTime, before ?? useTime));
    return before === undefined ? { reward: give(player, row.rewards ?? []) } : {};
  },
  getRank: ({ kind, level }, player) => ({ rankEntries: rankingOf(player, kind, level) }),
});
