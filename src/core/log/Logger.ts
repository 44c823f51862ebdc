/*
 * Filters logged values by level and keeps the latest in one static list that the whole program
 * shares. `log`, `warn` and `error` only choose a level; `write` then drops the line or stores it,
 * trims the list and prints last.
 */
import { LogLevel } from './LogLevel';

interface LogLine {
  level: LogLevel;
  values: readonly unknown[];
}

/** Keeps the latest lines. Warnings and errors also go to the console; with `isTrace` everything does. */
export class Logger {
  /** The lowest level that passes. */
  static level = LogLevel.log;
  static isTrace = false;
  private static _maxLines = 100;
  private static _List: LogLine[] = [];

  static get maxLines(): number {
    return Logger._maxLines;
  }

  static setMaxLines(count: number): void {
    // A negative count becomes 0: then no line is kept, though the console still gets its share.
    Logger._maxLines = Math.max(0, count);
    Logger.trim();
  }

  static get lines(): readonly LogLine[] {
    // This is the live list, so later calls add to it and drop lines from its front.
    return Logger._List;
  }

  static log(...values: unknown[]): void {
    Logger.write(LogLevel.log, values);
  }

  static warn(...values: unknown[]): void {
    Logger.write(LogLevel.Warning, values);
  }

  static error(...values: unknown[]): void {
    Logger.write(LogLevel.Error, values);
  }

  private static write(level: LogLevel, values: unknown[]): void {
    // With `level` at Warning (1), a plain log (0) ends here and isn't stored either.
    if (level < Logger.level) return;
    Logger._List.push({ level, values });
    Logger.trim();
    if (level === LogLevel.Error) console.error(...values);
    else if (level === LogLevel.Warning) console.warn(...values);
    else if (Logger.isTrace) console.log(...values);
  }

  private static trim(): void {
    const extra = Logger._List.length - Logger._maxLines;
    if (extra > 0) Logger._List.splice(0, extra);
  }
}
