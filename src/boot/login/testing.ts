import { WebSocket } from 'ws';
import { centre } from '../../core/settings';
import { assetSettings } from '../../engine/assets/Bundle';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { Widget } from '../../engine/components/Widget';
import { useDrivers } from '../../engine/drivers';
import { engine } from '../../engine/Engine';
import { clock, files } from '../../engine/headless/drivers';
import { Node } from '../../engine/Node';
import { sessionPort } from '../../net/session/sessionPort';
import type { AgentRecord } from '../config/AgentRecord';
import { agentDefaults } from '../config/agentDefaults';
import { Main } from '../Main';
import { setSideFileLoaders } from '../start/sideFiles';
import '../../adventure/index';
import '../../adventure/home/HangupView';
import '../../adventure/home/MainMenuView';
import '../../bag/index';
import '../../net/entity/index';
import '../../platform/fillPorts';
import '../../player/index';

registerPrefabs(import.meta.glob(['../**/*.prefab.ts', '../../{ui,adventure,bag}/**/*.prefab.ts'], { eager: true }));

/** Web requests that the world has not answered yet. */
const requests = new Set<Promise<unknown>>();
/** The client's connections, each with what ends the wait for the world. */
const sockets = new Map<WebSocket, () => void>();
/** Where the last game's time has come to. */
let latest = 0;

/** The whole client on the headless screen. Web services, table files and sockets are the world's, pictures are plain. */
export function startGame(world: { url: string }, settings: AgentRecord = {}): void {
  // The world has no other time. New accounts are named after it, so it never comes twice.
  clock.set(Math.max(Date.now(), latest + 1));
  globalThis.agent = { ...agentDefaults, centerUrl: world.url + centre.url, ...settings };
  assetSettings.remoteServer = world.url;
  files.standIns = true;
  useDrivers({
    files: Object.assign(Object.create(files), {
      bytes(url: string, done: (error?: Error, bytes?: Uint8Array) => void) {
        fetch(url)
          .then(async answer => new Uint8Array(await answer.arrayBuffer()))
          .then(bytes => done(undefined, bytes), done);
      },
    }),
  });
  const plainFetch = globalThis.fetch;
  globalThis.fetch = (...request) => {
    const answer = plainFetch(...request).then(async whole => new Response(await whole.arrayBuffer(), whole));
    const wait = answer.catch(() => {}).finally(() => requests.delete(wait));
    requests.add(wait);
    return answer;
  };
  sessionPort.openSocket = url => {
    const socket = new WebSocket(url);
    sockets.set(socket, () => {});
    for (const event of ['open', 'pong', 'error', 'close']) socket.on(event, () => sockets.get(socket)?.());
    socket.on('close', () => sockets.delete(socket));
    return socket as unknown as globalThis.WebSocket;
  };
  setSideFileLoaders();
  const root = new Node('rootView');
  root.setSize(720, 1280);
  Object.assign(root.addComponent(Widget), { centerX: 0, top: 0, bottom: 0 });
  root.addComponent(Main);
  engine.root.addChild(root);
}

/** Game time goes on. It stands still while the world answers, so that no time-out depends on how busy the machine is. */
export async function pass(seconds: number): Promise<void> {
  for (let passed = 0; passed < seconds; passed += 0.1) {
    clock.advance(0.1);
    do {
      await Promise.all([...requests, ...[...sockets.keys()].map(reachWorld)]);
      await new Promise(resolve => setImmediate(resolve));
    } while (requests.size);
    latest = clock.now();
  }
}

/** Until a connection stands or has ended. An open one brings back a ping, after the answers to what was sent before. */
function reachWorld(socket: WebSocket): Promise<void> {
  return new Promise(resolve => {
    sockets.set(socket, resolve);
    if (socket.readyState === WebSocket.OPEN) socket.ping();
  });
}

/** The same until something has happened. */
export async function play(hasHappened: () => unknown, patience = 90): Promise<void> {
  for (let passed = 0; !hasHappened(); passed += 0.1) {
    if (passed > patience) throw new Error(`Nothing has happened for ${patience} seconds`);
    await pass(0.1);
  }
}
