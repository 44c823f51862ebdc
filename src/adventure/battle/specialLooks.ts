import type { BattleStartArgs } from '../../battle/BattleStartArgs';
import { AppearKind } from '../../battle/BattleViewEnum';
import { HangupRes } from '../HangupRes';
import { WaveKind } from '../WaveKind';

const look = (name: string, icon: string): Partial<BattleStartArgs> => ({
  titleInfo: { name, icon: HangupRes.getPath(icon) },
  appearKind: AppearKind.Normal,
  args: { delay: 0.5 },
});

/** How the waves that are about something special begin and end. */
export const specialLooks = {
  [WaveKind.Boss]: look('BOSS', 'boss'),
  [WaveKind.CrystalTower]: look('水晶塔', 'crystal_tower'),
  [WaveKind.Crystal]: look('水晶', 'crystal'),
};
