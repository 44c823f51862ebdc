/*
 * Drives PhoneBindPopup by taps and checks what the player is told, what the account service is
 * asked and whether the account ends up bound. The web is faked: `asked` notes each question and
 * `answers` supplies the replies in order. The tests cover the wait between messages, the outcomes
 * of a bind, the locked button and hosts that do the binding themselves.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { WebPage } from '../../boot/config/webNames';
import { toast } from '../../core/open/toast';
import { Switch, SwitchKey } from '../../data/SwitchKey';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { WebApi } from '../../net/web/WebApi';
import { webPort } from '../../net/web/webPort';
import { platformPort } from '../../platform/platformPort';
import { SDKMgr } from '../../platform/SDKMgr';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { RoleModule } from '../RoleModule';
import { PhoneBindPopup } from './PhoneBindPopup';

/** What the player is told. */
let told: string[];
/** What the account service is asked, and its answers. */
let asked: unknown[][];
let answers: (string | undefined)[];
let channel: string;
let switches: Record<string, unknown>;
let popup: PhoneBindPopup;

beforeEach(() => {
  [told, asked, answers, channel, switches] = [[], [], [], 'site', {}];
  vi.spyOn(toast, 'show').mockImplementation(text => void told.push(text));
  enterGame();
  // `channel` and `switches` are read at each call, so a test can change them after the window has
  // been opened.
  platformPort.config = () => ({ platformId: 0, channel, switches });
  webPort.hosts = () => ({ getHost: () => 'http://accounts', PtId: '1' });
  vi.spyOn(WebApi, 'get').mockImplementation((_, params, done) => {
    asked.push(['action', 'mobile', 'vcode'].map(name => params.getByKey(name)));
    // Replies before `get` returns. When the list has run out, the text is undefined, which stands
    // for a silent service.
    done?.(undefined, answers.shift());
  });
  // The time is static and would otherwise carry the wait from one test into the next.
  PhoneBindPopup.lastSendTime = 0;
  popup = openView(PhoneBindPopup);
});

function write(phone: string, code = '', name = ''): void {
  popup['et_phone'].string = phone;
  popup['et_code'].string = code;
  popup['et_name'].string = name;
}

test('a code can be sent once a minute, also by a window that was closed in between', () => {
  answers = ['{"code":200}', '{"code":5,"msg":"号码有误"}'];
  // No phone is written yet, so this tap brings a hint and doesn't start the wait.
  tap(popup.g('sendBtn'));
  write('138');
  tap(popup.g('sendBtn'));
  popup.close();
  clock.advance(20);
  popup = openView(PhoneBindPopup);
  // 60 - 20 leaves 40, or 39 if the clock has moved on by one more second.
  expect(popup['sendBtn'].string).toMatch(/^(39|40)秒$/);
  tap(popup.g('sendBtn'));
  expect(told).toEqual(['请输入手机号', '验证码发送成功', expect.stringMatching(/^发送频繁，请(39|40)秒后再试$/)]);
  clock.advance(40);
  expect(popup['sendBtn'].string).toBe('获取验证码');
  tap(popup.g('sendBtn'));
  // Four taps led to two questions: the first had no phone, and the third fell within the wait. No
  // vcode is sent when asking for a code, hence the undefined.
  expect([told.at(-1), asked]).toEqual(['号码有误', Array(2).fill([WebPage.phoneBinding, '138', undefined])]);
});

test.each<[string, string, string | undefined, string, boolean, number]>([
  ['the service agrees', 'site', '{"code":200}', '绑定成功', true, 1],
  ['the service refuses', 'site', '{"code":7,"msg":"验证码错误"}', '验证码错误', false, 1],
  ['the service has no words for it', 'site', '{"code":7}', '未知错误：7', false, 1],
  ['the service is silent', 'site', undefined, '未知错误：', false, 1],
  ['testers ask nobody', 'test', undefined, '绑定成功', true, 0],
])('a phone is bound when the service says so: %s', (_, where, answer, message, isBound, requests) => {
  channel = where;
  answers = [answer];
  // The fields are checked in the order phone, code, name, so the first two taps bring one hint
  // each and no question. The third has all it needs.
  write('138', '', '');
  tap(popup.g('bindBtn'));
  write('138', '1234', '');
  tap(popup.g('bindBtn'));
  write('138', '1234', '张三');
  tap(popup.g('bindBtn'));
  clock.advance(1);
  expect(told).toEqual(['请输入验证码', '请输入姓名', message]);
  // The window closes when the phone is bound and stays open after a refusal, so that the player
  // can correct the input.
  expect([RoleModule.Ins.isBound, popup.isOpen, asked.length]).toEqual([isBound, !isBound, requests]);
});

test('a second tap on the button waits for the answer', () => {
  const held: (() => void)[] = [];
  vi.spyOn(WebApi, 'get').mockImplementation((_, _params, done) => {
    // Keeps the reply back, so that the second tap falls in the time when the button is locked.
    held.push(() => done!(undefined, '{"code":7,"msg":"验证码错误"}'));
  });
  write('138', '1234', '张三');
  for (let i = 0; i < 2; i++) tap(popup.g('bindBtn'));
  expect(held.length).toBe(1);
  held[0]!();
  tap(popup.g('bindBtn'));
  // The refusal unlocked the button, so the third tap asks again. That question is still
  // unanswered, which is why there is one message.
  expect([held.length, told]).toEqual([2, ['验证码错误']]);
});

test('some hosts bind phones themselves', () => {
  switches = { [SwitchKey[Switch.PhoneBind]!]: 1 };
  const cmd = vi.spyOn(SDKMgr.Ins.sdk, 'cmd').mockImplementation((_, done) => done?.({ status: 'success' }));
  write('138', '1234', '张三');
  tap(popup.g('bindBtn'));
  // The host gets the phone and the code, but not the name.
  expect(cmd).toHaveBeenCalledWith(
    { kind: 'PhoneBind', subType: 'bind', data: { phone: '138', code: '1234' } },
    expect.anything(),
  );
  expect([RoleModule.Ins.isBound, asked]).toEqual([true, []]);
});
