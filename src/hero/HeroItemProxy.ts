import { RegisterClass } from '../core/base/RegisterClass';
import { single } from '../core/base/single';
import { RewardParser } from '../net/entity/RewardParser';
import { RegisterProxy } from '../net/session/NetProxyRegistry';
import { ServerProxy } from '../net/session/ServerProxy';
import { HeroItemMsg } from './HeroItemMsg';
import { SummonModule } from './summon/SummonModule';
import { SummonModuleEventType } from './summon/SummonModuleEventType';

@RegisterProxy
@RegisterClass('HeroItemProxy')
export class HeroItemProxy extends ServerProxy<typeof HeroItemMsg> {
  static get Ins() {
    return single(HeroItemProxy);
  }

  constructor() {
    super(HeroItemMsg, {
      proposalInfo: null,
      // The player has paid for the proposal, so it is always taken.
      proposalMake: ({ info, cost }) => {
        this.confirmProposal({ uuid: info?.uuid ?? '', isReplace: true });
        RewardParser.Ins.apply(undefined, cost);
      },
      proposalConfirm({ reward, cost }) {
        RewardParser.Ins.apply(reward, cost, false);
        const hero = reward?.heros?.[0];
        if (hero) SummonModule.Ins.emit(SummonModuleEventType.HeroFromItem, hero.uuid);
      },
      itemExchange({ reward, cost }) {
        RewardParser.Ins.apply(reward, cost);
        SummonModule.Ins.emit(SummonModuleEventType.HeroItemDone);
      },
    });
  }

  requestProposalInfo(args?: unknown[]): void {
    this.send('proposalInfo', undefined, args);
  }

  /** Asks for another hero in place of this one. */
  requestProposal(msg: { uuid: string }, args?: unknown[]): void {
    this.send('proposalMake', msg, args);
  }

  confirmProposal(msg: { uuid: string; isReplace: boolean }, args?: unknown[]): void {
    this.send('proposalConfirm', msg, args);
  }

  /** Turns `num` of a hero's own items into items that serve all heroes. */
  exchangeItem(msg: { code: number; num: number }, args?: unknown[]): void {
    this.send('itemExchange', msg, args);
  }
}
