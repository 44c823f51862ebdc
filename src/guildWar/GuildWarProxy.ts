import { RegisterClass } from '../core/base/RegisterClass';
import { single } from '../core/base/single';
import { toast } from '../core/open/toast';
import type { Decoded } from '../net/message/message';
import type { Requests } from '../net/message/serverModule';
import { RegisterProxy } from '../net/session/NetProxyRegistry';
import { ServerProxy } from '../net/session/ServerProxy';
import { UIMgr } from '../ui/view/UIMgr';
import { GuildWarModule } from './GuildWarModule';
import { GuildWarModuleEventType } from './GuildWarModuleEventType';
import { GuildWarMsg } from './GuildWarMsg';

type Asked = Requests<typeof GuildWarMsg>;
type Answer<K extends 'laneResults' | 'matchLanes' | 'divisionInfo'> = Decoded<
  (typeof GuildWarMsg)['commands'][K]['in']['message']
>;
export type LaneResults = Answer<'laneResults'>;
export type MatchLanes = Answer<'matchLanes'>;
export type DivisionInfo = Answer<'divisionInfo'>;
/** A round and a guild that fought in it. */
export type RoundOfGuild = { round: number; guildId: number };

type Then<T> = ((answer: T) => void) | undefined;

@RegisterProxy
@RegisterClass('GuildWarProxy')
export class GuildWarProxy extends ServerProxy<typeof GuildWarMsg> {
  static get Ins() {
    return single(GuildWarProxy);
  }

  constructor() {
    const war = () => GuildWarModule.Ins;
    super(GuildWarMsg, {
      /** The sides come last: whoever hears of them also reads the rest. */
      info({ self, enemy, warInfo, guildFigure, enrollRecord, zmInfo }) {
        war().guildFigure = guildFigure;
        war().setEnrollRecord(enrollRecord);
        war().setWarInfo(warInfo);
        war().setZmInfo(zmInfo);
        war().setEnemy(enemy);
        war().setSelf(self);
        war().emit(GuildWarModuleEventType.InfoLoaded);
      },
      enroll({ self, enrollRecord }) {
        war().setEnrollRecord(enrollRecord);
        war().setSelf(self);
        toast.show('报名成功');
      },
      dispatch: ({ self }) => war().setSelf(self),
      reorder: ({ self }) => war().setSelf(self),
      laneResults(answer, [then]) {
        war().setLaneResults(answer.records);
        war().keepPlayers(answer.roles);
        (then as Then<LaneResults>)?.(answer);
      },
      laneResultsPush: ({ records }) => war().setLaneResults(records),
      divisionInfo(answer, [then]) {
        war().setDivision(answer.guilds, answer.roundMatches);
        (then as Then<DivisionInfo>)?.(answer);
      },
      matchLanes(answer, [then]) {
        war().keepPlayers(answer.roles);
        (then as Then<MatchLanes>)?.(answer);
      },
      /** It goes to all members alike, and doesn't know who of them has signed up. */
      selfPush({ self }) {
        if (self && war().self) self.enrolled = war().self!.enrolled;
        war().setSelf(self);
      },
      schedule({ rounds }, [then]) {
        war().setRounds(rounds);
        (then as (() => void) | undefined)?.();
      },
      roundMvp({ roles }, [asked]) {
        const { round, guildId } = asked as RoundOfGuild;
        war().setMvp(round, guildId, roles);
      },
      useRocket: null, // the push tells all members
      rocketPush({ zmInfo }) {
        war().setZmInfo(zmInfo);
        if (war().rocketPending || !UIMgr.Ins.isOpen('GuildWarRocketPopup')) return;
        toast.show('火箭已使用');
        UIMgr.Ins.close('GuildWarRocketPopup', true);
      },
    });
  }

  requestInfo(): void {
    this.send('info');
  }

  enroll(): void {
    this.send('enroll');
  }

  dispatch(msg: Asked['dispatch']): void {
    this.send('dispatch', msg);
  }

  reorder(msg: Asked['reorder']): void {
    this.send('reorder', msg);
  }

  requestLaneResults(then?: Then<LaneResults>): void {
    this.send('laneResults', {}, [then]);
  }

  requestDivision(then?: Then<DivisionInfo>): void {
    this.send('divisionInfo', {}, [then]);
  }

  requestMatchLanes(msg: RoundOfGuild, then?: Then<MatchLanes>): void {
    this.send('matchLanes', msg, [then]);
  }

  requestSchedule(then?: () => void): void {
    this.send('schedule', {}, [then]);
  }

  requestMvp(msg: RoundOfGuild): void {
    this.send('roundMvp', msg, [msg]);
  }

  useRocket(msg: Asked['useRocket']): void {
    this.send('useRocket', msg);
  }
}
