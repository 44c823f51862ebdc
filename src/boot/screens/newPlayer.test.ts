import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startWorld } from '../../../world/main';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { LoginStateType } from '../../data/LoginStateType';
import { tap } from '../../engine/headless/touch';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { Gloamix } from '../../ui/widgets/Gloamix';
import { LoginFlowEventType } from '../config/LoginFlowEventType';
import { AgentMgr } from '../login/AgentMgr';
import { LoginFlow } from '../login/LoginFlow';
import { play, startGame } from '../login/testing';
import { LoginSceneView } from './LoginSceneView';
import type { LoginServerItem } from './LoginServerItem';
import { ServerListView } from './ServerListView';

let world: Awaited<ReturnType<typeof startWorld>>;

beforeAll(async () => {
  world = await startWorld();
});
afterAll(() => world.close());
beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});

const scene = () => UIMgr.Ins.getView(LoginSceneView);
/** The title screen has gone, and the player is on that server. */
const isOn = (server: number) =>
  !scene() && LoginFlow.Ins.state === LoginStateType.MainEntered && AgentMgr.Ins.currentServer?.s_id === server;

/** Waits until the player can begin; gives the server that is offered. */
async function offeredServer(): Promise<string> {
  await play(() => scene()?.getElm('lb_desc')?.getComponent(GameLabel)?.string === '点击开始游戏');
  return scene()!.g('serverBtn').getChild('label')!.getComponent(GameLabel)!.string;
}

async function choose(server: number): Promise<void> {
  const cells = () => UIMgr.Ins.getView(ServerListView)?.c('servers', LayoutListView<LoginServerItem>);
  const place = () => cells()?.items.findIndex(({ info }) => info.s_id === server) ?? -1;
  await play(() => UIMgr.Ins.isShown(ServerListView) && place() >= 0 && cells()!.childAt(place()));
  tap(cells()!.childAt(place())!);
}

test('one tap is enough as soon as there is a button, also while the first toast comes', async () => {
  startGame(world);
  let isDead: boolean | undefined;
  const look = () => void (isDead = Gloamix.Ins.viewLoading);
  LoginFlow.Ins.on(LoginFlowEventType.AccountReady, look, look);
  await play(() => scene()?.getElm('startHint'));
  tap(scene()!.g('startHint'));
  await play(() => isOn(12));
  expect(isDead).toBe(false);
});

test('who opens the list of servers before the account is logged in gets it all the same', async () => {
  startGame(world);
  await play(() => UIMgr.Ins.isOpen('LoginSceneView'));
  UIMgr.Ins.open(ServerListView, ViewLayerType.Window);
  expect(AgentMgr.Ins.account).toBe('');
  await choose(11);
  await play(() => isOn(11));
});

test('a new player chooses a server, plays there, and changes to another one in the game', async () => {
  vi.stubEnv('WORLD_STATE', 'newcomer'); // whom no story holds up
  startGame(world);
  expect(await offeredServer()).toBe('11-12区 12服');
  tap(scene()!.g('serverBtn'));
  await choose(11);
  await play(() => isOn(11));

  UIMgr.Ins.open(ServerListView, ViewLayerType.Window);
  await play(() => UIMgr.Ins.isShown(ServerListView));
  tap(UIMgr.Ins.getView(ServerListView)!.c('groups', LayoutListView).childAt(1)!);
  await choose(12);
  expect(await offeredServer()).toBe('11-12区 12服');
  tap(scene()!.g('startHint'));
  await play(() => isOn(12));
});
