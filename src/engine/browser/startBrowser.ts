import { useDrivers } from '../drivers';
import { engine } from '../Engine';
import { reportError } from '../report';
import { system } from '../system';
import { BrowserAudio } from './audio';
import { browserClock } from './clock';
import { BrowserFiles } from './files';
import { PixiDisplay } from './PixiDisplay';
import { listenToPointer } from './pointer';
import { browserStorage } from './storage';
import { browserTextInput } from './textInput';
import { canvasTextMeasure } from './textMeasure';
import './painters';

/** A frame after a pause counts as an ordinary one. */
const LONGEST_FRAME = 0.5;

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
  const fill = () => engine.resize(parent.clientWidth, parent.clientHeight);
  fill();
  new ResizeObserver(fill).observe(parent);
  document.addEventListener('visibilitychange', () => engine.setHidden(document.hidden));
  engine.on('restart', () => location.reload());
  listenToPointer(display.renderer.canvas);
  runFrames(display);
}

function runFrames(display: PixiDisplay): void {
  let last = performance.now();
  const frame = (now: number) => {
    requestAnimationFrame(frame);
    const passed = (now - last) / 1000;
    // A little early is on time: the screen's own rhythm is never exact.
    if (passed < 0.9 / display.frameRate) return;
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
