import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import type { EntityList } from '../../net/records/SEntity';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { HeroGradeKind } from '../HeroGradeKind';
import { HeroModule } from '../HeroModule';
import { HeroModuleEventType } from '../HeroModuleEventType';
import { HeroProxy } from '../HeroProxy';

interface HeroResetArgs {
  heroUuid: string;
}

/**
 * For a hero that leaves its team: it keeps its level, or gives back what that has cost. The open team editor does what
 * the player chooses.
 */
@RegisterClass('HeroResetPopup')
export class HeroResetPopup extends PopupView<HeroResetArgs> {
  private readonly returned = this.c('returned', ScrollListView<ItemIcon>);
  private readonly nothing = this.g('nothing');
  private readonly keepBtn = this.c('keepBtn', ColorBtn);
  private readonly resetBtn = this.c('resetBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(): void {
    const { args } = this;
    this.returned.items = [];
    this.nothing.active = false; // nobody knows yet
    const onAnswer = ({ returned: { entities = [] } = {} }: { returned?: Partial<EntityList> }) => {
      if (this.args !== args) return; // the window is about another hero by now
      this.returned.items = entities;
      this.nothing.active = !entities.length;
    };
    HeroProxy.Ins.askResetReturn({ uuid: args.heroUuid, type: HeroGradeKind.Level }, [onAnswer]);
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    const leave = (event: HeroModuleEventType) => {
      HeroModule.Ins.emit(event, this.args.heroUuid);
      this.close();
    };
    this.listen(this.keepBtn, TouchEventType.Click, () => leave(HeroModuleEventType.TakeOffHero));
    this.listen(this.resetBtn, TouchEventType.Click, () => {
      if (HeroModule.Ins.checkActivityHold(this.args.heroUuid)) this.close();
      else leave(HeroModuleEventType.RemoveHero);
    });
  }
}

sampleArgs(HeroResetPopup, () => ({ heroUuid: '401' }));
