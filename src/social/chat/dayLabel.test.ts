import { expect, test } from 'vitest';
import { GameMgr } from '../../boot/session/GameMgr';
import { dayLabel } from './dayLabel';

test.each([
  [0, '今天 7:00'],
  [8, '昨天 23:00'],
  [31, '昨天 0:00'],
  [32, '前天 23:00'],
  [56, '3天前'],
  [1000, '3天前'],
])('at seven in the morning, a message of %i hours ago is from %s', (hours, label) => {
  const now = Date.UTC(2026, 2, 5, 23) / 1000; // the 6th of March in China
  GameMgr.Ins.setServerTime(now, '+08');
  expect(dayLabel(now - hours * 3600)).toBe(label);
});
