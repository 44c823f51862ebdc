import { beforeEach, expect, test, vi } from 'vitest';
import { toast } from '../../core/open/toast';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { openView, startUI, troublesOf } from '../../ui/view/testing';
import type { HostCommand, HostMessage } from '../CmdType';
import { platformPort } from '../platformPort';
import { SDKMgr } from '../SDKMgr';
import { RecordBarView } from './RecordBarView';
import { RecordSharePopup } from './RecordSharePopup';
import { RecordStateType } from './RecordStateType';
import { ScreenRecorder } from './ScreenRecorder';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

let calls: unknown[];
let channel: string;

beforeEach(() => {
  [calls, channel] = [[], 'site'];
  platformPort.config = () => ({ platformId: 0, channel });
  vi.spyOn(toast, 'show').mockImplementation(text => void calls.push(text));
  const cmd = ({ subType }: HostCommand, done?: (answer: HostMessage) => void) => {
    calls.push(subType);
    done?.({});
  };
  vi.spyOn(SDKMgr.Ins.sdk, 'cmd').mockImplementation(cmd);
  for (const [name, type] of Object.entries(RecordStateType)) {
    if (typeof type === 'number') ScreenRecorder.Ins.on(type, () => calls.push(name), {});
  }
  startUI();
});

test('the host records, and in the end the player may share it', () => {
  const recorder = ScreenRecorder.Ins;
  recorder.startRecord();
  recorder.startRecord();
  recorder.onRecordStarted();
  tap(openView(RecordBarView).root!.find('bar/content/stopBtn')!);
  recorder.onRecordStopped();
  recorder.onRecordStopped();
  clock.advance(1);
  expect(calls).toEqual(['Idle', 'start', '录制中', 'Start', 'WaitEnd', 'stop', 'End']);
  calls = [];
  tap(openView(RecordSharePopup).root!.find('buttons/discardBtn')!);
  expect(calls).toEqual(['abort', '已放弃录屏']);
});

test('an error ends it', () => {
  ScreenRecorder.Ins.startRecord();
  ScreenRecorder.Ins.onRecordError();
  ScreenRecorder.Ins.stopRecord();
  expect(calls).toEqual(['Idle', 'start', 'Error', '录屏出现错误']);
});

test('the test channel has no host that would end it', () => {
  channel = 'test';
  ScreenRecorder.Ins.startRecord();
  ScreenRecorder.Ins.stopRecord();
  expect([calls, ScreenRecorder.Ins.isRecording]).toEqual([['Idle', 'start', 'End'], false]);
});

test.each(['RecordBarView', 'RecordSharePopup'])('%s leaves nothing behind', name => {
  expect(troublesOf(name)).toEqual([]);
});
