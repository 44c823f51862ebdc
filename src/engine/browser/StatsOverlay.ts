/** Frames a second, and the longest of them, in a corner of the page. */
export class StatsOverlay {
  private readonly element = document.createElement('div');
  private since = performance.now();
  private last = this.since;
  private frames = 0;
  private longest = 0;

  constructor(parent: HTMLElement) {
    this.element.style.cssText =
      'position:absolute;left:0;bottom:0;padding:2px 6px;font:12px monospace;color:#fff;background:#0009;pointer-events:none';
    parent.append(this.element);
  }

  countFrame(): void {
    const now = performance.now();
    this.frames++;
    this.longest = Math.max(this.longest, now - this.last);
    this.last = now;
    const passed = now - this.since;
    if (passed < 1000) return;
    this.element.textContent = `${Math.round((this.frames * 1000) / passed)} fps, ${Math.round(this.longest)} ms`;
    this.since = now;
    this.frames = this.longest = 0;
  }

  remove(): void {
    this.element.remove();
  }
}
