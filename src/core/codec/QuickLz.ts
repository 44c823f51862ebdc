/**
 * QuickLZ, as the servers and the asset build pack their data: levels 1 and 3 are read, level 3 is written.
 * A control word of 32 bits says for each item that follows whether it is a byte as it stands or a match,
 * that is a piece of what came before. The format stands in tests/data/quicklz/FORMAT.md.
 */

/** The last bytes always stand as they are. */
const Tail = 11;
const MinMatch = 3;
const MaxMatch = 258;
const MaxOffset = 0x1ffff;
/** No packed byte yields more than this: a match of 255 takes 3. */
const MaxRatio = 86;
/** Items to a control word; its top bit says where it ends. */
const Items = 31;

export function unpack(packed: Uint8Array): Uint8Array {
  const { isPacked, level, start, end, size } = readHeader(packed);
  if (!isPacked) return packed.slice(start, end);
  if (level !== 1 && level !== 3) throw new Error(`QuickLZ level ${level} is not supported`);
  const out = new Uint8Array(size);
  new Expansion(packed.subarray(start, end), out, level).run();
  return out;
}

/** Level 3. What does not get smaller is stored as it is. */
export function pack(bytes: Uint8Array): Uint8Array {
  const isLong = bytes.length > 200;
  const start = isLong ? 9 : 3;
  const out = new Uint8Array(start + bytes.length + 4 * (Math.floor(bytes.length / Items) + 1));
  let end = start + squeeze(bytes, out.subarray(start));
  const isPacked = end < start + bytes.length;
  if (!isPacked) {
    out.set(bytes, start);
    end = start + bytes.length;
  }
  out[0] = 0x40 | (3 << 2) | (isLong ? 2 : 0) | (isPacked ? 1 : 0);
  if (isLong) {
    write(out, 1, end, 4);
    write(out, 5, bytes.length, 4);
  } else {
    out[1] = end;
    out[2] = bytes.length;
  }
  return out.slice(0, end);
}

/** Takes, wherever there is one, the match with the last place that had the same three bytes. Gives the size. */
function squeeze(bytes: Uint8Array, out: Uint8Array): number {
  const lastPlace = new Int32Array(1 << 15).fill(-1);
  const matchEnd = bytes.length - Tail;
  let controlAt = 0;
  let control = 0;
  let items = 0;
  let to = 4;
  for (let at = 0; at < bytes.length; ) {
    if (items === Items) {
      write(out, controlAt, control | 0x80000000, 4);
      controlAt = to;
      to += 4;
      control = items = 0;
    }
    let length = 0;
    let offset = 0;
    if (at + MinMatch <= matchEnd) {
      const key = Math.imul(bytes[at]! | (bytes[at + 1]! << 8) | (bytes[at + 2]! << 16), 0x9e3779b1) >>> 17;
      const place = lastPlace[key]!;
      lastPlace[key] = at;
      offset = at - place;
      if (place >= 0 && offset <= MaxOffset) {
        const longest = Math.min(MaxMatch, matchEnd - at);
        while (length < longest && bytes[place + length] === bytes[at + length]) length++;
      }
    }
    if (length > MinMatch || (length === MinMatch && offset < 1 << 14)) {
      control |= 1 << items;
      to = writeMatch(out, to, offset, length);
      at += length;
    } else {
      out[to++] = bytes[at++]!;
    }
    items++;
  }
  write(out, controlAt, control | 0x80000000, 4);
  return to;
}

function writeMatch(out: Uint8Array, at: number, offset: number, length: number): number {
  if (length === MinMatch && offset < 1 << 6) return write(out, at, offset << 2, 1);
  if (length === MinMatch && offset < 1 << 14) return write(out, at, (offset << 2) | 1, 2);
  if (length < MinMatch + 16 && offset < 1 << 10) return write(out, at, (offset << 6) | ((length - 3) << 2) | 2, 2);
  if (length < 2 + 32) return write(out, at, (offset << 7) | ((length - 2) << 2) | 3, 3);
  return write(out, at, (offset << 15) | ((length - 3) << 7) | 3, 4);
}

function write(out: Uint8Array, at: number, value: number, count: number): number {
  for (let i = 0; i < count; i++) out[at++] = value >> (8 * i);
  return at;
}

