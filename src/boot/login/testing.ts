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

/** Turns of the event loop in which a message reaches the world, and its answer the client. */
const TURNS = 5;
/** Web requests on their way. */
let waiting = 0;

/** The whole client on the headless screen. Web services, table files and sockets are the world's, pictures are plain. */
export function startGame(world: { url: string }, settings: AgentRecord = {}): void {
  clock.set(Date.now()); // the world has no other time, and new accounts are named after it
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
  const { fetch } = globalThis;
  globalThis.fetch = async (...request) => {
    waiting++;
    try {
      return await fetch(...request);
    } finally {
      waiting--;
    }
  };
  sessionPort.openSocket = url => {
    const socket = new WebSocket(url);
    socket.on('error', () => {}); // one that is closed early has an error that nobody else listens to
    return socket as unknown as globalThis.WebSocket;
  };
  setSideFileLoaders();
  const root = new Node('rootView');
  Object.assign(root.addComponent(Widget), { left: 0, right: 0, top: 0, bottom: 0 });
  root.addComponent(Main);
  engine.root.addChild(root);
}

/** Game time goes on, and the world has its turns. Its web services take no time. */
export async function pass(seconds: number): Promise<void> {
  for (let passed = 0; passed < seconds; passed += 0.1) {
    clock.advance(0.1);
    for (let turn = 0; turn < TURNS || waiting; turn++) await new Promise(resolve => setImmediate(resolve));
  }
}

/** The same until something has happened. */
export async function play(hasHappened: () => unknown, patience = 90): Promise<void> {
  for (let passed = 0; !hasHappened(); passed += 0.1) {
    if (passed > patience) throw new Error(`Nothing has happened for ${patience} seconds`);
    await pass(0.1);
  }
}
