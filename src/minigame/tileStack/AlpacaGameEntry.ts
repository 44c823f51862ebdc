import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { MiniGameKind } from '../../data/MiniGameKind';
import { UIMgr } from '../../ui/view/UIMgr';
import { MiniGameDecorator, type MiniGameEntry } from '../hall/MiniGameEntryRegistry';

@MiniGameDecorator(MiniGameKind.Alpaca)
export class AlpacaGameEntry implements MiniGameEntry {
  openGame(level: number): void {
    UIMgr.Ins.open('AlpacaGameView', ViewLayerType.Window, level);
  }
}
