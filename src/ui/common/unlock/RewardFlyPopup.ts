import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { NodeFinder } from '../../../core/res/NodeFinder';
import { TimerMgr } from '../../../core/time/TimerMgr';
import type { FunctionNoticeRow } from '../../../data/tables/FunctionNoticeTable';
import { Mask } from '../../../engine/components/Mask';
import { ScrollView } from '../../../engine/components/ScrollView';
import { instantiate } from '../../../engine/instantiate';
import type { Node } from '../../../engine/Node';
import { tween } from '../../../engine/tween';
import { MainStateMgr } from '../../state/MainStateMgr';
import { PopupView } from '../../view/PopupView';
import { sampleArgs } from '../../view/samples';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';
import { ScaleButton } from '../../widgets/ScaleButton';
import { targetOf } from './targetOf';

const WIDTH = 246;
const GAP = 38;
/** For two pictures and a part of the third: more are dragged into sight. */
const LIST_WIDTH = 680;
/** Seconds until the pictures fly by themselves. */
const WAIT = 5;

interface Picture {
  notice: FunctionNoticeRow;
  node: Node;
}

/** Announces functions that have just opened on a screen. Then their pictures fly to where the player finds them. */
@RegisterClass('RewardFlyPopup')
export class RewardFlyPopup extends PopupView<{ viewName: string }> {
  override closeOnMaskTap = false;
  private readonly gp_main = this.c('gp_main', ScaleButton);
  /** Everything but the pictures. */
  private readonly frame = this.g('frame');
  private readonly lb_desc = this.c('lb_desc', GameLabel);
  private readonly lb_count = this.c('lb_count', GameLabel);
  private readonly list = this.c('list', ScrollView);
  private readonly mask = this.c('view', Mask);
  private readonly content = this.g('content');
  private readonly gp_fly = this.g('gp_fly');
  private pictures: Picture[] = [];
  private timer = 0;

  protected override onInit(): void {
    this.gp_fly.removeFromParent();
  }

  override onOpen(): void {
    this.frame.active = true;
    this.mask.enabled = true;
    this.lb_desc.string = '';
    this.lb_count.string = '';
  }

  protected override onShow(): void {
    this.listen(this.gp_main, TouchEventType.Click, this.skip);
  }

  protected override onHide(): void {
    this.stopWaiting();
    for (const { node } of this.pictures.splice(0)) node.destroy();
  }

  protected override onDestroy(): void {
    this.gp_fly.destroy();
  }

  protected override onOpened(): void {
    const notices = MainStateMgr.Ins.getPending(this.args.viewName) ?? [];
    this.pictures = notices.map((notice, i) => ({ notice, node: this.addPicture(notice, i) }));
    if (!notices.length) {
      this.close(true);
      return;
    }
    const width = notices.length * (WIDTH + GAP) - GAP;
    this.content.width = width;
    this.mask.node.width = Math.min(width, LIST_WIDTH);
    this.list.horizontal = width > LIST_WIDTH;
    this.list.scrollToLeft();
    this.lb_desc.string = notices.map(({ name }) => name).join('、');
  }

  /** They appear one after the other. What the player has seen doesn't come again. */
  private addPicture({ id, pic }: FunctionNoticeRow, index: number): Node {
    MainStateMgr.Ins.removePending(id);
    const node = instantiate(this.gp_fly);
    NodeFinder.getNode(node, 'pic')!.getComponent(GameSprite)!.source = pic;
    node.setPosition(WIDTH / 2 + index * (WIDTH + GAP), 0);
    node.setScale(0);
    this.content.addChild(node);
    tween(node)
      .delay(0.2 * index)
      .to(0.3, { scale: 1 }, { easing: 'backOut' })
      .call(() => {
        if (index === this.pictures.length - 1) this.wait();
      })
      .start();
    return node;
  }

  private wait(): void {
    let left = WAIT;
    const show = () => {
      this.lb_count.string = `点击屏幕继续(${left})s`;
    };
    show();
    this.timer = TimerMgr.Ins.loop(1, () => {
      left--;
      if (left > 0) show();
      else this.skip();
    });
  }

  private stopWaiting(): void {
    TimerMgr.Ins.remove(this.timer);
    this.timer = 0;
  }

  /** Only while it waits: the pictures are neither still coming nor flying already. */
  private skip(): void {
    if (!this.timer) return;
    this.stopWaiting();
    this.frame.active = false;
    this.mask.enabled = false;
    let left = this.pictures.length;
    const land = (node: Node) => {
      node.active = false;
      if (--left === 0) this.close(true);
    };
    for (const { notice, node } of this.pictures) {
      const target = targetOf(notice, this.args.viewName);
      if (!target) {
        land(node);
        continue;
      }
      const { x, y } = this.content.toLocal(target.toWorld());
      tween(node).to(0.4, { x, y, scale: 0 }, { easing: 'circOut' }).call(land).start();
    }
  }
}

sampleArgs(RewardFlyPopup, () => {
  const names = ['符箓', '降妖塔', '灵将竞技'];
  let notices = names.map((name, i) => ({
    id: i,
    fid: i,
    pic: ['shuzhi/rune_1', 'shuzhi/tower_1', 'shuzhi/arena_1'][i]!,
    views: ['HangupView'],
    flyTargets: [],
    isOpen: 1,
    name,
    desc: '',
  }));
  Object.assign(MainStateMgr.Ins, {
    getPending: () => notices,
    removePending: (seen: number) => {
      notices = notices.filter(({ id }) => id !== seen);
    },
  });
  return { viewName: 'HangupView' };
});
