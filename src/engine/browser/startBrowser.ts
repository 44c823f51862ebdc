import { useDrivers } from '../drivers';
import { engine } from '../Engine';
import { reportError } from '../report';
import { system } from '../system';
import { BrowserAudio } from './audio';
import { browserClock } from './clock';
import { FramePace } from './FramePace';
import { BrowserFiles } from './files';
import { PixiDisplay } from './PixiDisplay';
import { listenToPointer } from './pointer';
import { readInsets } from './readInsets';
import { browserStorage } from './storage';
import { browserTextInput } from './textInput';
import { canvasTextMeasure } from './textMeasure';
import './painters';

/** Seconds. After a longer one the machine has slept, and it counts as an ordinary one. */
const LONGEST_FRAME = 10;

/** Puts the game into the page and lets the frames run. */
export async function startBrowser(parent: HTMLElement): Promise<void> {
  readSystem();
  const display = await PixiDisplay.create(parent);
  useDrivers({
    display,
    clock: browserClock,
    text: canvasTextMeasure,
    files: new BrowserFiles(),
    audio: new BrowserAudio(),
    storage: browserStorage,
    input: browserTextInput(parent),
  });
  const fill = () => {
    engine.screen.insets = readInsets(parent);
    engine.resize(parent.clientWidth, parent.clientHeight);
  };
  fill();
  new ResizeObserver(fill).observe(parent);
  document.addEventListener('visibilitychange', () => engine.setHidden(document.hidden));
  engine.on('restart', () => location.reload());
  listenToPointer(display.renderer.canvas);
  runFrames(display);
}

function runFrames(display: PixiDisplay): void {
  const pace = new FramePace();
  let last = performance.now();
  // The time in the background is nobody's frame.
  document.addEventListener('visibilitychange', () => {
    last = performance.now();
  });
  const frame = (now: number) => {
    requestAnimationFrame(frame);
    if (now <= last || !pace.isDue(now, display.frameRate)) return;
    const passed = (now - last) / 1000;
    last = now;
    try {
      engine.step(passed > LONGEST_FRAME ? 1 / 60 : passed);
    } catch (error) {
      reportError(error, 'frame');
    }
  };
  requestAnimationFrame(frame);
}

function readSystem(): void {
  const agent = navigator.userAgent;
  const names = { Windows: /Windows/, Android: /Android/, iOS: /iPhone|iPad|iPod/, macOS: /Mac OS/, Linux: /Linux/ };
  system.isMobile = /Mobi|Android|iPhone|iPad/i.test(agent);
  system.platform = system.isMobile ? 100 : 101;
  system.osName = Object.entries(names).find(([, pattern]) => pattern.test(agent))?.[0] ?? '';
  system.osVersion = /(?:Android|OS X|OS|NT) ([\d._]+)/.exec(agent)?.[1]?.replaceAll('_', '.') ?? '';
}
