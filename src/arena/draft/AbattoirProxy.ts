import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { EATYE } from '../../data/EATYE';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { NetSession } from '../../net/session/NetSession';
import { ServerProxy } from '../../net/session/ServerProxy';
import { AbattoirEvent } from './AbattoirEvent';
import { AbattoirModule } from './AbattoirModule';
import { AbattoirMsg } from './AbattoirMsg';

type Asked = Requests<typeof AbattoirMsg>;
/** What a request says besides the activity. */
type Says<K extends keyof Asked> = Omit<Asked[K], 'code'>;

const code = EATYE.Abattoir;

@RegisterProxy
@RegisterClass('AbattoirProxy')
export class AbattoirProxy extends ServerProxy<typeof AbattoirMsg> {
  static get Ins() {
    return single(AbattoirProxy);
  }

  constructor() {
    const arena = () => AbattoirModule.Ins;
    super(AbattoirMsg, {
      getInfo({ snapshot }) {
        arena().applyInfo(snapshot);
        arena().emit(AbattoirEvent.StateRefresh);
      },
      startRun({ snapshot }) {
        arena().applyInfo(snapshot);
        arena().emit(AbattoirEvent.StateRefresh);
      },
      chooseHero({ heroes, pick }, args) {
        arena().setPick(pick);
        arena().mergeHeroes(heroes);
        arena().emit(AbattoirEvent.HeroChosen, ...args);
      },
      saveTeam: ({ heroes }) => arena().mergeHeroes(heroes),
      findMatch({ enemyDeck, run }, [onFound]) {
        arena().setEnemyDeck(enemyDeck);
        arena().setRun(run);
        (onFound as (() => void) | undefined)?.();
      },
      challenge: null,
      runPush({ season, run, enemyDeck }) {
        arena().setEnemyDeck(enemyDeck);
        arena().setRun(run);
        arena().setSeason(season);
      },
      settle({ reward }) {
        RewardParser.Ins.apply(reward);
        arena().setDeck(undefined);
        arena().setRun(undefined);
        arena().emit(AbattoirEvent.StateRefresh);
      },
      reroll: ({ pick }) => arena().setPick(pick),
      buy({ season, consume }) {
        RewardParser.Ins.apply(undefined, consume);
        arena().setSeason(season);
        arena().emit(AbattoirEvent.StateRefresh);
      },
      getRecords: ({ records = [] }) => arena().emit(AbattoirEvent.RecordsArrived, records),
      getHero: ({ hero }) => arena().emit(AbattoirEvent.HeroArrived, hero),
      saveSkills(answer, args) {
        arena().setSkillSlots(answer.skillSlots);
        arena().emit(AbattoirEvent.SkillsSaved, answer, ...args);
      },
    });
  }

  /** The answer to such a request is still to come. */
  awaits(name: keyof Asked): boolean {
    return NetSession.Ins.findPending(AbattoirMsg.id, AbattoirMsg.commands[name].out.cmd) !== undefined;
  }

  getInfo(args?: unknown[]): void {
    this.send('getInfo', { code }, args);
  }

  startRun(args?: unknown[]): void {
    this.send('startRun', { code }, args);
  }

  /** The arguments come with `HeroChosen`. */
  chooseHero(msg: Says<'chooseHero'>, args?: unknown[]): void {
    this.send('chooseHero', { code, ...msg }, args);
  }

  saveTeam(msg: Says<'saveTeam'>, args?: unknown[]): void {
    this.send('saveTeam', { code, ...msg }, args);
  }

  /** A function as the first argument is called when somebody was found. */
  findMatch(args?: [onFound: () => void]): void {
    this.send('findMatch', { code }, args);
  }

  challenge(args?: unknown[]): void {
    this.send('challenge', { code }, args);
  }

  settle(args?: unknown[]): void {
    this.send('settle', { code }, args);
  }

  reroll(args?: unknown[]): void {
    this.send('reroll', { code }, args);
  }

  buy(msg: Says<'buy'>, args?: unknown[]): void {
    this.send('buy', { code, ...msg }, args);
  }

  getRecords(args?: unknown[]): void {
    this.send('getRecords', { code }, args);
  }

  getHero(msg: Says<'getHero'>, args?: unknown[]): void {
    this.send('getHero', { code, ...msg }, args);
  }

  /** All slots as they shall be. The arguments come with `SkillsSaved`. */
  saveSkills(msg: Says<'saveSkills'>, args?: unknown[]): void {
    this.send('saveSkills', { code, ...msg }, args);
  }
}
