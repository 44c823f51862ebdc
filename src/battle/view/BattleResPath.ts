import { ResPath } from '../../core/res/ResPath';

/** Where the battles' own assets lie. */
export const BattleResPath = {
  /** Pictures of the battle's screen: its frame, and the words and digits that rise over the units. */
  ui: (name: string) => ResPath.battlePath(`ui/${name}`),
  ui3: (name: string) => ResPath.battlePath(`ui3/${name}`),
  spine: (name: string) => ResPath.battlePath(`spine/${name}`),
  /** An effect, as the timelines name it. */
  fullPath: (name: string) => ResPath.battlePath(`effect/${name}`),
  /** How all skills are shown; the game loads it at the login. */
  timelines: () => ResPath.dataPath('data'),
};
