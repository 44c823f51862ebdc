import { expect, test } from 'vitest';
import { activityDotKey, activityDotKeys, dotKeyName, miniGameDotKey, noticeDotKey, RedDotKey } from './RedDotKey';

test('family keys are made once, after the fixed ones, under the root of their family', () => {
  expect(activityDotKeys[335]).toBeUndefined();
  const community = activityDotKey(335);
  expect([community, miniGameDotKey(1), noticeDotKey(1), activityDotKey(335)]).toEqual([222, 223, 224, 222]);
  expect(activityDotKeys[335]).toBe(community);
  expect([noticeDotKey(0), activityDotKey(0), miniGameDotKey(0)]).toEqual([
    RedDotKey.NoticeFamily,
    RedDotKey.ActivityFamily,
    RedDotKey.MiniGameFamily,
  ]);
  expect([1, 222, 224, 225, 0].map(dotKeyName)).toEqual([
    'HeroPlacedGrow',
    'Activity335',
    'Notice1',
    undefined,
    undefined,
  ]);
});
