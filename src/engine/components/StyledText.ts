import type { Font } from '../assets/Font';
import type { Component } from '../Component';
import { field } from '../fields';
import type { AnyClass } from '../registry';

/** What labels and rich texts share: a text, its font and its size. */
export function StyledText<Base extends AnyClass<Component>>(base: Base) {
  abstract class StyledText extends base {
    protected _string = '';
    protected _font?: Font;
    protected _fontSize = 24;
    protected _lineHeight = 0;

    /** Lines and size follow before the frame ends. */
    abstract remeasure(): void;

    @field
    get string(): string {
      return this._string;
    }

    set string(value: string | number) {
      const text = String(value ?? '');
      if (this._string === text) return;
      this._string = text;
      this.remeasure();
    }

    /** None for the default font. */
    @field
    get font(): Font | undefined {
      return this._font;
    }

    set font(value: Font | undefined) {
      if (this._font === value) return;
      this._font = value;
      this.remeasure();
    }

    @field
    get fontSize(): number {
      return this._fontSize;
    }

    set fontSize(value: number) {
      if (this._fontSize === value) return;
      this._fontSize = value;
      this.remeasure();
    }

    /** A quarter more than the font size unless it is set; 0 goes back to that. Pictures may make a line higher. */
    @field
    get lineHeight(): number {
      return this._lineHeight || this._fontSize * 1.25;
    }

    set lineHeight(value: number) {
      if (this._lineHeight === value) return;
      this._lineHeight = value;
      this.remeasure();
    }
  }
  return StyledText;
}
