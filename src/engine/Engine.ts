import { drivers } from './drivers';
import { EventTable, type Listener } from './EventTable';
import { runSystems } from './frameSystems';
import { freeDestroyed, lateUpdateComponents, setSceneRoot, startComponents, updateComponents } from './lifecycle';
import { Node } from './Node';
import { reportError } from './report';
import { type Fit, Screen } from './screen';
import { settleAll } from './settle';

export type EngineEvent = 'hide' | 'show' | 'resize' | 'after-update' | 'after-draw' | 'restart' | 'end';

/** Runs the frames. A frame's steps stand in `step`, in their order. */
export class Engine {
  /** The root canvas: as large as the visible area, its lower left corner at the world's origin. */
  readonly root = new Node('Canvas');
  readonly screen = new Screen();
  /** Speed of scheduled calls, tweens, clips and skeletons; updates are not touched by it. */
  timeScale = 1;
  /** Speed of everything. Only a test command changes it. */
  speed = 1;
  /** Seconds that the last frame took. */
  deltaTime = 1 / 60;
  /** Counts the frames. */
  frame = 0;
  private hidden = false;
  private readonly inputs: (() => void)[] = [];
  private readonly events = new EventTable();
  private rate = 60;

  constructor() {
    this.fitRoot();
    setSceneRoot(this.root);
  }

  get frameRate(): number {
    return this.rate;
  }

  set frameRate(framesPerSecond: number) {
    this.rate = framesPerSecond;
    drivers.display.setFrameRate(framesPerSecond);
  }

  step(seconds = 1 / 60): void {
    if (this.hidden) return;
    const dt = seconds * this.speed;
    this.deltaTime = dt;
    this.frame++;
    if (this.inputs.length) for (const input of this.inputs.splice(0)) input();
    startComponents();
    updateComponents(dt);
    runSystems(dt * this.timeScale);
    lateUpdateComponents(dt);
    this.emit('after-update');
    freeDestroyed();
    settleAll();
    drivers.display.draw(this.root);
    this.emit('after-draw');
  }

  /** Input waits for the next frame's beginning. */
  queueInput(route: () => void): void {
    this.inputs.push(route);
  }

  /** The game went to the background or came back. No frames run meanwhile. */
  setHidden(hidden: boolean): void {
    if (this.hidden === hidden) return;
    this.hidden = hidden;
    this.emit(hidden ? 'hide' : 'show');
  }

  get isHidden(): boolean {
    return this.hidden;
  }

  resize(width: number, height: number): void {
    this.screen.resize(width, height);
    this.fitRoot();
    this.emit('resize');
  }

  setDesignSize(width: number, height: number, fit: Fit): void {
    this.screen.setDesignSize(width, height, fit);
    this.fitRoot();
  }

  /** Host adapters ask for these; the driver that owns the page listens. */
  restart(): void {
    this.emit('restart');
  }

  end(): void {
    this.emit('end');
  }

  showStats(on: boolean): void {
    drivers.display.showStats(on);
  }

  on(type: EngineEvent, fn: Listener, target?: unknown): void {
    this.events.add(type, fn, target);
  }

  once(type: EngineEvent, fn: Listener, target?: unknown): void {
    this.events.add(type, fn, target, true);
  }

  /** Without a function, every listener of the type goes. */
  off(type: EngineEvent, fn?: Listener, target?: unknown): void {
    this.events.remove(type, fn, target);
  }

  private emit(type: EngineEvent): void {
    this.events.emit(type, [], false, error => reportError(error, type));
  }

  private fitRoot(): void {
    const { width, height } = this.screen.visible;
    this.root.setSize(width, height);
    this.root.setPosition(width / 2, height / 2);
  }
}

export const engine = new Engine();
