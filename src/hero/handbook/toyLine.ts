import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { ToyModule } from '../../treasure/ToyModule';
import { ToyProxy } from '../../treasure/ToyProxy';
import { ToyTable } from '../../treasure/toyTables';
import { UIMgr } from '../../ui/view/UIMgr';
import { type HandbookLine, HandbookState } from './HandbookLine';

const { canActive, canUpgrade, actived, locked } = HandbookState;

/** Each star of a treasure is activated by itself. */
export const toyLine: HandbookLine = {
  faceOf(entryCode) {
    const { handbook } = ToyModule.Ins;
    const first = ToyTable.get(entryCode);
    if (!first) return undefined;
    const next = handbook.nextOf(first.subType);
    const top = handbook.topOf(first.subType);
    const { code, name, icon, quality, stars, bookScore: points } = next ?? top ?? first;
    let state = handbook.hasSubType(first.subType) ? actived : locked;
    if (next) state = top ? canUpgrade : canActive;
    const isRising = state === canUpgrade;
    return { code, state, name, icon, quality, points, stars: { stars: stars - Number(isRising), blinks: isRising } };
  },
  activate: ({ code }, onDone) => ToyProxy.Ins.activateHandbook(code, onDone),
  /** With all the stars that it can have. */
  preview({ code }) {
    const { subType } = ToyTable.get(code)!;
    const rows = ToyTable.store.getValues().toArray();
    const [best] = rows.filter(row => row.subType === subType).sort((a, b) => b.stars - a.stars);
    const args = { toyCode: best!.code, isHandBook: true, viewOnly: true };
    UIMgr.Ins.open('ToyDetailPopup', ViewLayerType.Window, args);
  },
};
