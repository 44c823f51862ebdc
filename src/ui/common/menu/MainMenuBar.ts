import { RegisterClass } from '../../../core/base/RegisterClass';
import { FunctionOpenMgr } from '../../../core/open/FunctionOpenMgr';
import { FeatureId } from '../../../data/FeatureId';
import { RedDotKey } from '../../../data/RedDotKey';
import { AudioMgr } from '../../audio/AudioMgr';
import { MainStateEventType } from '../../state/MainStateEventType';
import { MainStateMgr } from '../../state/MainStateMgr';
import { NodePanel } from '../../view/NodePanel';
import { BattleMenuButton } from './BattleMenuButton';
import { FixedMenuButton, MainMenuButton, MenuButtonEvent } from './MainMenuButton';

/** Switches between the main screens. `menuBar` makes its nodes. */
@RegisterClass('MainMenuBar')
export class MainMenuBar extends NodePanel {
  /** By their nodes, from left to right. */
  private readonly buttons: Readonly<Record<string, MainMenuButton>> = {
    riskBtn: new FixedMenuButton(FeatureId.Risk),
    heroBtn: new MainMenuButton(FeatureId.Hero, RedDotKey.MenuHero),
    equipBtn: new MainMenuButton(FeatureId.Equip, RedDotKey.MenuEquip),
    talismanBtn: new MainMenuButton(FeatureId.Talisman, RedDotKey.MenuTalisman),
    battleBtn: new BattleMenuButton(FeatureId.ChallengeTab, RedDotKey.MenuBattle),
  };

  protected override onInit(): void {
    for (const [name, button] of Object.entries(this.buttons)) button.init(this.g(name));
  }

  openAll(): void {
    for (const button of Object.values(this.buttons)) button.open(button.module === MainStateMgr.Ins.state);
  }

  override refresh(): void {
    this.select(MainStateMgr.Ins.state);
  }

  /** Some main screens have no button: then none is selected. */
  select(state: number): void {
    for (const button of Object.values(this.buttons)) button.selected = button.module === state;
  }

  /** Gives back the red dots too. */
  hideButtons(): void {
    for (const button of Object.values(this.buttons)) button.hide();
  }

  protected override onShow(): void {
    for (const button of Object.values(this.buttons)) this.listen(button, MenuButtonEvent.Click, this.onClick);
    this.listen(MainStateMgr.Ins, MainStateEventType.StateChanged, (_, [state]: [number]) => this.select(state));
    this.listen(MainStateMgr.Ins, MainStateEventType.Restarting, () => {
      this.hideButtons();
      this.hide();
    });
  }

  private onClick({ module }: MainMenuButton, [isReentry]: [isReentry?: boolean]): void {
    if (!FunctionOpenMgr.Ins.checkOpen(module).allow) return;
    MainStateMgr.Ins.setState(module, isReentry);
    AudioMgr.Ins.vibrate();
  }
}
