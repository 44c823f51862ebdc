import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import type { Node } from '../../engine/Node';
import { reportError } from '../../engine/report';
import { GuideModule } from '../../guide/GuideModule';
import { type AreaName, MainBtnArea } from './MainBtnArea';
import { MainBtnGrid } from './MainBtnGrid';
import { type MainBtnEntry, MainBtnRegistry } from './MainBtnRegistry';
import { MainIconButton } from './MainIconButton';

type Areas = { readonly [name in AreaName]?: Node };

/** Puts the buttons of the main screen into its areas. Those that show already stay and are only drawn anew. */
export class MainBtnLayout {
  private readonly buttons = new Map<number, MainIconButton>();
  private readonly grid: MainBtnGrid;

  constructor(
    private readonly areas: Areas,
    /** What goes with the area's last button. */
    private readonly plates: Areas,
    expandBtn: Node,
  ) {
    this.grid = new MainBtnGrid(areas.GRID!, expandBtn);
  }

  /** By `BTN_ID`. Nothing while the button doesn't show. */
  getNode(id: number): Node | undefined {
    return this.buttons.get(id)?.root;
  }

  /** With `unfold` the grid shows all of its buttons, whatever the player has chosen. */
  layoutAll(unfold = false): void {
    for (const area of Object.keys(MainBtnArea) as AreaName[]) {
      if (area === 'GRID') this.layoutGrid(unfold);
      else this.layoutArea(area);
    }
    GuideModule.Ins.checkGuide(); // it may point to one of them
  }

  layoutArea(area: AreaName): void {
    const node = this.areas[area];
    if (!node) return;
    const shown = MainBtnArea[area].flatMap(id => this.draw(id) ?? []);
    shown.forEach(({ root }, i) => {
      node.insertChild(root, i);
    });
    const plate = this.plates[area];
    if (plate) plate.active = shown.length > 0;
  }

  layoutGrid(unfold = false): void {
    const shown = MainBtnArea.GRID.flatMap(id => {
      MainBtnGrid.dress(id);
      const button = this.draw(id);
      return button ? { id, button } : [];
    });
    this.grid.layout(shown, unfold);
  }

  clear(): void {
    for (const button of this.buttons.values()) button.destroy();
    this.buttons.clear();
  }

  private draw(id: number): MainIconButton | undefined {
    const entry = MainBtnRegistry.btnConfigs[id];
    let button = this.buttons.get(id);
    if (!entry || !isShown(id, entry)) {
      button?.destroy();
      this.buttons.delete(id);
      return undefined;
    }
    if (!button) this.buttons.set(id, (button = new MainIconButton()));
    button.data = entry;
    return button;
  }
}

/** Activities read what the server configures: a button that fails over it must not take the others along. */
function isShown(id: number, { isOpenFunc, alwaysShow, unlockModule }: MainBtnEntry): boolean {
  try {
    const isUnlocked = alwaysShow || !unlockModule || FunctionOpenMgr.Ins.checkOpen(unlockModule, false).allow;
    return isOpenFunc() && isUnlocked;
  } catch (error) {
    reportError(error, `main button ${id}`);
    return false;
  }
}
