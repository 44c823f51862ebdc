import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { HelpPopup } from '../../../ui/common/help/HelpPopup';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActModule } from '../../ActModule';
import { ActModuleEventType } from '../../ActModuleEventType';
import { HallTopStyle } from '../../HallTopStyle';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import { signInRows } from './SignInAct';
import type { SignInDayItem } from './SignInDayItem';
import { sampleSignIn } from './sampleSignIns';
import type { SignIn, SignInConfig, SignInData } from './signIn';

/** Each day on which the player logs in can be signed, also later. One tap signs them all. */
@RegisterClass('ActSignInView')
export class ActSignInView extends BaseActView<SignInConfig, SignInData> {
  private readonly title = this.c('title', GameSprite);
  readonly signCount = this.c('signCount', GameLabel);
  readonly list = this.c('list', ScrollListView<SignInDayItem>);
  readonly signBtn = this.c('signBtn', ColorBtn);
  readonly helpBtn = this.c('helpBtn', ColorBtn);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const rows = signInRows(this.code);
    this.setTitleImage(this.title);
    this.signCount.string = `签到天数：${this.daysWith(GoodsState.RECEIVED).length}/${rows.length}`;
    this.signBtn.color = this.getSignableDays().length ? BtnColor.GREEN : BtnColor.GRAY;
    this.list.updateItems(rows);
    this.scrollToNext();
  }

  protected override onShow(): void {
    super.onShow();
    ActModule.Ins.emit(ActModuleEventType.TopBarMode, HallTopStyle.None);
    this.listen(this.signBtn, TouchEventType.Click, this.sign);
    this.listen(this.helpBtn, TouchEventType.Click, this.showRules);
    this.listen(this.list.node, 'size-changed', this.scrollToNext);
  }

  /** To the first day that can be signed, or else the last one that is. */
  private scrollToNext(): void {
    const [next = this.daysWith(GoodsState.RECEIVED).at(-1) ?? 1] = this.getSignableDays();
    this.list.scrollToIndex(next - 1);
  }

  getSignableDays(): number[] {
    return this.daysWith(GoodsState.CANGET);
  }

  private daysWith(state: GoodsState): number[] {
    return signInRows(this.code)
      .filter(({ status }) => status === state)
      .map(({ day }) => day);
  }

  private sign(): void {
    const ids = this.getSignableDays();
    if (ids.length) this.act<SignIn>({ ids });
    else toast.show('已签到');
  }

  private showRules(): void {
    UIMgr.Ins.open(HelpPopup, ViewLayerType.Window, { content: this.info?.config?.[1] });
  }
}

sampleArgs(ActSignInView, () =>
  sampleAct(EATYE.Act8, sampleSignIn, { count: 5, received: [1, 2, 3] } satisfies SignInData),
);
