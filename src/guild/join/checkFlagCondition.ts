import { FlagCondKind } from '../GuildEnum';
import { GuildModule } from '../GuildModule';
import type { GuildFlagBgRow, GuildFlagIconRow } from '../guildTables';

interface FlagCondition {
  /** The player's guild has it, or every guild does. */
  unlocked: boolean;
  /** How a guild comes by it. */
  tip: string;
  /** When it is taken away, in server seconds: 0 is never. */
  dt: number;
}

/** Whether a banner may have that piece. */
export function checkFlagCondition({ id, condition }: GuildFlagBgRow | GuildFlagIconRow): FlagCondition {
  const [kind, value] = condition ?? [];
  if (!kind) return { unlocked: true, tip: '无', dt: 0 };
  if (kind !== FlagCondKind.Rank) return { unlocked: false, tip: '', dt: 0 };
  const grant = GuildModule.Ins.guildInfo?.flagGrants?.find(piece => piece.id === id);
  return { unlocked: grant !== undefined, tip: `门派排行第${value}名`, dt: grant?.dt ?? 0 };
}
