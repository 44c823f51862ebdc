/*
 * Stores containers and objects so that items of one kind share a single kind name in the header
 * and carry no tags of their own. The header is followed by a block with its length in front,
 * which the readers take off the stream as a whole before they decode it. An unknown class
 * therefore costs the container or object it belongs to, while the values after it are still read.
 * Nested values go back to the serializer through the lookups passed in.
 */
import { ClassUtil } from '../base/ClassUtil';
import { ByteReader } from '../codec/ByteReader';
import type { ByteWriter } from '../codec/ByteWriter';
import { Dictionary, type Key } from '../collections/Dictionary';
import { List } from '../collections/List';
import { Logger } from '../log/Logger';
import { type VoCodec, voCodec } from './VoCodec';
import { VoValueType } from './VoValueType';

/** What containers need to know of the values in them. */
interface ValueNames {
  /** Reads and writes values with their tags. */
  readonly any: VoCodec;
  /** Fails for a value that can't be stored. */
  nameOf(value: unknown): string;
  codecOf(name: string): VoCodec | undefined;
}

const isPresent = (value: unknown) => value !== null && value !== undefined;

/** Arrays, lists, dictionaries and objects. */
export function containerCodecs(names: ValueNames): Partial<Record<VoValueType, VoCodec>> {
  /** All elements go by one name. Where they differ they carry their tags, else numbers among texts would turn into texts. */
  function commonName(values: unknown[]): string | undefined {
    // Absent items have no say: [1, null, 2] yields Number alone and needs no tags. With nothing
    // present, `first` is undefined.
    const [first, ...others] = [...new Set(values.filter(isPresent).map(names.nameOf))];
    // Codecs are compared, not names: two registered classes differ in name but share the Object
    // codec, so a list of both still goes without tags, under the name of its first item.
    return others.some(name => names.codecOf(name) !== names.codecOf(first!)) ? 'Any' : first;
  }

  function readCodec(reader: ByteReader): VoCodec | undefined {
    const name = reader.readString();
    const codec = names.codecOf(name);
    // 'unknown' is what the writers put into the header of an empty container, so it is no error.
    if (!codec && name !== 'unknown') Logger.error(`Stored values of the unknown class ${name} are left out`);
    return codec;
  }

  function writeItems(writer: ByteWriter, items: unknown[]): void {
    const name = commonName(items);
    // [] and [undefined] are both stored as count 0 under 'unknown', with no block behind.
    writer.writeInt(name ? items.length : 0);
    writer.writeString(name ?? 'unknown');
    if (!name) return;
    const codec = names.codecOf(name)!;
    writeBlock(writer, () => {
      for (const item of items) writeOptional(writer, codec, item);
    });
  }

  function readItems(reader: ByteReader): unknown[] | undefined {
    const count = reader.readInt();
    // Read even for a count of 0, since the name is always stored and the reader must stand behind
    // it for the next value.
    const codec = readCodec(reader);
    if (!count) return [];
    // Taken before the codec is checked, so that the outer reader is past the block even if the
    // items can't be read.
    const block = readBlock(reader, count);
    return codec && Array.from({ length: count }, () => readOptional(block, codec));
  }

  function writeEntries(writer: ByteWriter, dictionary: Dictionary<Key, unknown>): void {
    const keys = dictionary.getKeys().toArray();
    const keyName = commonName(keys);
    const valueName = commonName(dictionary.getValues().toArray());
    // One side without a name is enough: a dictionary whose values are all absent is stored as
    // empty, keys included.
    const isEmpty = !keyName || !valueName;
    writer.writeInt(isEmpty ? 0 : keys.length);
    writer.writeString(isEmpty ? 'unknown' : keyName);
    writer.writeString(isEmpty ? 'unknown' : valueName);
    if (isEmpty) return;
    const [keyCodec, valueCodec] = [names.codecOf(keyName)!, names.codecOf(valueName)!];
    writeBlock(writer, () => {
      for (const key of keys) {
        // Keys carry no presence flag, unlike the values.
        keyCodec.writeValue(writer, key);
        writeOptional(writer, valueCodec, dictionary.getByKey(key));
      }
    });
  }

  function readEntries(reader: ByteReader): Dictionary<Key, unknown> | undefined {
    const count = reader.readInt();
    // Both names are read, the key's first, before either result is looked at; otherwise the
    // reader would stop in the middle of the header.
    const [keyCodec, valueCodec] = [readCodec(reader), readCodec(reader)];
    const dictionary = new Dictionary<Key, unknown>();
    if (!count) return dictionary;
    const block = readBlock(reader, count);
    if (!keyCodec || !valueCodec) return undefined;
    // The arguments are evaluated from left to right, which matches the stored order of key, flag
    // and value.
    for (let i = 0; i < count; i++) dictionary.add(keyCodec.read(block) as Key, readOptional(block, valueCodec));
    return dictionary;
  }

  function writeFields(writer: ByteWriter, value: object): void {
    writer.writeString(names.nameOf(value));
    writeBlock(writer, () => {
      for (const [name, field] of Object.entries(value)) {
        // A field left out here keeps, after reading, whatever the new instance starts with. A
        // null field is written with its tag and does come back as null.
        if (field === undefined) continue;
        writer.writeString(name);
        names.any.writeValue(writer, field);
      }
    });
  }

  function readFields(reader: ByteReader): object | undefined {
    const name = reader.readString();
    // There is no field count; the fields simply run to the end of this block, which is taken even
    // if the class turns out to be unknown.
    const fields = readBlock(reader);
    const value = ClassUtil.getIns(name) as Record<string, unknown> | undefined;
    if (!value) Logger.error(`A stored object of the unknown class ${name} is left out`);
    else while (!fields.atEnd()) value[fields.readString()] = names.any.read(fields);
    return value;
  }

  return {
    [VoValueType.Array]: voCodec(VoValueType.Array, writeItems, readItems),
    [VoValueType.List]: voCodec<List<unknown> | undefined>(
      VoValueType.List,
      (writer, list) => writeItems(writer, list!.toArray()),
      reader => {
        const items = readItems(reader);
        return items && new List<unknown>().addRange(items);
      },
    ),
    [VoValueType.Dictionary]: voCodec(VoValueType.Dictionary, writeEntries, readEntries),
    [VoValueType.Object]: voCodec(VoValueType.Object, writeFields, readFields),
  };
}

