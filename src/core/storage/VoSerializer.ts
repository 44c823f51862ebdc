/*
 * Chooses a codec by the runtime type of a value when writing and by the tag byte when reading. A
 * write asks nameOf for the kind, looks up the codec of that name and lets it fill a new
 * ByteWriter. A read takes one byte and leaves the rest to the codec of that tag. The container
 * codecs receive the same lookups, so nested values recurse through them.
 */
import { Color } from '../../engine/Color';
import { Vec2, Vec3 } from '../../engine/math';
import { nameOfClass } from '../../engine/registry';
import { ClassUtil } from '../base/ClassUtil';
import { single } from '../base/single';
import { ByteReader } from '../codec/ByteReader';
import { ByteWriter } from '../codec/ByteWriter';
import { containerCodecs } from './containerCodecs';
import { plainCodecs, type VoCodec } from './VoCodec';
import { VoValueType } from './VoValueType';

/** Turns values into bytes or text and back: plain ones, lists, dictionaries, objects of registered classes. */
export class VoSerializer {
  static get Ins() {
    return single(VoSerializer);
  }

  /** A value of any kind, with its tag. */
  private readonly any: VoCodec = {
    write: (writer, value) => this.codecOf(nameOf(value))!.write(writer, value),
    // Writes the tag here as well: in a container of mixed kinds it is what tells one item from
    // the next.
    writeValue: (writer, value) => this.any.write(writer, value),
    read: reader => this.codecOfTag(reader.readByte()).read(reader),
  };

  /**
   * Has to stand below `any`, because fields are initialised in order and the container codecs
   * keep the object they get here.
   */
  private readonly codecs: Partial<Record<VoValueType, VoCodec>> = {
    ...plainCodecs,
    ...containerCodecs({ any: this.any, nameOf, codecOf: name => this.codecOf(name) }),
  };

  toBytes(value: unknown): Uint8Array {
    return this.write(value).buffer;
  }

  /** The bytes as decimal numbers, "14,6,79 …": storage takes only texts. */
  toText(value: unknown): string {
    return this.write(value).toString();
  }

  /** Of the bytes or their text; undefined for nothing. */
  getVo<T = unknown>(data: Uint8Array | string | null | undefined): T | undefined {
    // Empty bytes and empty text end here, before a tag is read. A stored null has a tag of its
    // own and comes back as null.
    return data?.length ? (this.any.read(new ByteReader().init(data)) as T) : undefined;
  }

  codecOf(name: string): VoCodec | undefined {
    if (name === 'Any') return this.any;
    const codec = this.codecs[VoValueType[name as keyof typeof VoValueType]];
    // A name outside VoValueType is taken for a class. Registered classes share the Object codec,
    // which stores the class name itself.
    return codec ?? (ClassUtil.getClassByName(name) && this.codecs[VoValueType.Object]);
  }

  private codecOfTag(tag: VoValueType): VoCodec {
    const codec = this.codecs[tag];
    if (!codec) throw new TypeError(`No stored value begins with ${tag}`);
    return codec;
  }

  private write(value: unknown): ByteWriter {
    const writer = new ByteWriter();
    this.any.write(writer, value);
    return writer;
  }
}

/**
 * A number goes by Number even if it is whole; Int is chosen for bigints.
 */
const plainNames: Partial<Record<string, string>> = {
  undefined: 'Null',
  number: 'Number',
  bigint: 'Int',
  boolean: 'Boolean',
  string: 'String',
};

function nameOf(value: unknown): string {
  const plain = value === null ? 'Null' : plainNames[typeof value];
  if (plain) return plain;
  if (Array.isArray(value)) return 'Array';
  if (value instanceof Vec2) return 'Vec2';
  if (value instanceof Vec3) return 'Vec3';
  if (value instanceof Color) return 'Color';
  const cls = (value as object).constructor;
  if (!cls || Object.getPrototypeOf(value) === Object.prototype) return 'Object';
  // Functions and symbols end up with `false` here, so the error names their constructor, for
  // example Function.
  const name = typeof value === 'object' && nameOfClass(value as object);
  if (!name) throw new TypeError(`${cls.name} can't be stored: it isn't a registered class`);
  return name;
}
