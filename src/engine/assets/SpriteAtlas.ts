import { Asset } from './Asset';
import type { SpriteFrame } from './SpriteFrame';

/** Sprite frames by name, mostly of one texture. */
export class SpriteAtlas extends Asset {
  private readonly frames = new Map<string, SpriteFrame>();

  get names(): string[] {
    return [...this.frames.keys()];
  }

  get(name: string): SpriteFrame | undefined {
    return this.frames.get(name);
  }

  set(name: string, frame: SpriteFrame): void {
    const before = this.frames.get(name);
    this.frames.set(name, frame);
    this.dependOn(frame);
    if (before && !this.names.some(other => this.frames.get(other) === before)) this.letGo(before);
  }
}
