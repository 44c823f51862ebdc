import { Component } from '../Component';
import { type Easing, type EasingName, easings } from '../easing';
import { field } from '../fields';
import { moveComponents, SystemOrder } from '../frameSystems';
import type { Node } from '../Node';
import { registerClass } from '../registry';
import { reportError } from '../report';

export interface ClipKey {
  /** Seconds from the clip's beginning. */
  time: number;
  /** Numbers change evenly from key to key; other values hold until the next. */
  value: unknown;
  /** For the way to the next key. */
  easing?: EasingName;
}

export interface ClipTrack {
  /** Of the node that is changed, from this one; none is this one itself. */
  path?: string;
  property: keyof Node;
  /** In order of time. */
  keys: ClipKey[];
}

export interface Clip {
  name: string;
  /** Seconds. */
  duration: number;
  loop?: boolean;
  tracks: ClipTrack[];
  /** Methods of components on this node. */
  calls?: { time: number; method: string; args?: unknown[] }[];
}

const live = moveComponents(SystemOrder.Clip);

/** Changes nodes along a clip's keys. At the end its node hears "finished" with the clip's name. */
export class ClipAnimation extends Component {
  @field clips: Clip[] = [];
  @field defaultClip = '';
  @field playOnLoad = false;

  private clip?: Clip;
  private time = 0;

  get current(): string | undefined {
    return this.clip?.name;
  }

  override onLoad(): void {
    if (this.playOnLoad) this.play();
  }

  override onEnable(): void {
    live.add(this);
  }

  override onDisable(): void {
    live.delete(this);
  }

  /** From the beginning. One that is missing is over at once, so that nobody waits for it in vain. */
  play(name = this.defaultClip || this.clips[0]?.name || ''): void {
    this.clip = this.clips.find(clip => clip.name === name);
    if (!this.clip) {
      reportError(new Error(`There is no clip "${name}"`), this.node.path);
      this.clip = { name, duration: 0, tracks: [] };
    }
    this.time = 0;
    this.show(this.clip);
  }

  /** Everything stays where it is. */
  stop(): void {
    this.clip = undefined;
  }

  /** Called by the engine in each frame. */
  advance(dt: number): void {
    const { clip } = this;
    if (!clip) return;
    const from = this.time;
    this.time += dt;
    if (clip.loop && clip.duration > 0 && this.time >= clip.duration) {
      this.call(clip, from, Number.POSITIVE_INFINITY);
      if (this.clip !== clip) return;
      this.time %= clip.duration;
      this.show(clip);
      this.call(clip, 0, this.time);
      return;
    }
    const isOver = this.time >= clip.duration;
    this.show(clip);
    this.call(clip, from, isOver ? Number.POSITIVE_INFINITY : this.time);
    if (!isOver || this.clip !== clip) return;
    this.stop();
    this.node.emit('finished', clip.name);
  }

  private show(clip: Clip): void {
    for (const { path, property, keys } of clip.tracks) {
      const node = path ? this.node.find(path) : this.node;
      if (node && keys.length) Object.assign(node, { [property]: valueAt(keys, this.time) });
    }
  }

  /** Those due from one time up to, not including, another. */
  private call(clip: Clip, from: number, to: number): void {
    for (const { time, method, args = [] } of clip.calls ?? []) {
      if (time < from || time >= to || this.clip !== clip) continue;
      const owner = this.node.components.find(component => typeof Reflect.get(component, method) === 'function');
      if (owner) Reflect.get(owner, method).apply(owner, args);
      else reportError(new Error(`No component has ${method}`), `${this.node.path} ${clip.name}`);
    }
  }
}

function valueAt(keys: readonly ClipKey[], time: number): unknown {
  const next = keys.findIndex(key => key.time > time);
  if (next === 0) return keys[0]!.value;
  const from = keys.at(next < 0 ? -1 : next - 1)!;
  const to = keys[next];
  if (!to || typeof from.value !== 'number' || typeof to.value !== 'number') return from.value;
  const ease: Easing = easings[from.easing ?? 'linear'];
  return from.value + (to.value - from.value) * ease((time - from.time) / (to.time - from.time));
}

registerClass('ClipAnimation', ClipAnimation);