function writeOptional(writer: ByteWriter, codec: VoCodec, value: unknown): void {
  // In containers null and undefined both become a false flag, and both come back as undefined.
  writer.writeBoolean(isPresent(value));
  if (isPresent(value)) codec.writeValue(writer, value);
}

const readOptional = (reader: ByteReader, codec: VoCodec) => (reader.readBoolean() ? codec.read(reader) : undefined);

/** The byte length stands before the block, so that a reader can skip what it doesn't know. */
function writeBlock(writer: ByteWriter, write: () => void): void {
  const start = writer.offset;
  // Holds four bytes free, since the length is known only after `write` has run.
  writer.writeInt(0);
  write();
  const end = writer.offset;
  writer.offset = start;
  // The length leaves out its own four bytes. For the dictionary entry "a": 7 it is 5: two bytes
  // for the key, one for the flag, two for the text "7".
  writer.writeInt(end - start - 4);
  // Back to the end, or the next write would overwrite the block.
  writer.offset = end;
}

/** Each of its `count` values takes at least a byte. */
function readBlock(reader: ByteReader, count = 0): ByteReader {
  const length = reader.readInt();
  const bytes = reader.readBytes(length);
  // A count above the length can't be true, because each item writes at least its flag. The check
  // comes before a loop or an array of that size is started.
  if (bytes.length !== length || count > length) throw new RangeError(`Stored value is damaged at ${reader.offset}`);
  // The new reader has to be told the byte order of the outer one, or nested lengths could be read
  // the wrong way round.
  return new ByteReader().init(bytes, reader.littleEndian);
}
