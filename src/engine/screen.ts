import { Rect, Size } from './math';

/** The side that shows exactly the design's length; "whole" is the one that leaves nothing of it out. */
export type Fit = 'width' | 'height' | 'whole';

/** The window, and the part of the design that it shows. Tests may set everything. */
export class Screen {
  /** Pixels. */
  readonly window = new Size(720, 1280);
  readonly design = new Size(720, 1280);
  /** Design units. */
  readonly visible = new Size(720, 1280);
  /** Space at the window's edges that a notch or a gesture bar takes, in pixels. */
  insets = { left: 0, top: 0, right: 0, bottom: 0 };
  private fit: Fit = 'width';

  /** The other side grows or shrinks. */
  setDesignSize(width: number, height: number, fit: Fit): void {
    this.design.width = width;
    this.design.height = height;
    this.fit = fit;
    this.refresh();
  }

  /** A page that is hidden has no size; the game keeps the one that it had. */
  resize(width: number, height: number): void {
    if (!(width > 0 && height > 0)) return;
    this.window.width = width;
    this.window.height = height;
    this.refresh();
  }

  /** Pixels a design unit. */
  get scale(): number {
    const across = this.window.width / this.design.width;
    const along = this.window.height / this.design.height;
    return this.fit === 'whole' ? Math.min(across, along) : this.fit === 'width' ? across : along;
  }

  /** In design units, y from the bottom. Without a notch the whole visible area. */
  get safeArea(): Rect {
    const { left, top, right, bottom } = this.insets;
    const scale = this.scale;
    return new Rect(
      left / scale,
      bottom / scale,
      this.visible.width - (left + right) / scale,
      this.visible.height - (top + bottom) / scale,
    );
  }

  private refresh(): void {
    this.visible.width = this.window.width / this.scale;
    this.visible.height = this.window.height / this.scale;
  }
}
