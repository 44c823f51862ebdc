export class JsonUtil {
  /** Null for an absent or empty text. */
  static parse<T = unknown>(text: string | null | undefined): T | null {
    return text ? JSON.parse(text) : null;
  }

  static stringify(value: unknown): string | null {
    return value === null || value === undefined ? null : JSON.stringify(value);
  }
}
