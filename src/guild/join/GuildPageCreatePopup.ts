import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { GuildBanner } from '../GuildBanner';
import { GuildProxy } from '../GuildProxy';
import { checkFlagCondition } from './checkFlagCondition';
import { FoundingPopup } from './FoundingPopup';
import { allCloths, allEmblems } from './GuildFlagItem';
import { GuildFlagPages } from './GuildFlagPages';

/** Founds a guild, too: its banner is chosen by turning pages, and the server alone decides on the texts. */
@RegisterClass('GuildPageCreatePopup')
export class GuildPageCreatePopup extends FoundingPopup {
  private readonly newBanner = this.c('newBanner', GuildBanner);
  private readonly cloths = this.c('cloths', GuildFlagPages);
  private readonly emblems = this.c('emblems', GuildFlagPages);

  protected override onInit(): void {
    const cloths = allCloths().flatMap(({ bgRow }) => bgRow ?? []);
    const emblems = allEmblems().flatMap(({ iconRow }) => iconRow ?? []);
    this.cloths.setPieces(cloths.filter(row => checkFlagCondition(row).unlocked).map(({ flagBg }) => flagBg));
    this.emblems.setPieces(emblems.filter(row => checkFlagCondition(row).unlocked).map(({ flagIcon }) => flagIcon));
    for (const pages of [this.cloths, this.emblems]) pages.onTurned = () => this.newBanner.show(this.banner);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.confirmBtn, TouchEventType.Click, () => {
      const refusal = this.refusal();
      if (refusal) toast.show(refusal);
      else GuildProxy.Ins.create(this.requestWith(this.banner));
    });
  }

  override refresh(): void {
    this.newBanner.show(this.banner);
    this.showForm();
  }

  private get banner() {
    return { flagBg: this.cloths.chosen, flagIcon: this.emblems.chosen };
  }
}
