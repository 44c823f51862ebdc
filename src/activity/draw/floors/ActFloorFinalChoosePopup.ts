import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { Color } from '../../../engine/Color';
import { Toggle } from '../../../engine/components/Toggle';
import { stopTweens } from '../../../engine/tween';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import { TabBar } from '../../../ui/widgets/TabBar';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import { sampleAct } from '../../view/sampleAct';
import type { FinalRewardRow, FloorFinalRewardItem } from './FloorFinalRewardItem';
import {
  type FloorAction,
  type FloorConfig,
  type FloorData,
  FloorStep,
  FloorType,
  favouriteOf,
  tierOf,
  timesWon,
} from './floorDraw';
import { sampleFloorData, sampleFloors } from './sampleFloors';

interface ChooseArgs extends ActArgs {
  /** Names of the floors, from `FloorType.LOW` on. */
  tabTxts: readonly string[];
}

const [NOW, NOT_NOW] = ['#6de5a0', '#ff666c'].map(color => Color.fromHex(color));

/** The player chooses what the floor's final reward shall be, and may look what the others offer. */
@RegisterClass('ActFloorFinalChoosePopup')
export class ActFloorFinalChoosePopup extends BaseActPopup<FloorConfig, FloorData, ChooseArgs> {
  private readonly tabs = this.c('tabs', TabBar);
  private readonly list = this.c('list', ScrollListView<FloorFinalRewardItem>);
  private readonly chosenIcon = this.c('chosenIcon', ItemIcon);
  private readonly addSign = this.g('addSign');
  private readonly floorText = this.c('floorText', GameLabel);
  private readonly toggle = this.c('toggle', Toggle);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private rows: readonly FinalRewardRow[] = [];
  /** What the player looks at, and the reward that they have tapped there; until then, what their data says. */
  private pickedType?: FloorType;
  private picked?: number;

  protected override onInit(): void {
    super.onInit();
    this.tabs.onSelect = index => {
      if (index + 1 !== this.shownType) this.showType(index + 1);
    };
  }

  override onOpen(args: ChooseArgs): void {
    super.onOpen(args);
    this.showType(undefined);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.confirmBtn, TouchEventType.Click, this.confirm);
    this.untilHidden(() => stopTweens(this.addSign));
  }

  private get floorType(): FloorType {
    return this.data?.floorType || FloorType.LOW;
  }

  private get shownType(): FloorType {
    return this.pickedType ?? this.floorType;
  }

  /** The id of the reward. */
  private get chosen(): number {
    const { data = {}, shownType } = this;
    const own = shownType === this.floorType ? data.finalInfo?.code : favouriteOf(data, shownType);
    return this.picked ?? own ?? 0;
  }

  private showType(type: FloorType | undefined): void {
    this.pickedType = type;
    this.picked = undefined;
    this.toggle.isChecked = true;
    this.refresh();
  }

  override refresh(args?: ChooseArgs): void {
    super.refresh(args);
    const { info, data, shownType: type } = this;
    if (!info?.config || !data) return;
    this.tabs.selectedIndex = type - 1;
    this.tabs.setData(this.args.tabTxts.map(text => ({ text })));
    const isHere = type === this.floorType;
    this.confirmBtn.color = isHere ? BtnColor.YELLOW : BtnColor.GRAY;
    const name = this.args.tabTxts[type - 1];
    this.floorText.string = isHere
      ? `当前：第${data.floor ?? 0}层-${name}`
      : `下一个${name}:${data.nextFloors?.[type - 1] ?? 0}层`;
    this.floorText.node.color = isHere ? NOW! : NOT_NOW!;
    const [, finals] = tierOf(info.config, type);
    if (!finals.length) toast.show('配置读取失败');
    this.rows = finals.map(([id, rewards, , , max]) => {
      return { id, rewards, key: timesWon(data, id), max, chosen: id === this.chosen, btnFunc: this.choose };
    });
    this.list.updateItems(this.rows);
    this.showChosen();
  }

  private readonly choose = ({ id, key, max }: FinalRewardRow): void => {
    if (key >= max) {
      toast.show('该奖励已达获取上限');
      return;
    }
    this.picked = id;
    this.refresh();
  };

  private showChosen(): void {
    const [thing] = this.rows.find(({ id }) => id === this.chosen)?.rewards ?? [];
    this.chosenIcon.node.active = thing !== undefined;
    if (thing) this.chosenIcon.data = { kind: thing[0], code: thing[1], num: thing[2] };
    stopTweens(this.addSign);
    this.addSign.opacity = 255;
    this.addSign.active = !this.chosen;
    if (!this.chosen) NodeUtil.blink(this.addSign, 1).start();
  }

  private confirm(): void {
    const { chosen: code, shownType: kind } = this;
    if (kind !== this.floorType) toast.show('仅可设置当前层的终极奖励');
    else if (!code) toast.show('请选择终极奖励');
    else {
      this.actNotifyFirst<FloorAction>({ id: FloorStep.Choose, kind, code, isDefault: this.toggle.isChecked ? 1 : 0 });
      this.close();
    }
  }
}

sampleArgs(ActFloorFinalChoosePopup, () => ({
  ...sampleAct(EATYE.Act340, sampleFloors, sampleFloorData),
  tabTxts: ['遗忘之地', '妖魔秘境', '厉鬼秘境'],
}));
