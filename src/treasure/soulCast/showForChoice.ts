import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { EntityType } from '../../data/EntityType';
import { UIMgr } from '../../ui/view/UIMgr';
import { MagicDetailPopup } from '../magic/MagicDetailPopup';
import type { CastThing } from './castThing';

/** Everything about the thing, with a button that chooses it. */
export function showForChoice(thing: CastThing, onChoose: () => void): void {
  if (thing.kind === EntityType.Toy) {
    const args = { toyInfo: thing.record, isShowSelfBtn: true, cb: onChoose };
    UIMgr.Ins.open('ToyDetailPopup', ViewLayerType.Window, args);
  } else {
    const args = { magicUuid: thing.record.uuid, justShowSelectBtn: true, selectCb: onChoose };
    UIMgr.Ins.open(MagicDetailPopup, ViewLayerType.Window, args);
  }
}
