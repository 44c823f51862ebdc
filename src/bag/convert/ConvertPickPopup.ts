import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import { MagicModule } from '../../treasure/magic/MagicModule';
import { sampleMagic } from '../../treasure/magic/sampleMagic';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import type { ConvertChoice, ConvertPickCell } from './ConvertPickCell';

interface Args {
  kind: ConvertChoice['kind'];
  list: readonly ConvertChoice[];
}

/** The player chooses which divine weapon or rune they give away for another one. */
@RegisterClass('ConvertPickPopup')
export class ConvertPickPopup extends PopupView<Args> {
  private readonly title = this.c('title', GameLabel);
  private readonly emptyTip = this.c('emptyTip', GameLabel);
  readonly choices = this.c('choices', ScrollListView<ConvertPickCell>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(): void {
    const { kind, list } = this.args;
    const name = kind === EntityType.Magic ? '神兵' : '符文';
    this.title.string = `选择${name}`;
    this.emptyTip.string = `暂无${name}`;
    this.choices.items = list;
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

sampleArgs(ConvertPickPopup, () => {
  sampleMagic();
  const [first, second] = MagicModule.Ins.weapons;
  const kind: Args['kind'] = EntityType.Magic;
  const choice = { kind, onClick() {}, pickedUuid: first!.uuid };
  return {
    kind,
    list: [
      { ...choice, itemInfo: first! },
      { ...choice, itemInfo: second!, isGary: true },
    ],
  };
});
