import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { toast } from '../../../core/open/toast';
import { UIMgr } from '../../../ui/view/UIMgr';
import { CanyonModule } from '../CanyonModule';

/** Those that the team has in this run. */
export function showTalents(): void {
  if (CanyonModule.Ins.buffList.length) UIMgr.Ins.open('CanyonBuffListPopup', ViewLayerType.Window);
  else toast.show('尚未获得天赋');
}
