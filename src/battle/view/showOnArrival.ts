import { ViewLayerType } from '../../core/enums/ViewLayerType';
import type { BattleType } from '../../data/BattleType';
import { UIMgr } from '../../ui/view/UIMgr';
import { BattleModule } from './BattleModule';
import { BattleSceneMgr } from './BattleSceneMgr';

/**
 * From now on battles of that type are shown as soon as they come, above whatever asked for them, until the function is
 * called that this one gives. `view` is a `BattleView` of their own.
 */
export function showOnArrival(battleType: BattleType, name: string, view: string): () => void {
  const close = () => UIMgr.Ins.close(view, true);
  const show = () => BattleSceneMgr.Ins.open(battleType);
  BattleModule.Ins.setBattleConfig(battleType, {
    name,
    isModal: true,
    onOpen: () => UIMgr.Ins.open(view, ViewLayerType.Window, { battleType }),
    onClose: close,
  });
  BattleSceneMgr.Ins.on(battleType, show, show);
  return () => {
    BattleSceneMgr.Ins.off(battleType, show, show);
    close();
  };
}
