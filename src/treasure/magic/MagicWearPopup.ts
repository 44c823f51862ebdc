import { LineupModule } from '../../battle/formation/lineup/LineupModule';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import type { Magical } from '../../net/records/Magical';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import type { MagicChoiceItem } from './MagicChoiceItem';
import { MagicModule } from './MagicModule';
import { MagicModuleEventType } from './MagicModuleEventType';
import { qualityOf } from './magicRules';
import { sampleMagic } from './sampleMagic';
import { wearMagic } from './wearMagic';

interface MagicWearArgs {
  heroUuid: string;
  /** The line-up in which the hero shall wear it. */
  teamId?: number;
}

/** The player chooses the weapon that a hero wears. */
@RegisterClass('MagicWearPopup')
export class MagicWearPopup extends PopupView<MagicWearArgs> {
  private readonly weapons = this.c('weapons', ScrollListView<MagicChoiceItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override onOpen(): void {
    this.weapons.items = [];
  }

  override refresh(): void {
    const { teamId } = this.args;
    const idle = MagicModule.Ins.wearable.filter(({ uuid, heroUuid }) =>
      teamId ? !LineupModule.Ins.wearerOf(teamId, 'magicals', uuid) : !heroUuid,
    );
    this.weapons.updateItems(idle.sort(bestFirst).map(magicInfo => ({ magicInfo, onClick: this.wear })));
  }

  protected override onShow(): void {
    this.listen(MagicModule.Ins, MagicModuleEventType.WeaponsChanged, () => this.refresh());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private readonly wear = ({ uuid }: Magical): void => {
    const { teamId, heroUuid } = this.args;
    if (teamId) LineupModule.Ins.setSlotMagic(teamId, heroUuid, uuid);
    else wearMagic(uuid, heroUuid);
    this.close();
  };
}

const bestFirst = (a: Magical, b: Magical): number =>
  qualityOf(b.code) - qualityOf(a.code) || b.star - a.star || b.level - a.level || a.code - b.code;

sampleArgs(MagicWearPopup, () => {
  sampleMagic();
  return { heroUuid: '409' };
});
