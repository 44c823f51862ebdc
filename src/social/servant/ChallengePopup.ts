import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import { LineupCard } from '../../player/card/LineupCard';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { PopupView } from '../../ui/view/PopupView';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { showStaminaPrice } from '../friend/StaminaLine';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetModuleEventType as EventType } from './FriendPetModuleEventType';

/** Whom the player is going to fight, and with which heroes. It closes when there is no reason for the fight any more. */
export abstract class ChallengePopup<Args = undefined> extends PopupView<Args> {
  override prefabUrl = ResPath.prefabPath('FriendPetCatchPopup');
  protected readonly title = this.c('title', GameLabel);
  protected readonly challengeTips = this.c('challengeTips', GameLabel);
  protected readonly challengeBtn = this.c('challengeBtn', ColorCostBtn);
  protected readonly opponent = new LineupCard();
  private readonly identityTipsBg = this.g('identityTipsBg');
  private readonly identityTips = this.c('identityTips', GameLabel);
  private readonly formationBtn = this.c('formationBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onInit(): void {
    this.opponent.init(this.g('opponent'));
    showStaminaPrice(this.challengeBtn, FriendPetModule.Ins.catchPower);
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.challengeBtn, TouchEventType.Click, this.onChallenge);
    this.listen(this.formationBtn, TouchEventType.Click, () => UIMgr.Ins.open('TeamEditView', ViewLayerType.Window));
    for (const type of [EventType.MasterChanged, EventType.PetsChanged])
      this.listen(FriendPetModule.Ins, type, () => this.isPointless && this.close());
    this.refresh();
  }

  /** What is known of the opponent is told at once, so only who listens may ask. */
  override refresh(): void {
    if (!this.isShown) return;
    if (this.isPointless) this.close();
    else this.ask();
  }

  protected abstract readonly isPointless: boolean;
  protected abstract ask(): void;
  protected abstract onChallenge(): void;

  protected showMasterTag(isMaster: boolean): void {
    this.identityTips.string = isMaster ? '主人' : '暂无主人';
    NodeUtil.setGrey(this.identityTipsBg, !isMaster);
  }
}
