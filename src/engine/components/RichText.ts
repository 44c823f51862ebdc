import { textWidth } from '../assets/Font';
import type { SpriteAtlas } from '../assets/SpriteAtlas';
import { Component } from '../Component';
import { field } from '../fields';
import { Node } from '../Node';
import type { NodeEvent } from '../NodeEvent';
import { registerClass } from '../registry';
import { cancelSettle, requestSettle, SettlePhase, type Settling } from '../settle';
import { breakLines } from '../text/breakLines';
import { type Click, type ImagePart, type PartStyle, parseMarkup } from '../text/markup';
import { type HorizontalAlign, Label } from './Label';
import { LabelOutline } from './LabelOutline';
import { Sprite } from './Sprite';
import { StyledText } from './StyledText';

/** A piece of a line: a node with a label or a picture. It has no name, so that searches by name pass it. */
export class RichTextSegment extends Node {
  override isGenerated = true;
  /** Counts from 1. */
  line = 1;
  /** From its place in the line. */
  offset: { x: number; y: number } = { x: 0, y: 0 };
  click?: Click;
  /** Its text has no colour of its own. */
  followsColor = false;
  /** How far an outline reaches over the neighbours. */
  edge = 0;

  /** What it takes of its line. */
  get advance(): number {
    return this.width - 2 * this.edge;
  }
}

const SHARE_BEFORE = { left: 0, center: 0.5, right: 1 };
const IMAGE_ANCHORS: Record<string, number> = { top: 1, center: 0.5 };

/** A text with markup. Its pieces are child nodes, and its own node takes the text's size. */
export class RichText extends StyledText(Component) implements Settling {
  private _maxWidth = 0;
  private _horizontalAlign: HorizontalAlign = 'left';
  /** Where `<img>` finds its pictures. */
  @field imageAtlas?: SpriteAtlas;

  /** In reading order. */
  readonly segments: RichTextSegment[] = [];
  lineCount = 1;
  /** Where the next piece of the last line goes. */
  lineOffset = 0;
  /** Of the longest line. */
  labelWidth = 0;

  private isBuilt = false;
  private builtWidth = 0;
  private builtHeight = 0;
  private readonly spareTexts: RichTextSegment[] = [];

  /** Lines wrap here, and the node is as wide. At 0 they end only at line breaks. */
  @field
  get maxWidth(): number {
    return this._maxWidth;
  }

  set maxWidth(value: number) {
    if (this._maxWidth === value) return;
    this._maxWidth = value;
    this.remeasure();
  }

  @field
  get horizontalAlign(): HorizontalAlign {
    return this._horizontalAlign;
  }

  set horizontalAlign(value: HorizontalAlign) {
    if (this._horizontalAlign === value) return;
    this._horizontalAlign = value;
    this.remeasure();
  }

  override onEnable(): void {
    if (!this.isBuilt) requestSettle(SettlePhase.Measure, this);
  }

  override onDestroy(): void {
    for (const segment of this.spareTexts.splice(0)) segment.destroy();
  }

  override remeasure(): void {
    this.isBuilt = false;
    if (this.isLive) requestSettle(SettlePhase.Measure, this);
  }

  override nodeResized(): void {
    const { width, height } = this.node;
    if (width !== this.builtWidth || height !== this.builtHeight) this.remeasure();
    else this.placeSegments();
  }

  override nodeRecolored(): void {
    for (const segment of this.segments) if (segment.followsColor) segment.color = this.node.color;
  }

  settle(): void {
    this.measureNow();
  }

  /** Pieces and size are final when it returns. */
  measureNow(): void {
    if (this.isBuilt) return;
    this.isBuilt = true;
    cancelSettle(SettlePhase.Measure, this);
    this.rebuild();
    this.builtWidth = this._maxWidth || this.labelWidth;
    this.builtHeight = this.lines().reduce((sum, line) => sum + this.heightOf(line), 0);
    this.placeSegments();
    // Comes last: whoever hears of the new size may change the text again.
    this.node.setSize(this.builtWidth, this.builtHeight);
  }

  protected rebuild(): void {
    for (const segment of this.segments.splice(0)) {
      segment.removeFromParent();
      if (segment.getComponent(Label)) this.spareTexts.push(segment);
    }
    this.lineCount = 1;
    this.lineOffset = 0;
    this.labelWidth = 0;
    for (const part of parseMarkup(this._string)) {
      if ('text' in part) this.addText(part.text, part.style);
      else this.addImage(part);
    }
  }

