import { FeatureId } from '../../data/FeatureId';
import { MiniGameKind } from '../../data/MiniGameKind';

/** What the hall shows of a game. */
export interface MiniGameHallRow {
  kind: MiniGameKind;
  title: string;
  /** In the folder `minigame`. */
  picture: string;
  /** The function that must be open. */
  moduleId: FeatureId;
}

/** From left to right. */
export const MiniGameHallTable: readonly MiniGameHallRow[] = [
  { kind: MiniGameKind.ReservedA, title: '小游戏1', picture: 'game_card', moduleId: FeatureId.Feature8052 },
  { kind: MiniGameKind.Alpaca, title: '小游戏2', picture: 'game_card_tiles', moduleId: FeatureId.Alpaca },
  { kind: MiniGameKind.ReservedB, title: '小游戏3', picture: 'game_card', moduleId: FeatureId.Feature8053 },
  { kind: MiniGameKind.Line, title: '小游戏4', picture: 'game_card_line', moduleId: FeatureId.LineGame },
];

export const hallRowOf = (kind: MiniGameKind): MiniGameHallRow => MiniGameHallTable.find(row => row.kind === kind)!;
