import type { AudioClip } from './assets/AudioClip';
import type { Texture } from './assets/Texture';
import type { Node } from './Node';

/**
 * What the scene core leaves to the outside: the browser's set draws, sounds and loads, the headless set is for tests.
 * Sets are exchanged as a whole; game code sees neither.
 */
export interface Drivers {
  clock: Clock;
  display: Display;
  text: TextMeasure;
  files: Files;
  audio: AudioDriver;
  storage: Storage;
  input: TextInput;
}

export type TimerId = number | object;

/** Wall clock and host timers. They know nothing of frames and time scale. */
export interface Clock {
  /** Milliseconds since 1970. */
  now(): number;
  setTimeout(fn: () => void, milliseconds: number): TimerId;
  setInterval(fn: () => void, milliseconds: number): TimerId;
  clear(id: TimerId | undefined): void;
}

export interface Display {
  /** After each frame. */
  draw(root: Node): void;
  freeTexture(texture: Texture): void;
  setFrameRate(framesPerSecond: number): void;
  showStats(on: boolean): void;
}

export interface TextStyle {
  fontSize: number;
  /** Of a loaded font, or none for the default. */
  fontFamily?: string;
  bold?: boolean;
  italic?: boolean;
}

export interface TextMeasure {
  /** Of one line, in design units. */
  width(text: string, style: TextStyle): number;
}

/** `error` is set or `result` is. Never called inside the call that started the load. */
export type Done<T> = (error: Error | undefined, result?: T) => void;

export interface ImageFile {
  width: number;
  height: number;
  source?: unknown;
  /** Left, top, right, bottom of a nine-patch. */
  borders?: readonly [number, number, number, number];
}

export interface SoundFile {
  /** Seconds. */
  duration: number;
  frames: number;
  channels: number;
  source?: unknown;
}

/** Loads by full address. */
export interface Files {
  bytes(url: string, done: Done<Uint8Array>): void;
  image(url: string, done: Done<ImageFile>): void;
  sound(url: string, done: Done<SoundFile>): void;
  /** Makes a font usable; its family name comes back. */
  font(url: string, done: Done<string>): void;
  /** Tests of screens may go on without art: then a missing skeleton is replaced as well. */
  readonly standIns?: boolean;
}

export interface PlayOptions {
  loop?: boolean;
  /** 0 to 1. */
  volume?: number;
  /** Once, when the sound has played to its end; not when it is stopped. */
  onEnd?: () => void;
}

export interface PlayingSound {
  volume: number;
  readonly playing: boolean;
  pause(): void;
  resume(): void;
  stop(): void;
}

export interface AudioDriver {
  play(clip: AudioClip, options: PlayOptions): PlayingSound;
}

/** Texts only; a missing one is undefined. */
export interface Storage {
  get(key: string): string | undefined;
  set(key: string, value: string): void;
  remove(key: string): void;
  clear(): void;
  /** False for what the device has refused to keep: it will be gone when the game is next started. */
  isLasting(key: string): boolean;
}

export interface TextInputOptions {
  text: string;
  placeholder: string;
  /** 0: no limit. */
  maxLength: number;
  multiline: boolean;
  password: boolean;
  fontSize: number;
  onChange(text: string): void;
  onReturn(): void;
  onEnd(): void;
}

export interface TextEntry {
  close(): void;
  /** The game has changed the text while the player types. */
  setText?(text: string): void;
}

export interface TextInput {
  /** Opens the host's own text entry over the node. */
  open(node: Node, options: TextInputOptions): TextEntry;
}

/** Filled once, before the first frame. */
export const drivers = {} as Drivers;

export function useDrivers(set: Partial<Drivers>): void {
  Object.assign(drivers, set);
}
