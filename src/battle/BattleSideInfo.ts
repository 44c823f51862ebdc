import type { BattleCamp } from '../data/BattleEnum';
import { Side } from '../ui/clips/Side';

/** One side as the top of the screen shows it. */
export class BattleSideInfo {
  roleId: number | bigint = 0;
  name = '';
  /** The path of a picture. */
  avatar = '';
  camp: BattleCamp | 0 = 0;
  posType = Side.None;
  level = 0;
  power = 0;
  /** Of all units together. */
  sumHp = 0;
  maxHp = 0;
  anger = 0;
  angerMax = 0;

  copyBase({ roleId, name, avatar, level }: Readonly<BattleSideInfo>): void {
    Object.assign(this, { roleId, name, avatar, level });
  }
}
