import { RegisterClass } from '../core/base/RegisterClass';
import { single } from '../core/base/single';
import { RewardParser } from '../net/entity/RewardParser';
import type { Decoded } from '../net/message/message';
import type { Requests } from '../net/message/serverModule';
import { RegisterProxy } from '../net/session/NetProxyRegistry';
import { NetSession } from '../net/session/NetSession';
import { ServerProxy } from '../net/session/ServerProxy';
import { GmMsg } from './GmMsg';

type Asked = Requests<typeof GmMsg>;
/** What a command has brought about. */
export type GmAnswer = Decoded<(typeof GmMsg.commands.command.in)['message']>;

@RegisterProxy
@RegisterClass('GmProxy')
export class GmProxy extends ServerProxy<typeof GmMsg> {
  static get Ins() {
    return single(GmProxy);
  }

  constructor() {
    const credit = ({ reward }: { reward?: Parameters<RewardParser['apply']>[0] }) => RewardParser.Ins.apply(reward);
    super(GmMsg, {
      addItem: credit,
      addHero: null,
      unused: null,
      addExp: credit,
      addVit: null,
      addPet: null,
      testBattle: null,
      Test: null,
      addRole: null,
      AddRewards: credit,
      AddAttr: null,
      command(answer, [onAnswer]) {
        RewardParser.Ins.apply(answer.reward, answer.cost);
        if (typeof onAnswer === 'function') onAnswer(answer);
      },
    });
  }

  // `args` come back with the answer.

  sendAddItem(msg: Asked['addItem'], args?: unknown[]): void {
    this.send('addItem', msg, args);
  }

  sendAddHero(msg: Asked['addHero'], args?: unknown[]): void {
    this.send('addHero', msg, args);
  }

  sendAddExp(msg: Asked['addExp'], args?: unknown[]): void {
    this.send('addExp', msg, args);
  }

  sendAddVit(msg: Asked['addVit'], args?: unknown[]): void {
    this.send('addVit', msg, args);
  }

  sendAddPet(msg: Asked['addPet'], args?: unknown[]): void {
    this.send('addPet', msg, args);
  }

  sendTestBattle(msg: Asked['testBattle'], args?: unknown[]): void {
    this.send('testBattle', msg, args);
  }

  sendTest(msg: Asked['Test'], args?: unknown[]): void {
    this.send('Test', msg, args);
  }

  sendAddRole(msg: Asked['addRole'], args?: unknown[]): void {
    this.send('addRole', msg, args);
  }

  sendAddRewards(msg: Asked['AddRewards'], args?: unknown[]): void {
    this.send('AddRewards', msg, args);
  }

  sendAddAttr(msg: Asked['AddAttr'], args?: unknown[]): void {
    this.send('AddAttr', msg, args);
  }

  /** Any command by its word. Who leaves a function hears of the answer, when what it brings is credited. */
  sendGmCommand(msg: Asked['command'], args?: [onAnswer?: (answer: GmAnswer) => void]): void {
    this.send('command', msg, args);
  }

  /** One of those that have no name here. */
  sendCommand(number: number, fields?: object, args?: unknown[]): void {
    NetSession.Ins.send(GmMsg.id, number, fields, args);
  }
}
