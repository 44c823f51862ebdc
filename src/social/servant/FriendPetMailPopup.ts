import { BattleProxy } from '../../battle/BattleProxy';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { TimeMgr } from '../../core/time/TimeMgr';
import { LineupCard } from '../../player/card/LineupCard';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { PetMailStatus } from './FriendPetEnum';
import { namesOf, textOf } from './FriendPetMailItem';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetModuleEventType } from './FriendPetModuleEventType';
import type { PetMail } from './FriendPetMsg';
import { FriendPetProxy } from './FriendPetProxy';
import { FriendPetRecordText } from './FriendPetRecordText';
import { formatText } from './petMarkup';
import { samplePetMails } from './sampleServants';

/** Heights of the sheet, with a team below the text and without one. */
const SHORT = 270;
const TALL = 580;

/** One letter, with the team of whoever the player has fought. */
@RegisterClass('FriendPetMailPopup')
export class FriendPetMailPopup extends PopupView<{ uuid: string }> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly lb_title = this.c('lb_title', GameLabel);
  private readonly sheet = this.g('sheet');
  private readonly rt_content = this.c('rt_content', ImageRichText);
  private readonly lb_time = this.c('lb_time', GameLabel);
  private readonly lb_date = this.c('lb_date', GameLabel);
  private readonly party = new LineupCard();
  private readonly btn_replay = this.c('btn_replay', ColorBtn);
  private readonly btn_del = this.c('btn_del', ColorBtn);

  protected override onInit(): void {
    this.party.init(this.g('party'));
  }

  private get mail(): PetMail | undefined {
    return FriendPetModule.Ins.getMail(this.args.uuid);
  }

  protected override onShow(): void {
    this.listen(FriendPetModule.Ins, FriendPetModuleEventType.MailRead, () => this.showParty());
    this.listen(FriendPetModule.Ins, FriendPetModuleEventType.MailDeleted, () => this.close());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.btn_replay, TouchEventType.Click, this.onReplay);
    this.listen(this.btn_del, TouchEventType.Click, () => FriendPetProxy.Ins.delPetMail(this.args));
    this.refresh();
  }

  /** The teams come when the letter is read. */
  override refresh(): void {
    const { mail } = this;
    if (!this.isShown) return;
    if (!mail) {
      this.close(); // the server has taken it away
      return;
    }
    const { title, text } = textOf(mail);
    const look = { nameColor: '358b76', textColor: '604c3f' };
    this.lb_title.string = title;
    this.rt_content.string = `    ${formatText(text, namesOf(mail), look)}`;
    this.lb_time.string = FriendPetRecordText.expireText(mail);
    this.lb_date.string = TimeMgr.Ins.formatDate(mail.sendDt);
    this.btn_replay.node.active = mail.battleUuid !== '';
    const isIncomplete = FriendPetRecordText.mailShowParty(mail) > 0 && !this.showParty();
    if (isIncomplete || mail.status === PetMailStatus.Unread) FriendPetProxy.Ins.readPetMail(mail);
  }

  /** False without a team. */
  private showParty(): boolean {
    const { mail } = this;
    const info = mail && FriendPetRecordText.mailParty(mail, FriendPetRecordText.mailShowParty(mail))?.info;
    this.party.root!.active = info !== undefined;
    this.sheet.height = info ? SHORT : TALL;
    this.party.show(info);
    return info !== undefined;
  }

  private onReplay(): void {
    const { battleUuid } = this.mail ?? {};
    if (battleUuid) BattleProxy.Ins.watchReplay({ uuids: [battleUuid] });
  }
}

sampleArgs(FriendPetMailPopup, samplePetMails);
