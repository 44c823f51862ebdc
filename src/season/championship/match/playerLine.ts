import type { PlayerBrief } from '../../../net/records/PlayerBrief';

/** Name and level; on the right the level comes first. */
export function playerLine({ name = '', level = 0 }: Partial<PlayerBrief> = {}, isRight = false): string {
  const parts = [name, `Lv.${level}`];
  return (isRight ? parts.reverse() : parts).join('   ');
}
