import { readJson } from '../core/base/readJson';
import type { ActRecord } from './ActMsg';

const fields = ['startDt', 'endDt', 'content', 'skinId', 'extra', 'baseId'] as const;

/** An activity that the server has announced. Times are server seconds. */
export class ActInfo<Config = unknown> {
  startDt = 0;
  endDt = 0;
  /** The text of `config`. */
  content = '';
  skinId = 0;
  extra = '';
  /** The activity that this one is a variant of, or 0. */
  baseId = 0;
  private parsed?: { config: Config | null };

  constructor(readonly code: number) {}

  /** How the activity is configured. Each kind of activity has a form of its own. */
  get config(): Config | null {
    this.parsed ??= { config: readJson<Config>(this.content, `The configuration of activity ${this.code}`) ?? null };
    return this.parsed.config;
  }

  /** What the record lacks stays as it is. */
  update(record: Partial<ActRecord>): void {
    for (const field of fields) {
      if (record[field] !== undefined) Object.assign(this, { [field]: record[field] });
    }
    this.parsed = undefined;
  }
}
