import { textWidth } from '../assets/Font';
import { field } from '../fields';
import { registerClass } from '../registry';
import { cancelSettle, requestSettle, SettlePhase, type Settling } from '../settle';
import { breakLines, cutLine } from '../text/breakLines';
import { LabelOutline } from './LabelOutline';
import { RenderComponent } from './RenderComponent';
import { StyledText } from './StyledText';

export type HorizontalAlign = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'center' | 'bottom';
/**
 * When text and node differ in size: the node takes the text's size; the text is cut; it stays on one line, which ends
 * with "…" where it is cut; its font shrinks until it fits; or it wraps at the node's width and the height follows.
 */
export type Overflow = 'none' | 'clamp' | 'ellipsis' | 'shrink' | 'resizeHeight';

/** A size less the outline is not exact: a text that is larger by less than this still fits. */
const ROUNDING = 1e-6;

/** A text in one style. Its colour is the node's. */
export class Label extends StyledText(RenderComponent) implements Settling {
  private _horizontalAlign: HorizontalAlign = 'left';
  private _verticalAlign: VerticalAlign = 'center';
  private _overflow: Overflow = 'none';
  private _wrap = true;
  private _bold = false;
  private _italic = false;
  private _underline = false;

  /** What is drawn, from the top down, and how large. Final at the end of each frame and after `measureNow`. */
  lines: readonly string[] = [];
  drawnFontSize = 0;
  drawnLineHeight = 0;

  private isMeasured = false;
  private measuredWidth = 0;
  private measuredHeight = 0;

  @field
  get horizontalAlign(): HorizontalAlign {
    return this._horizontalAlign;
  }

  set horizontalAlign(value: HorizontalAlign) {
    this._horizontalAlign = value;
    this.lookChanged();
  }

  @field
  get verticalAlign(): VerticalAlign {
    return this._verticalAlign;
  }

  set verticalAlign(value: VerticalAlign) {
    this._verticalAlign = value;
    this.lookChanged();
  }

  @field
  get overflow(): Overflow {
    return this._overflow;
  }

  set overflow(value: Overflow) {
    if (this._overflow === value) return;
    this._overflow = value;
    this.remeasure();
  }

  /** Whether lines break at the node's width. With overflow "none" and "ellipsis" they never do. */
  @field
  get wrap(): boolean {
    return this._wrap;
  }

  set wrap(value: boolean) {
    if (this._wrap === value) return;
    this._wrap = value;
    this.remeasure();
  }

  @field
  get bold(): boolean {
    return this._bold;
  }

  set bold(value: boolean) {
    if (this._bold === value) return;
    this._bold = value;
    this.remeasure();
  }

  @field
  get italic(): boolean {
    return this._italic;
  }

  set italic(value: boolean) {
    if (this._italic === value) return;
    this._italic = value;
    this.remeasure();
  }

  @field
  get underline(): boolean {
    return this._underline;
  }

  set underline(value: boolean) {
    this._underline = value;
    this.lookChanged();
  }

  override get isEmpty(): boolean {
    return !this._string;
  }

  get outline(): LabelOutline | undefined {
    const outline = this.node.getComponent(LabelOutline);
    return outline?.enabled ? outline : undefined;
  }

  override onEnable(): void {
    super.onEnable();
    if (!this.isMeasured) requestSettle(SettlePhase.Measure, this);
  }

  override remeasure(): void {
    this.isMeasured = false;
    this.lookChanged();
    if (this.isLive) requestSettle(SettlePhase.Measure, this);
  }

  override nodeResized(): void {
    const { width, height } = this.node;
    if (width !== this.measuredWidth || height !== this.measuredHeight) this.remeasure();
  }

  settle(): void {
    this.measureNow();
  }

  /** Lines and size are final when it returns. */
  measureNow(): void {
    if (this.isMeasured) return;
    this.isMeasured = true;
    cancelSettle(SettlePhase.Measure, this);
    this.lookChanged();
    const { node, _overflow: overflow } = this;
    const edges = 2 * (this.outline?.width ?? 0);
    const width = node.width - edges + ROUNDING;
    const height = node.height - edges + ROUNDING;
    const isOneLine = overflow === 'none' || overflow === 'ellipsis';
    if (overflow === 'shrink') this.shrinkInto(width, height);
    else this.breakAt(this._fontSize, isOneLine ? Number.POSITIVE_INFINITY : width);
    if (overflow === 'clamp') this.cutTo(width, height);
    if (overflow === 'ellipsis') this.cutTo(width, height, '…');
    this.measuredWidth = overflow === 'none' ? this.textWidth + edges : node.width;
    this.measuredHeight = overflow === 'none' || overflow === 'resizeHeight' ? this.textHeight + edges : node.height;
    // Comes last: whoever hears of the new size may change the text again.
    node.setSize(this.measuredWidth, this.measuredHeight);
  }

  private breakAt(fontSize: number, width: number): void {
    this.drawnFontSize = fontSize;
    this.drawnLineHeight =
      fontSize === this._fontSize ? this.lineHeight : (this.lineHeight * fontSize) / this._fontSize;
    this.lines = breakLines(
      this._string,
      this._wrap && width > ROUNDING ? width : Number.POSITIVE_INFINITY,
      this.widthOf,
    );
  }

  /** The largest whole font size at which everything fits. */
  private shrinkInto(width: number, height: number): void {
    const fits = (fontSize: number) => {
      this.breakAt(fontSize, width);
      return this.textWidth <= width && this.lettersHeight(this.lines.length) <= height;
    };
    if (fits(this._fontSize)) return;
    let good = 1;
    let bad = Math.ceil(this._fontSize);
    while (bad - good > 1) {
      const middle = (good + bad) >> 1;
      if (fits(middle)) good = middle;
      else bad = middle;
    }
    this.breakAt(good, width);
  }

  /** Leaves out what lies outside, but never the first line for being a little too high. */
  private cutTo(width: number, height: number, end = ''): void {
    let count = this.lines.length;
    while (count > 1 && this.lettersHeight(count) > height) count--;
    this.lines = this.lines.slice(0, count).map(line => cutLine(line, width, this.widthOf, end));
  }

  private get textWidth(): number {
    return Math.max(...this.lines.map(this.widthOf));
  }

  private get textHeight(): number {
    return this.lines.length * this.drawnLineHeight;
  }

  /** Without the space above the first and below the last line. */
  private lettersHeight(lineCount: number): number {
    return (lineCount - 1) * this.drawnLineHeight + this.drawnFontSize;
  }

  /** Of one line, at the drawn font size. */
  private readonly widthOf = (text: string): number =>
    textWidth(text, this._font, { fontSize: this.drawnFontSize, bold: this._bold, italic: this._italic });
}

registerClass('Label', Label);
