import { expect, test } from 'vitest';
import { Color } from '../../../engine/Color';
import { parseMarkup } from '../../../engine/text/markup';
import { RichTag, RichTextBuilder } from './RichTextBuilder';

const { wrap, getText, getImg, getBr } = RichTextBuilder;

test.each([
  [getText('文'), '<color=#725035><size=24>文</size></color>'],
  [getText('文', 28, '#fff', '', '', true, true, true), '<color=#fff><size=28><u><i><b>文</b></i></u></size></color>'],
  [wrap(RichTag.Color, '文'), '<color>文</color>'],
  [wrap(RichTag.Size, '文'), '<size=20>文</size>'],
  [wrap(RichTag.Outline, '文', Color.BLACK), '<outline color=#000000 width=1>文</outline>'],
  [wrap(RichTag.On, '文'), ''],
  [getImg('shuzhi/coin', '', 30), "<img src='shuzhi/coin' align=center/>"],
  [getBr(), '<br/>'],
])('%s', (markup, expected) => {
  expect(markup).toBe(expected);
});

test('the label reads what was written, whatever a parameter or path contains', () => {
  const param = `{"name":"O'Neil' click='destroy"}>`;
  const image = getImg("a'b", 'center', 30, 20);
  expect(parseMarkup(getText('查看', 22, '#ff0000', 'onLink', param) + image)).toEqual([
    { text: '查看', style: { color: new Color(255, 0, 0), fontSize: 22, click: { handler: 'onLink', param } } },
    { src: "a'b", align: 'center', width: 30, height: 20, offset: { x: 0, y: 0 }, click: undefined },
  ]);
});
