import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { RewardParser } from '../../net/entity/RewardParser';
import type { Requests } from '../../net/message/serverModule';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetModuleEventType as EventType } from './FriendPetModuleEventType';
import { FriendPetMsg } from './FriendPetMsg';

type Request<K extends keyof Requests<typeof FriendPetMsg>> = Requests<typeof FriendPetMsg>[K];

/** The first of the caller's own arguments may be a function, which is then called. */
const callBack = ([done]: unknown[], ...answer: unknown[]) => {
  if (typeof done === 'function') done(...answer);
};

@RegisterProxy
@RegisterClass('FriendPetProxy')
export class FriendPetProxy extends ServerProxy<typeof FriendPetMsg> {
  static get Ins() {
    return single(FriendPetProxy);
  }

  constructor() {
    const servants = () => FriendPetModule.Ins;
    super(FriendPetMsg, {
      getPetData({ master, pets, petStatus, workRecords }) {
        servants().setMaster(master);
        servants().setPets(pets);
        servants().setPetStatus(petStatus);
        servants().setWorkRecords(workRecords);
      },
      getCandidates({ pets, candidateDt }) {
        servants().setCandidates(pets);
        servants().setLastRefreshDt(candidateDt);
      },
      catchPet({ pets, petStatus }, args) {
        servants().findCaught(pets);
        servants().setPets(pets);
        servants().setPetStatus(petStatus);
        servants().setCandidates();
        callBack(args);
      },
      callHelp({ master, petStatus }) {
        servants().setMaster(master);
        servants().setPetStatus(petStatus);
      },
      rebel({ master, petStatus }) {
        servants().setMaster(master);
        servants().setPetStatus(petStatus);
      },
      releasePet: ({ pets }) => servants().setPets(pets),
      interact(answer, args) {
        RewardParser.Ins.apply(answer.reward, undefined, false);
        servants().setMaster(answer.master);
        servants().setPets(answer.pets);
        servants().setPetStatus(answer.petStatus);
        callBack(args, answer);
      },
      claimWork({ workRecords, reward }) {
        RewardParser.Ins.apply(reward);
        servants().setWorkRecords(workRecords);
      },
      newWorkRecords: ({ workRecords }) => servants().onNewWorkRecords(workRecords),
      newPetEvents: ({ roleId, events }) => servants().onNewEvents(roleId, events),
      masterUpdate: ({ master }) => servants().setMaster(master),
      getPetEvents: (answer, args) => callBack(args, answer),

      getBroadcasts({ likeStatus, records }) {
        servants().setLikeStatus(likeStatus);
        servants().setBroadcasts(records);
      },
      like({ likeStatus, records, reward }, args) {
        RewardParser.Ins.apply(reward);
        servants().setLikeStatus(likeStatus);
        servants().setBroadcasts(records);
        callBack(args);
      },
      buyTimes({ petStatus, cost }, args) {
        RewardParser.Ins.apply(undefined, cost, false);
        servants().setPetStatus(petStatus);
        callBack(args);
      },
      claimPets({ pets, reward }) {
        RewardParser.Ins.apply(reward);
        servants().setPets(pets);
      },
      getRobbers: (answer, args) => servants().emit(EventType.RobbersGot, answer, ...args),

      getPetMails: ({ mails }) => servants().setMails(mails),
      readPetMail({ petMail }, [isForAll]) {
        if (isForAll) servants().readAllMails();
        else if (petMail) {
          servants().putMails([petMail]);
          servants().emit(EventType.MailRead, petMail);
        }
      },
      delPetMail({ delList = [] }) {
        servants().removeMails(delList);
        servants().emit(EventType.MailDeleted, delList);
      },
      newPetMail: ({ newMail }) => newMail && servants().putMails([newMail]),
    });
  }

  getPetData(): void {
    this.send('getPetData');
  }

  getCandidates(): void {
    this.send('getCandidates');
  }

  /** Whoever is somebody's servant already is taken from their master. */
  catchPet(msg: Request<'catchPet'>, args?: [done?: () => void]): void {
    this.send('catchPet', msg, args);
  }

  callHelp(msg: Request<'callHelp'>): void {
    this.send('callHelp', msg);
  }

  rebel(): void {
    this.send('rebel');
  }

  releasePet(msg: Request<'releasePet'>): void {
    this.send('releasePet', msg);
  }

  /** The function gets the answer, whose reward the player has by then. */
  interact(msg: Request<'interact'>, args?: unknown[]): void {
    this.send('interact', msg, args);
  }

  claimWork(msg: Request<'claimWork'>): void {
    this.send('claimWork', msg);
  }

  /** The function gets the answer: nobody keeps it. */
  getPetEvents(args: unknown[]): void {
    this.send('getPetEvents', undefined, args);
  }

  getBroadcasts(): void {
    this.send('getBroadcasts');
  }

  like(msg: Request<'like'>, args?: unknown[]): void {
    this.send('like', msg, args);
  }

  buyTimes(msg: Request<'buyTimes'>, args?: unknown[]): void {
    this.send('buyTimes', msg, args);
  }

  claimPets(msg: Request<'claimPets'>): void {
    this.send('claimPets', msg);
  }

  /** The answer comes as `RobbersGot`. */
  getRobbers(args?: unknown[]): void {
    this.send('getRobbers', undefined, args);
  }

  getPetMails(): void {
    this.send('getPetMails');
  }

  readPetMail({ uuid }: { uuid: string }): void {
    if (uuid) this.send('readPetMail', { uuid }); // without one the server would read them all
  }

  readAllPetMails(): void {
    this.send('readPetMail', { uuid: '' }, [true]);
  }

  delPetMail({ uuid }: { uuid: string }): void {
    if (uuid) this.send('delPetMail', { uuid });
  }

  delAllPetMails(): void {
    this.send('delPetMail', { uuid: '' });
  }
}
