import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { CanyonHeroMsg } from './CanyonHeroMsg';
import { CanyonModule } from './CanyonModule';

type Request<K extends keyof Requests<typeof CanyonHeroMsg>> = Requests<typeof CanyonHeroMsg>[K];

@RegisterProxy
@RegisterClass('CanyonHeroProxy')
export class CanyonHeroProxy extends ServerProxy<typeof CanyonHeroMsg> {
  static get Ins() {
    return single(CanyonHeroProxy);
  }

  constructor() {
    const canyon = () => CanyonModule.Ins;
    super(CanyonHeroMsg, {
      getHeroes({ heroes }) {
        canyon().clearHeroStates(); // until now those of before were shown
        canyon().mergeHeroes(heroes);
      },
      heroesPush({ heroes }) {
        canyon().mergeHeroes(heroes);
        canyon().startRun();
      },
      heroesNotice: null,
      setFormation: ({ heroes }) => canyon().mergeHeroes(heroes),
      placeHero: ({ heroes }) => canyon().mergeHeroes(heroes),
      changeHero: ({ heroes }) => canyon().mergeHeroes(heroes),
    });
  }

  getHeroes(): void {
    this.send('getHeroes');
  }

  setFormation(msg: Request<'setFormation'>): void {
    this.send('setFormation', msg);
  }

  placeHero(msg: Request<'placeHero'>): void {
    this.send('placeHero', msg);
  }

  changeHero(msg: Request<'changeHero'>): void {
    this.send('changeHero', msg);
  }
}
