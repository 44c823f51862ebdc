import { beforeEach, expect, test, vi } from 'vitest';
import { BagModule } from '../../bag/BagModule';
import { fill } from '../../core/tables/testing';
import { EntityType } from '../../data/EntityType';
import { IconStyle } from '../../data/IconStyle';
import { RedDotKey } from '../../data/RedDotKey';
import { Prefab } from '../../engine/assets/Prefab';
import { instantiate } from '../../engine/instantiate';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { RewardParser } from '../../net/entity/RewardParser';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { SReward } from '../../net/records/SReward';
import { NetSession } from '../../net/session/NetSession';
import { noteRequests } from '../../net/session/testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { RoleModule } from '../RoleModule';
import { RoleModuleEventType as EventType } from '../RoleModuleEventType';
import { roleInfo } from '../testing';
import prefab from './AvatarFrame.prefab';
import { AvatarFrameComponent } from './AvatarFrameComponent';
import { FrameMsg } from './FrameMsg';
import { FrameProxy } from './FrameProxy';
import './FrameRewardHandler';
import './HeadFrameData';
import { HeadFrameModule } from './HeadFrameModule';
import { HeadFrameTable } from './HeadFrameTable';

beforeEach(() => {
  vi.spyOn(EntityFactory.Ins, 'checkCost').mockImplementation(costs =>
    costs.every(([, code = 0, need = 0]) => BagModule.Ins.itemCount(code) >= need),
  );
  fill(
    HeadFrameTable,
    [1, '[[3,501,2]]', 3, 0, 'head_frame_1', '', '', '青云'],
    [2, '', 6, 0, 'head_frame_2', '', '', '活动'],
    [3, '[]', 5, 0, '', 'daiji', 'frame_fire', '烈焰'],
  );
  FrameProxy.Ins;
});

const hasDot = () => RedDotMgr.Ins.hasDot(RedDotKey.HeadFrame);
function receive(command: 'frameList' | 'framePush', fields: object) {
  const { cmd, message } = FrameMsg.commands[command].in;
  NetSession.Ins.getHandler(FrameMsg.id, cmd)!.callback!(ProtoCodec.create(message, fields), []);
}
const owned = () => [1, 2, 3].filter(code => HeadFrameModule.Ins.getFrame(code));

test('the dot tells of a frame that the player can pay, and only of those that have a price', () => {
  const frames = HeadFrameModule.Ins;
  const requests = noteRequests(FrameMsg);
  frames.onLogin();
  frames.refreshFrameDot();
  expect([hasDot(), requests]).toEqual([false, [['frameList', undefined]]]);
  BagModule.Ins.addItem({ code: 501, num: 2 });
  expect(hasDot()).toBe(true);
  receive('frameList', { frames: [{ frameId: 1 }] });
  expect(hasDot()).toBe(false);
  frames.signOut();
  BagModule.Ins.addItem({ code: 501, num: 2 });
  expect([hasDot(), owned()]).toEqual([false, []]);
});

test('an answer adds frames, a push replaces them and says which one is worn', () => {
  RoleModule.Ins.setRoleInfo(roleInfo({ frame: '1' }));
  receive('frameList', { frames: [{ frameId: 1 }, { frameId: 2 }] });
  receive('frameList', {});
  receive('frameList', { frames: [{ frameId: 3 }] });
  expect(owned()).toEqual([1, 2, 3]);
  receive('framePush', { frames: [{ frameId: 2 }], frame: '2' });
  expect([owned(), RoleModule.Ins.info!.frame]).toEqual([[2], '2']);
  receive('framePush', {});
  expect([owned(), RoleModule.Ins.info!.frame]).toEqual([[], '']);
});

test('a frame comes as a reward, also once more with a longer time', () => {
  const news = vi.fn();
  HeadFrameModule.Ins.on(EventType.FrameIdChanged, (_, args) => news(...args), {});
  const reward = (expireTime: number) => ProtoCodec.create(SReward, { frames: [{ frameId: 1, expireTime }, {}] });
  RewardParser.Ins.apply(reward(5), undefined, false);
  RewardParser.Ins.apply(reward(9), undefined, false);
  expect([HeadFrameModule.Ins.getFrame(1)?.expireTime, news.mock.calls]).toEqual([9, [[1], [1]]]);
});

test('as a thing it looks like its picture', () => {
  const icon = (code: number) => EntityFactory.Ins.create({ kind: EntityType.HeadFrame, code, num: 1 })!;
  expect(icon(2).displayConfig(IconStyle.Normal)).toMatchObject({
    icon: 'shuzhi/head_frame_2',
    name: '头像框',
    frame: 'shuzhi/quality/frame_6',
    num: 1,
  });
  expect(icon(9).icon).toBe('');
  expect(() => (icon(9) as unknown as { modelConfig: object }).modelConfig).toThrow('code 9');
});

test('a frame is a picture or moves, and one that nobody knows changes nothing', () => {
  const frame = instantiate(new Prefab(prefab)).getComponent(AvatarFrameComponent)!;
  const shown = () => {
    const part = frame.node.children.find(({ active }) => active)!;
    return (part.getComponent(GameSprite) ?? part.getComponent(SpinePlayer))!.source;
  };
  const looks = [1, 9, 3, 0].map(code => {
    frame.code = code;
    return shown();
  });
  expect(looks).toEqual([
    'shuzhi/head_frame_1',
    'shuzhi/head_frame_1',
    'res/effect/frame_fire/frame_fire',
    'shuzhi/head_frame',
  ]);
});
