import { expect, test } from 'vitest';
import { tableText } from '../../../world/tables/packTables';
import { plainText } from '../../engine/text/markup';
import { MsgTemplateTable } from '../chat/MsgTemplateTable';
import { storyText } from './storyText';

test.each([
  ['[["<img src=x>"],["B"]]', '<img src=x>邀灵仆B对坐'],
  ['[[""],["B"]]', '邀灵仆对坐'],
  ['[["A"]]', 'A邀灵仆对坐'],
  ['{oops', '邀灵仆对坐'],
])('a story with %s tells “%s”', (content, text) => {
  MsgTemplateTable.parse(tableText('MsgTemplateTable'));
  expect(plainText(storyText(101, content))).toMatch(new RegExp(`^${text}`));
});
