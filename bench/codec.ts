import protobuf from 'protobufjs';
import { i32, i64, list, message, text, u32, u64 } from '../src/net/message/message';
import { ProtoCodec } from '../src/net/message/ProtoCodec';
import { type BenchRow, callsPerSecond } from './BenchRow';

const SHARE = 0.85;
// as in the release: here an imported name is looked up at each use
const { encode, decode } = ProtoCodec;

const MailInfo = message({
  uuid: text(1),
  key: u32(2),
  content: text(3),
  sendTime: i64(4),
  expireTime: i64(5),
  status: i64(6),
});
const Hero = message({
  uuid: text(1),
  code: u32(2),
  level: u32(3),
  exp: u64(4),
  pos: u32(6),
  skills: list(10, u32),
  power: u64(20),
});

/** The same messages for protobufjs, which turns them into code at run time. */
const { root } = protobuf.parse(`
  message Id { optional int32 err = 1; optional int32 id = 2; }
  message MailInfo {
    optional string uuid = 1; optional uint32 key = 2; optional string content = 3;
    optional int64 sendTime = 4; optional int64 expireTime = 5; optional int64 status = 6;
  }
  message Mails { optional int32 err = 1; repeated MailInfo mails = 2; }
  message Hero {
    optional string uuid = 1; optional uint32 code = 2; optional uint32 level = 3; optional uint64 exp = 4;
    optional uint32 pos = 6; repeated uint32 skills = 10 [packed = true]; optional uint64 power = 20;
  }
  message Heroes { optional int32 err = 1; repeated Hero heroes = 2; }`);

const upTo = <T>(count: number, make: (i: number) => T) => Array.from({ length: count }, (_, i) => make(i));

const cases = [
  { name: 'Id', ours: message({ err: i32(1), id: i32(2) }), value: { err: 0, id: 7 } },
  {
    name: 'Mails',
    ours: message({ err: i32(1), mails: list(2, MailInfo) }),
    value: {
      err: 0,
      mails: upTo(30, i => ({
        uuid: `6f94c2090413${1000 + i}`,
        key: i,
        content: '["恭喜您获得奖励",12]',
        sendTime: 1724140800 + i,
        expireTime: 1726732800,
        status: 1,
      })),
    },
  },
  {
    name: 'Heroes',
    ours: message({ err: i32(1), heroes: list(2, Hero) }),
    value: {
      err: 0,
      heroes: upTo(60, i => ({
        uuid: `10023_${90000 + i}`,
        code: 2000000 + i,
        level: 3 * i,
        exp: 123456789 * i,
        pos: i % 6,
        skills: [100001 + i, 100002, 17],
        power: 9876543 + i,
      })),
    },
  },
];

export default async function bench(): Promise<BenchRow[]> {
  const rows: BenchRow[] = [];
  for (const { name, ours, value } of cases) {
    const theirs = root.lookupType(name);
    const bytes = theirs.encode(value).finish();
    if (Buffer.compare(bytes, ProtoCodec.encode(value, ours).finish())) throw new Error(`${name} is written otherwise`);
    const unit = `messages of ${bytes.length} bytes a second`;
    const add = (work: string, [value, peer]: number[]) =>
      rows.push({
        name: `${work} ${name}`,
        value: value!,
        unit,
        peer: peer!,
        limit: `at least ${SHARE} times protobufjs`,
        ok: value! >= SHARE * peer!,
      });
    add(
      'write',
      callsPerSecond(
        () => encode(value, ours).finish(),
        () => theirs.encode(value).finish(),
      ),
    );
    const plain = new Uint8Array(bytes); // as a socket gives it
    add(
      'read',
      callsPerSecond(
        () => decode(ours, plain),
        () => theirs.decode(bytes),
      ),
    );
  }
  return rows;
}
