import { expect, test } from 'vitest';
import { activityDotKey, activityDotKeys, dotKeyName, miniGameDotKey, noticeDotKey, RedDotKey } from './RedDotKey';

test('family keys are made once, after the fixed ones, under the root of their family', () => {
  expect(activityDotKeys[9335]).toBeUndefined();
  const first = activityDotKey(9335);
  expect(first).toBeGreaterThan(RedDotKey.ChatCrossServer);
  const [second, third] = [miniGameDotKey(9001), noticeDotKey(9001)];
  expect([second, third, activityDotKey(9335)]).toEqual([first + 1, first + 2, first]);
  expect(activityDotKeys[9335]).toBe(first);
  expect([noticeDotKey(0), activityDotKey(0), miniGameDotKey(0)]).toEqual([
    RedDotKey.NoticeFamily,
    RedDotKey.ActivityFamily,
    RedDotKey.MiniGameFamily,
  ]);
  expect([1, first, second, third, third + 1, 0].map(dotKeyName)).toEqual([
    'HeroPlacedGrow',
    'Activity9335',
    'MiniGameFamily9001',
    'Notice9001',
    undefined,
    undefined,
  ]);
});
