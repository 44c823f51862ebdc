import { BagModule } from '../../../bag/BagModule';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { UserCacheMgr } from '../../../core/storage/UserCacheMgr';
import { EntityType } from '../../../data/EntityType';
import { Toggle } from '../../../engine/components/Toggle';
import { stopTweens, tween } from '../../../engine/tween';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { RewardParser } from '../../../net/entity/RewardParser';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActAnswer, ActRequest } from '../../ActActions';
import type { ActModule } from '../../ActModule';
import { readActData } from '../../ActStore';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { HeldReward } from '../../view/HeldReward';
import { sampleAct } from '../../view/sampleAct';
import { AfterRewards } from '../bingo/AfterRewards';
import { drawItem } from '../drawItem';
import type { LevelFloorCellData } from './LevelFloorCell';
import type { LevelFloorRow } from './LevelFloorRow';
import {
  floorsOf,
  isLevelDone,
  LEVEL_FLOOR_DRAW,
  type LevelFloorAction,
  type LevelFloorConfig,
  type LevelFloorData,
  type LevelFloorResult,
  LevelStep,
} from './levelFloors';
import { sampleLevelData, sampleLevels } from './sampleLevels';

const SKIP = 'levelFloorDrawSkip';
const HIGH = 100;
/** Seconds from one prize to the next. */
const PACE = 0.2;

/** Floors of prizes, each narrower than the one below it. Whoever has drawn the one on top goes on to the next level. */
@RegisterClass('ActLevelFloorDrawView')
export class ActLevelFloorDrawView extends BaseActView<LevelFloorConfig, LevelFloorData> {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  private readonly place = this.c('place', GameLabel);
  readonly floors = this.c('floors', LayoutListView<LevelFloorRow>);
  private readonly marker = this.g('marker');
  private readonly skip = this.c('skip', Toggle);
  private readonly onceBtn = this.c('onceBtn', ColorCostBtn);
  private readonly tenBtn = this.c('tenBtn', ColorCostBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly held = new HeldReward();
  /** Carries what is to come a little later. */
  private readonly later = {};
  /** From a draw until the marker has followed it. */
  private isBusy = false;
  private readonly afterRewards = new AfterRewards();

  protected override onShow(): void {
    super.onShow();
    const { Click } = TouchEventType;
    this.listen(this.onceBtn, Click, () => this.draw(1));
    this.listen(this.tenBtn, Click, () => this.draw(10));
    this.listen(this.helpBtn, Click, this.showHelp);
    this.listen(this.skip.node, 'toggle', () => UserCacheMgr.Ins.setData(SKIP, { isPass: this.skip.isChecked }));
    this.afterRewards.listen(this);
    this.untilHidden(() => this.rest());
  }

  // ---------------------------------------------------------------- what is shown

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.rest();
    const { config } = this.info ?? {};
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft);
    this.skip.isChecked = UserCacheMgr.Ins.getData<{ isPass: boolean }>(SKIP)?.isPass ?? false;
    this.marker.active = config !== undefined;
    if (!config) return;
    const cost = { kind: EntityType.Item, code: config.t_const.drawItem };
    this.onceBtn.cost = { ...cost, num: 1 };
    this.tenBtn.cost = { ...cost, num: 10 };
    const rows = this.rowsOf(this.data ?? {});
    this.floors.items = rows.map((cells, i) => ({ cells, widthUnits: rows.length - i }));
    const { y, width } = this.markerOn(this.data ?? {});
    this.marker.y = y;
    this.marker.width = width;
  }

  private rowsOf({ levels, gotIds }: LevelFloorData): LevelFloorCellData[][] {
    const got = listOf(gotIds);
    const floors = floorsOf(this.info!.config!, levels);
    return floors.map(({ floor, prizes }) => {
      const onClaim = floor === floors.length ? () => this.climb() : undefined;
      return prizes.map(prize => ({ prize, isGet: got.includes(prize[0]), onClaim }));
    });
  }

  /** Where the marker is, around the floor on which the player stands. */
  private markerOn({ levels = 1, layers = 1 }: LevelFloorData) {
    const { length } = floorsOf(this.info!.config!, levels);
    const gap = this.floors.content!.spacingY;
    this.place.string = `第${levels}关第${layers}层`;
    return {
      y: -(HIGH * length + (length - 1) * gap) / 2 + HIGH / 2 + (layers - 1) * (gap + HIGH),
      width: HIGH * (length - layers + 1),
    };
  }

  /** New data comes in the middle of what the last draw shows. */
  protected override onDataUpdate(acts: ActModule, ids: [id?: number]): void {
    if (!this.isBusy) super.onDataUpdate(acts, ids);
  }

  // ---------------------------------------------------------------- what the player does

  private draw(count: number): void {
    const { config } = this.info ?? {};
    if (this.isBusy || !config) return;
    const item = EntityFactory.Ins.createByType(EntityType.Item, config.t_const.drawItem)!;
    if (isLevelDone(config, this.data ?? {})) toast.show('请先前往下一关');
    else if (item.hasNum < count) toast.show(`${item.name}不足`);
    else {
      this.isBusy = true;
      this.actNotifyFirst<LevelFloorAction>({ count, id: LevelStep.Draw }, { isDraw: true });
    }
  }

  private climb(): void {
    this.actNotifyFirst<LevelFloorAction>({ id: LevelStep.Climb });
  }

  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    if (!request['isDraw']) {
      super.onActionResult(request, answer);
      return;
    }
    const result = readActData(this.code, answer.info) as LevelFloorResult;
    const rewards = RewardParser.Ins.entitiesIn(answer.reward);
    this.isBusy = true;
    this.held.keep(answer, rewards);
    this.showDrawn(result, () => {
      if (rewards?.length) this.afterRewards.wait(() => this.follow(result));
      this.showRewards();
      if (!rewards?.length) this.follow(result);
    });
  }

  // ---------------------------------------------------------------- what follows a draw

  /** One after the other. */
  private showDrawn(result: LevelFloorResult, onEnd: () => void): void {
    const drawn = listOf(result.newIds);
    const steps = tween(this.later);
    this.rowsOf(result).forEach((cells, row) => {
      cells.forEach((data, place) => {
        if (!drawn.includes(data.prize[0])) return;
        const cell = () => this.floors.itemComponentAt(row)?.cells.itemComponentAt(place);
        if (this.skip.isChecked) cell()!.data = data;
        else steps.delay(PACE).call(() => cell()?.revealCell(data));
      });
    });
    if (this.skip.isChecked) onEnd();
    else steps.delay(PACE).call(onEnd).start();
  }

  private showRewards(): void {
    this.held.show({ tipText: '本次抽取一次' });
  }

  /** The marker goes where the player is now. */
  private follow(data: LevelFloorData): void {
    const goal = this.markerOn(data);
    tween(this.marker)
      .to(Math.abs(this.marker.y - goal.y) / 1000, goal)
      .call(() => this.refresh())
      .start();
  }

  private rest(): void {
    stopTweens(this.later);
    stopTweens(this.marker);
    this.afterRewards.rest();
    this.isBusy = false;
    this.showRewards();
  }
}

sampleArgs(ActLevelFloorDrawView, () => {
  BagModule.Ins.setAll([{ code: drawItem[1], num: 120 }]);
  return sampleAct(LEVEL_FLOOR_DRAW, sampleLevels, sampleLevelData);
});
