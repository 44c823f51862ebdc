import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { MiniGameKind } from '../../data/MiniGameKind';
import { UIMgr } from '../../ui/view/UIMgr';
import { MiniGameDecorator, type MiniGameEntry } from '../hall/MiniGameEntryRegistry';

@MiniGameDecorator(MiniGameKind.Line)
export class LineGameEntry implements MiniGameEntry {
  openGame(level: number): void {
    UIMgr.Ins.open('LineGameView', ViewLayerType.Window, level);
  }
}
