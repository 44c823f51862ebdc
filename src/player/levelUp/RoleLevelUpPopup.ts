import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { NodeFinder } from '../../core/res/NodeFinder';
import type { FunctionNoticeRow } from '../../data/tables/FunctionNoticeTable';
import { instantiate } from '../../engine/instantiate';
import type { Node } from '../../engine/Node';
import { RewardParser } from '../../net/entity/RewardParser';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { type LevelUpPush, RoleMsg } from '../RoleMsg';
import { openedSince, openingNext } from './levelFunctions';

interface LevelUpArgs {
  s2c: LevelUpPush;
  /** Of the functions that waited to be shown, only those of that view. */
  viewName?: string;
}

/** From one function to the next, and the middle of the first three. */
const GAP = 150;
const MIDDLE = 250;

/** Celebrates a new level, and shows the functions that it has opened; without any, those that open next. */
@RegisterClass('RoleLevelUpPopup')
export class RoleLevelUpPopup extends PopupView<LevelUpArgs> {
  override popScale = false;
  override maskAlpha = 0.92; // it has no ground of its own
  private readonly gp_main = this.c('gp_main', ScaleButton);
  private readonly spine4 = this.c('spine4', SpinePlayer);
  private readonly lb_old = this.c('lb_old', GameLabel);
  private readonly lb_new = this.c('lb_new', GameLabel);
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly gp_func = this.g('gp_func');
  private readonly lb_func = this.c('lb_func', GameLabel);
  private readonly gp_list = this.g('gp_list');
  private readonly gp_fly = this.g('gp_fly');
  private functions: Node[] = [];

  protected override onInit(): void {
    this.gp_fly.removeFromParent();
  }

  protected override onShow(): void {
    this.listen(this.gp_main, TouchEventType.Click, this.close);
    this.spine4.playIntro('kaiqi', 'daiji');
  }

  protected override onDestroy(): void {
    this.gp_fly.destroy();
  }

  override refresh(): void {
    const { s2c, viewName } = this.args;
    this.lb_old.string = `${s2c.oldLevel}级`;
    this.lb_new.string = `${s2c.level}级`;
    this.rewards.things = RewardParser.Ins.entitiesIn(s2c.gained)?.entites;
    this.showFunctions(s2c.oldLevel, viewName);
  }

  private showFunctions(oldLevel: number, viewName?: string): void {
    const waiting = MainStateMgr.Ins.getPending(viewName) ?? [];
    const opened = [...new Map([...waiting, ...openedSince(oldLevel)].map(row => [row.id, row])).values()];
    for (const { id } of opened) MainStateMgr.Ins.removePending(id);
    const next = opened.length ? [] : openingNext();
    for (const node of this.functions) node.destroy();
    this.functions = [
      ...opened.map(row => this.makeFunction(row)),
      ...next.map(({ row, level }) => this.makeFunction(row, level)),
    ];
    this.layOut();
    this.gp_func.active = this.functions.length > 0;
    this.lb_func.string = opened.length ? '新功能开启' : '即将开启';
  }

  /** With a level it is still closed. */
  private makeFunction({ pic, name }: FunctionNoticeRow, level?: number): Node {
    const node = instantiate(this.gp_fly);
    const part = (name: string) => NodeFinder.getNode(node, name)!;
    const isClosed = level !== undefined;
    part('pic').getComponent(GameSprite)!.source = pic;
    part('name').getComponent(GameLabel)!.string = name;
    part('lb_level').getComponent(GameLabel)!.string = isClosed ? `${level}级开启` : '';
    part('closed').active = isClosed;
    for (const light of ['light1', 'light2']) part(light).active = !isClosed;
    for (const grey of ['pic', 'name']) NodeUtil.setGrey(part(grey), isClosed);
    return node;
  }

  /** Three stand side by side; more can be dragged into sight. */
  private layOut(): void {
    const { length } = this.functions;
    const first = MIDDLE - ((Math.min(length, 3) - 1) * GAP) / 2;
    this.functions.forEach((node, i) => {
      node.setPosition(first + i * GAP, 0);
      this.gp_list.addChild(node);
    });
    this.gp_list.width = Math.max(1, length - 1) * GAP + MIDDLE;
  }
}

sampleArgs(RoleLevelUpPopup, () => ({
  s2c: ProtoCodec.create(RoleMsg.commands.levelUpPush.in.message, {
    level: 10,
    oldLevel: 9,
    gained: { currencies: [{ kind: 1, code: 1, num: 100 }] },
  }),
}));
