import { Matrix } from './Matrix';
import { type PointLike, Rect, Size, Vec3 } from './math';

/** A rectangle in its parent's space: x to the right, y upwards, its origin at its anchor. */
export abstract class Box {
  /** Kept for whoever sets it; never drawn. */
  z = 0;
  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _angle = 0;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;

  // Each is called on a real change only.
  protected abstract moved(): void;
  protected abstract scaled(): void;
  protected abstract turned(): void;
  protected abstract resized(): void;
  protected abstract reanchored(): void;

  get x(): number {
    return this._x;
  }

  set x(value: number) {
    this.setPosition(value, this._y);
  }

  get y(): number {
    return this._y;
  }

  set y(value: number) {
    this.setPosition(this._x, value);
  }

  get position(): Vec3 {
    return new Vec3(this._x, this._y, this.z);
  }

  set position(value: PointLike & { z?: number }) {
    if (value.z !== undefined) this.z = value.z;
    this.setPosition(value.x, value.y);
  }

  setPosition(x: number, y: number): void {
    if (this._x === x && this._y === y) return;
    this._x = x;
    this._y = y;
    this.moved();
  }

  get scaleX(): number {
    return this._scaleX;
  }

  set scaleX(value: number) {
    this.setScale(value, this._scaleY);
  }

  get scaleY(): number {
    return this._scaleY;
  }

  set scaleY(value: number) {
    this.setScale(this._scaleX, value);
  }

  /** Reads the horizontal scale, writes both. */
  get scale(): number {
    return this._scaleX;
  }

  set scale(value: number) {
    this.setScale(value);
  }

  setScale(x: number, y = x): void {
    if (this._scaleX === x && this._scaleY === y) return;
    this._scaleX = x;
    this._scaleY = y;
    this.scaled();
  }

  /** Degrees, counter-clockwise. */
  get angle(): number {
    return this._angle;
  }

  set angle(value: number) {
    if (this._angle === value) return;
    this._angle = value;
    this.turned();
  }

  get width(): number {
    return this._width;
  }

  set width(value: number) {
    this.setSize(value, this._height);
  }

  get height(): number {
    return this._height;
  }

  set height(value: number) {
    this.setSize(this._width, value);
  }

  get size(): Size {
    return new Size(this._width, this._height);
  }

  setSize(width: number, height: number): void {
    if (this._width === width && this._height === height) return;
    this._width = width;
    this._height = height;
    this.resized();
  }

  get anchorX(): number {
    return this._anchorX;
  }

  set anchorX(value: number) {
    this.setAnchor(value, this._anchorY);
  }

  get anchorY(): number {
    return this._anchorY;
  }

  set anchorY(value: number) {
    this.setAnchor(this._anchorX, value);
  }

  setAnchor(x: number, y = x): void {
    if (this._anchorX === x && this._anchorY === y) return;
    this._anchorX = x;
    this._anchorY = y;
    this.reanchored();
  }

  localMatrix(): Matrix {
    const x = withinReach(this._x);
    const y = withinReach(this._y);
    if (!this._angle) return new Matrix(this._scaleX, 0, 0, this._scaleY, x, y);
    const angle = (this._angle * Math.PI) / 180;
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    return new Matrix(cos * this._scaleX, sin * this._scaleX, -sin * this._scaleY, cos * this._scaleY, x, y);
  }

  /** The node's own rectangle around its origin. */
  localRect(): Rect {
    return new Rect(-this._width * this._anchorX, -this._height * this._anchorY, this._width, this._height);
  }

  /** In the parent's space. */
  rect(): Rect {
    return this.localMatrix().boundsOf(this.localRect());
  }
}

/** Nodes are parked at the largest number there is; multiplied by a scale, that would no longer be one. */
const withinReach = (value: number) => Math.min(1e9, Math.max(-1e9, value));
