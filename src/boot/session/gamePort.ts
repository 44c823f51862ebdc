import { EventDispatcher } from '../../core/events/EventDispatcher';
import { port } from '../../engine/port';
import { type EventOf, noEvent } from '../../ui/state/mainStatePort';

/** The account manager, as far as a running game needs it. It tells by `AgentEventType` how a connection ends. */
interface Agent extends EventDispatcher {
  /** What the game server said when the player entered. */
  readonly enterGameR?: { readonly sysDt: number };
  connectGameServer(): void;
  clear(): void;
}

class NoAgent extends EventDispatcher {
  connectGameServer(): void {}
  clear(): void {}
}

const noAgent: Agent = new NoAgent();

/** What the running game needs of the login, the features and the host. */
export const gamePort = port({
  agent: (): Agent => noAgent,
  /** A new day has begun at the server. */
  newDay: (): EventOf => noEvent,
  startLogin: (): void => {},

  /** 1 while the player streams. */
  liveState: (): number => 0,
  reportError: (_title: string, _text: string): void => {},
  /** The player leaves: nothing that the host's login gave may stay. */
  signOutHost: (): void => {},
  /** Starts the whole client anew. */
  restartHost: (): void => {},
});
