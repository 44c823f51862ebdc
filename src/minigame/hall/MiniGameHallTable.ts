import { FeatureId } from '../../data/FeatureId';
import { MiniGameKind } from '../../data/MiniGameKind';

/** What the hall shows of a game. */
export interface MiniGameHallRow {
  kind: MiniGameKind;
  title: string;
  /** Of its card in the hall, and above its levels. */
  picture: string;
  /** The function that must be open. */
  moduleId: FeatureId;
}

/** From left to right. */
export const MiniGameHallTable: readonly MiniGameHallRow[] = [
  { kind: MiniGameKind.ReservedA, title: '小游戏1', picture: 'mini_night', moduleId: FeatureId.Feature8052 },
  { kind: MiniGameKind.Alpaca, title: '小游戏2', picture: 'mini_tiles', moduleId: FeatureId.Alpaca },
  { kind: MiniGameKind.ReservedB, title: '小游戏3', picture: 'mini_snow', moduleId: FeatureId.Feature8053 },
  { kind: MiniGameKind.Line, title: '小游戏4', picture: 'mini_line', moduleId: FeatureId.LineGame },
];

export const hallRowOf = (kind: MiniGameKind): MiniGameHallRow => MiniGameHallTable.find(row => row.kind === kind)!;
