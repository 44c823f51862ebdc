import { beforeEach, expect, test, vi } from 'vitest';
import { toast } from '../../../core/open/toast';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { WebApi } from '../../../net/web/WebApi';
import { webPort } from '../../../net/web/webPort';
import { enterGame } from '../../../testing';
import { openView } from '../../../ui/view/testing';
import { RedeemCodePopup } from './RedeemCodePopup';

/** What the player is told. */
let told: string[];
/** The codes that reach the centre. */
let sent: unknown[];
/** What it says to them. */
let answers: string[];
let popup: RedeemCodePopup;

beforeEach(() => {
  [told, sent, answers] = [[], [], []];
  vi.spyOn(toast, 'show').mockImplementation(text => void told.push(text));
  enterGame();
  webPort.hosts = () => ({ getHost: () => 'http://centre', PtId: '1' });
  vi.spyOn(WebApi, 'get2').mockImplementation((_, params, done) => {
    sent.push(params.getByKey('code_id'));
    done?.(undefined, answers.shift());
  });
  popup = openView(RedeemCodePopup);
});

function send(code: string): void {
  popup['editBox'].string = code;
  tap(popup.g('btn_ope'));
}

test('codes are sent one after the other, and add nothing else to the request', () => {
  answers = ['{"success":1}', '{"success":0,"msg":"兑换码无效"}'];
  send('');
  send(' A B&gold=9');
  expect(popup['editBox'].string).toBe('');
  send('C');
  popup.close();
  popup = openView(RedeemCodePopup);
  expect(popup['editBox'].string).toBe('');
  send('D');
  clock.advance(4);
  send('E');
  expect(sent).toEqual(['A B＆gold=9', 'D', 'E']);
  expect(told).toEqual(['请输入内容', '兑换成功', '请求太频繁了', '兑换码无效', '请求失败']);
});

test('an answer that comes late leaves the next code alone', () => {
  let answer = () => {};
  vi.spyOn(WebApi, 'get2').mockImplementation((_, _params, done) => {
    answer = () => done?.(undefined, '{"success":1}');
  });
  send('A');
  popup['editBox'].string = 'B';
  answer();
  expect([popup['editBox'].string, told]).toEqual(['B', ['兑换成功']]);
});
