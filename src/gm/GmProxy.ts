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
type OnAnswer = (answer: GmAnswer) => void;
/** [kind, code, amount] */
export type Grant = readonly [kind: number, code: number, amount: number];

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
        (onAnswer as OnAnswer | undefined)?.(answer);
      },
    });
  }

  sendTestBattle(msg: Asked['testBattle']): void {
    this.send('testBattle', msg);
  }

  sendAddRewards(things: readonly Grant[]): void {
    this.send('AddRewards', { rewards: JSON.stringify(things) });
  }

  sendAddAttr(msg: Asked['AddAttr']): void {
    this.send('AddAttr', msg);
  }

  /** Has the server carry out the command with that word. `extra` becomes JSON, unless it is a text already. */
  sendGmCommand(cmd: string, extra?: string | object, onAnswer?: OnAnswer): void {
    const text = typeof extra === 'object' ? JSON.stringify(extra) : extra;
    this.send('command', text === undefined ? { cmd } : { cmd, extra: text }, [onAnswer]);
  }

  /** One of those that have no name here. */
  sendCommand(number: number, fields?: object): void {
    NetSession.Ins.send(GmMsg.id, number, fields);
  }
}
