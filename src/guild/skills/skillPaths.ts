import { Color } from '../../engine/Color';
import type { Graphics } from '../../engine/components/Graphics';
import { GuildModule } from '../GuildModule';
import type { GuildSkillItem } from './GuildSkillItem';

const OPEN = Color.fromHex('#ffd98a');
const CLOSED = Color.fromHex('#6b5442');

/** Lines from each skill on the board to those that need it; they shine when it is far enough. */
export function drawSkillPaths(paths: Graphics, places: readonly GuildSkillItem[]): void {
  paths.clear();
  for (const { node: to, data } of places) {
    if (!data) continue;
    const { classId, kind: own } = data.row;
    const { condition = [], anyCondition = [] } = GuildModule.Ins.skills.rowOf(classId, own, 1)!;
    for (const [kind, level] of [...condition, ...anyCondition]) {
      const from = places[kind - 1];
      if (!from?.data) continue;
      paths.strokeColor = GuildModule.Ins.skills.getSkillLevel(classId, kind) >= level ? OPEN : CLOSED;
      paths.moveTo(from.node.x, from.node.y);
      paths.lineTo(to.x, to.y);
      paths.stroke();
    }
  }
}
