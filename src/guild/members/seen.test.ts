import { expect, test, vi } from 'vitest';
import { TimeMgr } from '../../core/time/TimeMgr';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { PlayerBrief } from '../../net/records/PlayerBrief';
import { seenAgo } from '../../player/card/playerLines';
import { GuildPosition } from '../GuildEnum';
import { GuildMember } from '../GuildMsg';
import { sortedMembers } from './sortedMembers';

const { Master, Elder, Member } = GuildPosition;
const HOUR = 3600;
const DAY = 24 * HOUR;

test('who is there stands first, by position and power; the others by when they left', () => {
  const people = [
    ['left long ago', Master, 0, 1000],
    ['weak elder', Elder, 100],
    ['strong member', Member, 500],
    ['just left', Member, 0, 2000],
    ['member', Member, 400],
  ] as const;
  const members = people.map(([name, position, power, offlineDt = 0]) =>
    ProtoCodec.create(GuildMember, { position, player: { name, power, offlineDt } }),
  );
  const names = sortedMembers(members).map(member => member.player?.name);
  expect(names).toEqual(['weak elder', 'strong member', 'member', 'just left', 'left long ago']);
});

test.each([
  [0, '在线', '在线'],
  [13 * 60, '13分钟前', '13分钟前'],
  [5 * HOUR, '5小时前', '5小时前'],
  [3 * DAY, '3天前', '3天前'],
  [9 * DAY, '3天前', '9天前'],
  [70 * DAY, '1个月前', '1个月前'],
])('who has been away for %i s was seen %s as a member, %s as an applicant', (away, asMember, asApplicant) => {
  const now = TimeMgr.Ins.serverTime();
  vi.spyOn(TimeMgr.Ins, 'serverTime').mockReturnValue(now);
  const person = ProtoCodec.create(PlayerBrief, { offlineDt: away && now - away });
  expect([seenAgo(person, 3), seenAgo(person)]).toEqual([asMember, asApplicant]);
});
