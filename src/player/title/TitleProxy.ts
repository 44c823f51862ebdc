import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { SummonerModule } from '../summoner/SummonerModule';
import { TitleModule } from './TitleModule';
import { TitleMsg } from './TitleMsg';

@RegisterProxy
@RegisterClass('TitleProxy')
export class TitleProxy extends ServerProxy<typeof TitleMsg> {
  static get Ins() {
    return single(TitleProxy);
  }

  constructor() {
    super(TitleMsg, {
      titleList: ({ titleItems }) => TitleModule.Ins.setTitles(titleItems, false),
      wearTitle: answer => TitleModule.Ins.onWearAnswer(answer),
      activateTitle: ({ gained, spent }) => RewardParser.Ins.apply(gained, spent, false),
      ownedPush: null,
      titlePush({ titleItems, summoner }) {
        TitleModule.Ins.setTitles(titleItems);
        if (summoner) SummonerModule.Ins.setInfo(summoner);
      },
    });
  }

  requestTitles(): void {
    this.send('titleList');
  }

  wearTitle(msg: { uuid: string }): void {
    this.send('wearTitle', msg);
  }

  /** Buys the title of that code. */
  activateTitle(msg: { id: number }): void {
    this.send('activateTitle', msg);
  }
}
