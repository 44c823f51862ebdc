import { ByteReader } from '../codec/ByteReader';
import { Dictionary } from '../collections/Dictionary';
import { Logger } from '../log/Logger';

export interface TextRecord {
  key: string;
  value: string;
}

export interface PackStepResult {
  /** Work units used. */
  doRow: number;
  /** Records read. */
  doCount: number;
}

/** Work units of one record. */
const RecordCost = 6;

/** One section of the language package: source texts and their translations. */
export class KeyValueTable {
  private records = new Dictionary<string, TextRecord>();
  private pending?: ByteReader;
  private pendingCount = 0;

  /** Only keeps the bytes; the first lookup reads them. */
  init(reader: ByteReader, length: number, count: number): void {
    this.pending = new ByteReader().init(reader.readBytes(length), reader.littleEndian);
    this.pendingCount = count;
  }

  /** Reads as many of the `count` records that are left as the budget allows, but at least one. */
  parse(reader: ByteReader, budget: number, count: number, out: PackStepResult): void {
    out.doCount = Math.min(Math.ceil(budget / RecordCost), count);
    out.doRow = out.doCount * RecordCost;
    this.readRecords(reader, out.doCount, count);
  }

  get store(): Dictionary<string, TextRecord> {
    this.ensureParsed();
    return this.records;
  }

  get(key: string): TextRecord | undefined {
    return (this.records.length ? this.records : this.store).getByKey(key);
  }

  clear(): void {
    this.records = new Dictionary();
    this.pending = undefined;
  }

  private readRecords(reader: ByteReader, n: number, count: number): void {
    for (let i = 0; i < n; i++) {
      const record = { key: reader.readString(), value: reader.readString() };
      this.records.overlay(record.key, record);
    }
    if (n === count) this.records.setReadOnly(true);
  }

  private ensureParsed(): void {
    const { pending, pendingCount } = this;
    if (!pending) return;
    this.pending = undefined;
    try {
      this.readRecords(pending, pendingCount, pendingCount);
    } catch (error) {
      Logger.error('A section of the language package is cut off', error);
    }
  }
}
