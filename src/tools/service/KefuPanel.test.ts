import { expect, test, vi } from 'vitest';
import { toast } from '../../core/open/toast';
import { Switch, type SwitchKey } from '../../data/SwitchKey';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { tap } from '../../engine/headless/touch';
import { CmdType } from '../../platform/CmdType';
import { SDKMgr } from '../../platform/SDKMgr';
import { openView, troublesOf } from '../../ui/view/testing';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { KefuPanel } from './KefuPanel';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

function open(switches: Partial<Record<SwitchKey, string | number>>): KefuPanel {
  vi.spyOn(SDKMgr.Ins, 'getSwitch').mockImplementation((key, byDefault) => (switches[key] ?? byDefault) as never);
  return openView(KefuPanel);
}

const { KefuLine, KefuLine2, KefuImg, Kefu } = Switch;

test.each<[name: string, switches: Parameters<typeof open>[0], texts: string[]]>([
  ['a contact', { [KefuLine]: '客服QQ,123' }, ['客服QQ', '123', '复制客服QQ']],
  ['a contact without a value', { [KefuLine]: '客服QQ' }, ['客服QQ', '', '复制客服QQ']],
  ['a bare number', { [KefuLine]: 4001234 }, ['4001234', '', '复制4001234']],
  [
    'two contacts and a chat',
    { [KefuLine]: '电话,1', [KefuLine2]: '客服QQ,2', [Kefu]: 1 },
    ['电话', '1', '复制电话', '客服QQ', '2', '复制客服QQ', '联系在线客服'],
  ],
  ['a picture in place of the contacts', { [KefuLine]: '电话,1', [KefuImg]: 'qr', [Kefu]: 1 }, ['联系在线客服']],
  ['that there is nothing', {}, ['暂无联系方式']],
])('it shows %s', (_, switches, texts) => {
  const labels = open(switches).root!.getComponentsInChildren(GameLabel);
  expect(labels.filter(({ node }) => node.activeInHierarchy).map(({ string }) => string)).toEqual([
    '联系客服',
    ...texts,
  ]);
});

test('a contact is copied, and the chat is the host’s', () => {
  const panel = open({ [KefuLine]: '电话,1', [KefuLine2]: '客服QQ,2', [Kefu]: 1 });
  const { sdk } = SDKMgr.Ins;
  const show = vi.spyOn(toast, 'show').mockImplementation(() => {});
  const cmd = vi.spyOn(sdk, 'cmd').mockImplementation(() => {});
  vi.spyOn(sdk, 'copyText').mockImplementation((text, done) => done?.(text === '2'));
  for (const name of ['copyBtn1', 'copyBtn2', 'onlineBtn']) tap(panel.g(name));
  expect(show.mock.calls).toEqual([['复制失败'], ['复制成功']]);
  expect(cmd).toHaveBeenCalledExactlyOnceWith({ kind: CmdType.CustomerService });
});

test('it leaves nothing behind', () => {
  expect(troublesOf('KefuPanel')).toEqual([]);
});
