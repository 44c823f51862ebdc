import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { UIMgr } from '../../../ui/view/UIMgr';

/** The line-up is made, and the battles begin. */
export function goIntoBattle(lineup: { close(): void }): void {
  if (!UIMgr.Ins.isOpen('CanyonWaveView')) UIMgr.Ins.open('CanyonWaveView', ViewLayerType.Window);
  lineup.close();
}
