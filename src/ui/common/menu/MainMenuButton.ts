import type { FeatureId } from '../../../data/FeatureId';
import type { RedDotKey } from '../../../data/RedDotKey';
import { DispatcherComponent } from '../../view/DispatcherComponent';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';
import { RedDotMgr } from '../reddot/RedDotMgr';

export enum MenuButtonEvent {
  /** Perhaps with the wish to enter the screen anew. */
  Click = 0,
}

const SIZE = { width: 134, height: 105 };
const SELECTED_SIZE = { width: 163, height: 120 };

/** Leads to one of the main screens. The button of the present one is larger, and a tap on it does nothing. */
export class MainMenuButton extends DispatcherComponent {
  protected readonly redSprite = this.c('red', GameSprite);
  protected readonly redLabel = this.c('redNum', GameLabel);
  private readonly icon = this.g('icon');
  private readonly selectedNode = this.g('selected');
  private readonly normalNode = this.g('normal');
  private _selected = false;

  constructor(
    readonly module: FeatureId,
    private readonly dotKey?: RedDotKey,
  ) {
    super();
  }

  get selected(): boolean {
    return this._selected;
  }

  set selected(selected: boolean) {
    if (this._selected === selected) return;
    this._selected = selected;
    this.redraw();
  }

  open(isSelected: boolean): void {
    this._selected = isSelected;
    this.redraw();
    this.showRoot();
  }

  protected override onShow(): void {
    this.listen(this.root!, 'touch-end', this.onTap);
    this.showDot();
  }

  protected showDot(): void {
    RedDotMgr.Ins.bindDotImage(this.dotKey, this.redSprite, this.redLabel, { showNum: true });
    this.untilHidden(() => RedDotMgr.Ins.detachDot(this.dotKey!));
  }

  protected onTap(): void {
    if (!this._selected) this.emit(MenuButtonEvent.Click);
  }

  private redraw(): void {
    this.selectedNode.active = this._selected;
    this.normalNode.active = !this._selected;
    this.icon.active = this._selected;
    Object.assign(this.root!, this._selected ? SELECTED_SIZE : SIZE);
  }
}

/** Without a red dot. */
export class FixedMenuButton extends MainMenuButton {
  protected override showDot(): void {
    this.redSprite.node.active = false;
    this.redLabel.node.active = false;
  }
}
