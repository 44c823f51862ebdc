import { engine } from '../../engine/Engine';
import type { ByteReader } from '../codec/ByteReader';
import { EventDispatcher } from '../events/EventDispatcher';
import { Logger } from '../log/Logger';
import { TickMgr } from '../time/TickMgr';
import { KeyValueTable, type PackStepResult } from './KeyValueTable';
import { TablePackEventType } from './TablePackEventType';

const configTexts = new KeyValueTable();
const resTexts = new KeyValueTable();
const codes = new KeyValueTable();

/** In the order of the file. */
const sections = [configTexts, resTexts, codes];

/**
 * Reads the language package: at once, each section when its first text is asked for, or a little every frame.
 * One loader is for one load. What is translated stays so until the game starts anew.
 */
export class TablePackLoader extends EventDispatcher {
  static version = 0;
  static branch = '';

  /** Sections still to read. */
  private _dic: KeyValueTable[] = [];
  private readonly _out: PackStepResult = { doRow: 0, doCount: 0 };
  private _buffer!: ByteReader;
  /** Records left in the section, and where it has to end. */
  private _count = 0;
  private _end = 0;
  /** Work units a second. */
  private _speed = 0;
  private minSpeed = 0;
  /** Seconds: a frame that takes longer slows the reading down, and `maxStep` is the most that counts. */
  private _fms = 0;
  private maxStep = 0;
  private onDone?: () => void;

  static getConfigText(key: string): string {
    return TablePackLoader.getLang(configTexts, key);
  }

  /** Of labels. */
  static getResText(key: string): string {
    return TablePackLoader.getLang(resTexts, key);
  }

  static getCode(key: string): string {
    return TablePackLoader.getLang(codes, key);
  }

  /** A text without a translation is its own. */
  static getLang(table: KeyValueTable | undefined, key: string): string {
    return (key && table?.get(key)?.value) ?? key;
  }

  /** For tests: nothing is translated. */
  static clear(): void {
    for (const table of sections) table.clear();
    TablePackLoader.version = 0;
    TablePackLoader.branch = '';
  }

  /** True when the package was in order. */
  loadAll(reader: ByteReader): boolean {
    return this.load(reader, table => table.parse(reader, Number.POSITIVE_INFINITY, this._count, this._out));
  }

  loadDeferred(reader: ByteReader): boolean {
    return this.load(reader, table => table.init(reader, this._end - reader.offset, this._count));
  }

  loadPerFrame(reader: ByteReader, onDone?: () => void, speed = 300_000, minSpeed = 30_000): void {
    this._dic = [...sections];
    this.onDone = onDone;
    this._speed = speed;
    this.minSpeed = minSpeed;
    this._fms = 1.2 / engine.frameRate;
    this.maxStep = 5 / engine.frameRate;
    this.begin(reader);
    const isOpen = this.attempt(() => {
      this.readHeader();
      this.openSection();
    });
    if (isOpen) TickMgr.Ins.addLateTicker(this);
  }

  lateTick(dt: number, again = false): void {
    const table = this._dic[0];
    if (!table) {
      this.finish();
      return;
    }
    if (this._buffer.atEnd()) {
      this.emit(TablePackEventType.Ended);
      TickMgr.Ins.removeLateTicker(this);
      return;
    }
    const step = Math.min(this.maxStep, dt);
    if (!again) {
      const speed = step > this._fms ? this._speed / 1.2 : this._speed * 1.2;
      this._speed = Math.max(Math.floor(speed), this.minSpeed);
    }
    const budget = Math.max(1, Math.floor(step * this._speed));
    const isRead = this.attempt(() => {
      table.parse(this._buffer, budget, this._count, this._out);
      this._count -= this._out.doCount;
      if (this._count <= 0) this.nextSection();
    });
    const rest = budget - this._out.doRow;
    if (isRead && rest > 0) this.lateTick(rest / this._speed, true);
  }

  finish(): void {
    this.emit(TablePackEventType.Done);
    TickMgr.Ins.removeLateTicker(this);
    this.onDone?.();
    this.offAll();
  }

  private load(reader: ByteReader, read: (table: KeyValueTable) => void): boolean {
    this.begin(reader);
    const isRead = this.attempt(() => {
      this.readHeader();
      for (const table of sections) {
        this.openSection();
        read(table);
        if (reader.offset !== this._end) throw new RangeError(`Its section ends at ${reader.offset}, not ${this._end}`);
      }
    });
    if (isRead) this.emit(TablePackEventType.Done);
    this.offAll();
    return isRead;
  }

  private begin(reader: ByteReader): void {
    this._buffer = reader;
    this.emit(TablePackEventType.Start);
  }

  private readHeader(): void {
    TablePackLoader.version = this._buffer.readInt();
    TablePackLoader.branch = this._buffer.readString();
  }

  private openSection(): void {
    const reader = this._buffer;
    const length = reader.readInt();
    this._count = reader.readInt();
    this._end = reader.offset + length;
  }

  /** Skips what a section has too much of. An empty one is done when it is opened. */
  private nextSection(): void {
    const reader = this._buffer;
    if (reader.offset !== this._end) {
      this.emit(TablePackEventType.Failed);
      reader.offset = this._end;
    }
    this._dic.shift();
    if (!this._dic.length || reader.atEnd()) return;
    this.openSection();
    if (this._count <= 0) this.nextSection();
  }

  /** A package that is cut off ends the load. */
  private attempt(read: () => void): boolean {
    try {
      read();
      return true;
    } catch (error) {
      Logger.error('The language package is damaged', error);
      this.emit(TablePackEventType.Failed);
      TickMgr.Ins.removeLateTicker(this);
      return false;
    }
  }
}