  private addText(text: string, style: PartStyle): void {
    const { fontSize = this._fontSize, bold, italic } = style;
    const measure = (part: string) => textWidth(part, this._font, { fontSize, bold, italic });
    const lines = breakLines(text, this._maxWidth || Number.POSITIVE_INFINITY, measure, this.lineOffset);
    lines.forEach((line, i) => {
      if (i > 0) this.newLine();
      if (line) this.addTextSegment(line, style);
    });
  }

  /** The text fits on the current line. */
  protected addTextSegment(text: string, style: PartStyle): void {
    const segment = this.spareTexts.pop() ?? new RichTextSegment();
    const label = segment.getComponent(Label) ?? segment.addComponent(Label);
    label.string = text;
    label.font = this._font;
    label.fontSize = style.fontSize ?? this._fontSize;
    label.lineHeight = Math.max(this.lineHeight, label.fontSize);
    label.bold = style.bold ?? false;
    label.italic = style.italic ?? false;
    label.underline = style.underline ?? false;
    const outline = segment.getComponent(LabelOutline) ?? (style.outline && segment.addComponent(LabelOutline));
    if (outline) {
      outline.enabled = style.outline !== undefined;
      Object.assign(outline, style.outline);
      // Outside the scene an outline that is switched off tells nobody.
      label.remeasure();
    }
    segment.edge = style.outline?.width ?? 0;
    segment.followsColor = !style.color;
    segment.color = style.color ?? this.node.color;
    segment.click = style.click;
    segment.setAnchor(0, 0.5);
    label.measureNow();
    this.addSegment(segment);
  }

  protected addImage(image: ImagePart): void {
    const segment = this.makeImage(image);
    if (!segment) return;
    segment.setSize(image.width ?? segment.width, image.height ?? segment.height);
    segment.setAnchor(0, IMAGE_ANCHORS[image.align] ?? 0);
    segment.offset = image.offset;
    segment.click = image.click;
    const isFull = this._maxWidth > 0 && this.lineOffset + segment.advance > this._maxWidth;
    if (isFull && this.lineOffset > 0) this.newLine();
    this.addSegment(segment);
  }

  /** A node with the picture, in the picture's own size. Without one the image is left out. */
  protected makeImage({ src }: ImagePart): RichTextSegment | undefined {
    const frame = this.imageAtlas?.get(src);
    if (!frame) return undefined;
    const segment = new RichTextSegment();
    segment.addComponent(Sprite).frame = frame;
    return segment;
  }

  protected newLine(): void {
    this.lineCount++;
    this.lineOffset = 0;
  }

  private addSegment(segment: RichTextSegment): void {
    segment.line = this.lineCount;
    if (segment.click) segment.on('touch-end', this.onTap, this);
    else segment.off('touch-end', this.onTap, this);
    this.segments.push(segment);
    this.node.addChild(segment);
    this.lineOffset += segment.advance;
    this.labelWidth = Math.max(this.labelWidth, this.lineOffset);
  }

  private lines(): RichTextSegment[][] {
    const lines: RichTextSegment[][] = Array.from({ length: this.lineCount }, () => []);
    for (const segment of this.segments) lines[segment.line - 1]!.push(segment);
    return lines;
  }

  private heightOf(line: readonly RichTextSegment[]): number {
    return Math.max(this.lineHeight, ...line.map(segment => segment.height - 2 * segment.edge));
  }

  private placeSegments(): void {
    const { anchorX, anchorY } = this.node;
    let bottom = this.builtHeight * (1 - anchorY);
    for (const line of this.lines()) {
      const height = this.heightOf(line);
      const free = this.builtWidth - line.reduce((sum, segment) => sum + segment.advance, 0);
      let x = free * SHARE_BEFORE[this._horizontalAlign] - this.builtWidth * anchorX;
      bottom -= height;
      for (const segment of line) {
        const { offset } = segment;
        segment.setPosition(x - segment.edge + offset.x, bottom + height * segment.anchorY + offset.y);
        x += segment.advance;
      }
    }
  }

  /** The first component of this node that has such a method gets the tap. */
  private onTap(event: NodeEvent): void {
    const click = (event.currentTarget as RichTextSegment).click;
    for (const component of click ? this.node.components : []) {
      const handler: unknown = Reflect.get(component, click!.handler);
      if (typeof handler !== 'function') continue;
      handler.call(component, click!.param, event);
      return;
    }
  }
}

registerClass('RichText', RichText);
