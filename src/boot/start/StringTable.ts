const ENTRY = 8;

/**
 * Texts by number. The file begins with the length of its header in 8 digits; the rest of the header says for each text
 * where it begins behind it, in 5 hexadecimal digits, and how long it is, in 3 decimal ones.
 */
export class StringTable {
  readonly headerLength: number;
  private readonly known: string[] = [];

  constructor(private readonly file: string) {
    this.headerLength = Number(file.slice(0, ENTRY));
  }

  get(index: number): string {
    return (this.known[index] ??= this.read(ENTRY * (index + 1)));
  }

  private read(entry: number): string {
    const start = this.headerLength + Number.parseInt(this.file.slice(entry, entry + 5), 16);
    return this.file.slice(start, start + Number(this.file.slice(entry + 5, entry + ENTRY)));
  }
}
