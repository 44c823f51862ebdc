export interface PointLike {
  x: number;
  y: number;
}

export class Vec2 {
  constructor(
    public x = 0,
    public y = 0,
  ) {}

  set(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }

  copy(from: PointLike): this {
    return this.set(from.x, from.y);
  }

  clone(): Vec2 {
    return new Vec2(this.x, this.y);
  }

  add(other: PointLike): Vec2 {
    return new Vec2(this.x + other.x, this.y + other.y);
  }

  sub(other: PointLike): Vec2 {
    return new Vec2(this.x - other.x, this.y - other.y);
  }

  mul(factor: number): Vec2 {
    return new Vec2(this.x * factor, this.y * factor);
  }

  get length(): number {
    return Math.hypot(this.x, this.y);
  }

  /** In degrees, like that of a node: 0 to the right, 90 upwards. */
  get angle(): number {
    return (Math.atan2(this.y, this.x) * 180) / Math.PI;
  }

  distance(other: PointLike): number {
    return Math.hypot(this.x - other.x, this.y - other.y);
  }

  /** Of length 1; the zero vector stays zero. */
  normalize(): Vec2 {
    const length = this.length;
    return length ? this.mul(1 / length) : new Vec2();
  }
}

export class Vec3 {
  constructor(
    public x = 0,
    public y = 0,
    public z = 0,
  ) {}

  set(x: number, y: number, z = 0): this {
    this.x = x;
    this.y = y;
    this.z = z;
    return this;
  }

  clone(): Vec3 {
    return new Vec3(this.x, this.y, this.z);
  }
}

export class Size {
  constructor(
    public width = 0,
    public height = 0,
  ) {}

  clone(): Size {
    return new Size(this.width, this.height);
  }
}

/** x and y are the lower left corner. */
export class Rect {
  constructor(
    public x = 0,
    public y = 0,
    public width = 0,
    public height = 0,
  ) {}

  get right(): number {
    return this.x + this.width;
  }

  get top(): number {
    return this.y + this.height;
  }

  get center(): Vec2 {
    return new Vec2(this.x + this.width / 2, this.y + this.height / 2);
  }

  /** Edges belong to the rectangle. */
  contains(point: PointLike): boolean {
    return point.x >= this.x && point.x <= this.right && point.y >= this.y && point.y <= this.top;
  }

  intersects(other: Rect): boolean {
    return this.x <= other.right && other.x <= this.right && this.y <= other.top && other.y <= this.top;
  }

  clone(): Rect {
    return new Rect(this.x, this.y, this.width, this.height);
  }
}
