import { MiniGameKind } from '../../data/MiniGameKind';
import { MiniGameModule } from './MiniGameModule';

/** The player has passed two figures. */
export function sampleRecords(): void {
  const kind = MiniGameKind.Line;
  const levelRecords = [1, 2].map(levelNo => ({ kind, levelNo, useTime: 7 * levelNo }));
  MiniGameModule.Ins.setRecords([{ kind, levelRecords }]);
}