function readHeader(packed: Uint8Array) {
  const flags = packed[0] ?? 0;
  const isLong = (flags & 2) !== 0;
  const start = isLong ? 9 : 3;
  const end = isLong ? read32(packed, 1) : packed[1]!;
  const size = isLong ? read32(packed, 5) : packed[2]!;
  const isPacked = (flags & 1) !== 0;
  const isSound = isPacked ? size <= (end - start) * MaxRatio : size === end - start;
  if (packed.length < start || end < start || end > packed.length || !isSound) {
    throw new Error(`Not a QuickLZ frame: ${packed.length} bytes`);
  }
  return { isPacked, level: (flags >> 2) & 3, start, end, size };
}

class Expansion {
  private at = 0;
  private to = 0;
  private from = 0;
  private length = 0;
  private readonly places: PlaceTable | undefined;

  constructor(
    private readonly stream: Uint8Array,
    private readonly out: Uint8Array,
    level: number,
  ) {
    if (level === 1) this.places = new PlaceTable(out);
  }

  run(): void {
    const { stream, out, places } = this;
    let control = 1;
    while (this.to < out.length) {
      if (control === 1) {
        control = read32(stream, this.at);
        this.at += 4;
      }
      if (control & 1) {
        if (places) this.readHashedMatch(places);
        else this.readMatch();
        this.copyMatch();
      } else if (this.to < out.length - Tail) {
        out[this.to++] = stream[this.at++]!;
        places?.enterUpTo(this.to - MinMatch);
      } else {
        this.copyTail(control);
      }
      control >>>= 1;
    }
    if (this.at > stream.length) throw corrupt();
  }

  private readHashedMatch(places: PlaceTable): void {
    const code = this.stream[this.at]! | (this.stream[this.at + 1]! << 8);
    this.from = places.at(code >> 4);
    this.length = (code & 15) + 2;
    this.at += 2;
    if (this.length === 2) this.length = this.stream[this.at++]!;
  }

  /** The low bits say which of five forms it has. */
  private readMatch(): void {
    const code = read32(this.stream, this.at);
    if ((code & 3) === 0) this.setMatch(1, (code & 0xff) >> 2, MinMatch);
    else if ((code & 3) === 1) this.setMatch(2, (code & 0xffff) >> 2, MinMatch);
    else if ((code & 3) === 2) this.setMatch(2, (code & 0xffff) >> 6, ((code >> 2) & 15) + 3);
    else if ((code & 127) !== 3) this.setMatch(3, (code >> 7) & MaxOffset, ((code >> 2) & 31) + 2);
    else this.setMatch(4, code >>> 15, ((code >> 7) & 255) + 3);
  }

  private setMatch(bytes: number, offset: number, length: number): void {
    this.at += bytes;
    this.from = this.to - offset;
    this.length = length;
  }

  private copyMatch(): void {
    const { out, to, length } = this;
    let { from } = this;
    const end = to + length;
    const isSound = from >= 0 && from < to && length >= MinMatch && end <= out.length && this.at <= this.stream.length;
    if (!isSound) throw corrupt();
    for (let i = to; i < end; i++) out[i] = out[from++]!; // byte by byte: the piece may run into itself
    this.to = end;
    this.places?.enterMatch(to, end);
  }

  /** The last bytes stand as they are, with room left for control words that nobody reads. */
  private copyTail(control: number): void {
    while (this.to < this.out.length) {
      if (control === 1) {
        control = 0x80000000;
        this.at += 4;
      }
      this.out[this.to++] = this.stream[this.at++]!;
      control >>>= 1;
    }
  }
}

/** At level 1 a match names its beginning by the hash of its first three bytes: the last place that had it. */
class PlaceTable {
  private readonly places = new Int32Array(4096).fill(-1);
  private entered = 0;

  constructor(private readonly out: Uint8Array) {}

  at(hash: number): number {
    return this.places[hash]!;
  }

  enterUpTo(last: number): void {
    while (this.entered <= last) {
      const at = this.entered++;
      const value = this.out[at]! | (this.out[at + 1]! << 8) | (this.out[at + 2]! << 16);
      this.places[((value >> 12) ^ value) & 4095] = at;
    }
  }

  /** Of a match only the beginning counts. */
  enterMatch(start: number, end: number): void {
    this.enterUpTo(start);
    this.entered = end;
  }
}

function read32(bytes: Uint8Array, at: number): number {
  return (bytes[at]! | (bytes[at + 1]! << 8) | (bytes[at + 2]! << 16) | (bytes[at + 3]! << 24)) >>> 0;
}

const corrupt = () => new Error('Corrupt QuickLZ data');
