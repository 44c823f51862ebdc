import { RegisterClass } from '../../core/base/RegisterClass';
import { MainMenuBar } from '../../ui/common/menu/MainMenuBar';
import { View } from '../../ui/view/View';

/** The menu at the bottom, between whose screens the player switches. It stays until they leave the game. */
@RegisterClass('MainMenuView')
export class MainMenuView extends View {
  override blockInput = false;
  override bottomInset = $defIphoneBottom;
  private readonly bar = new MainMenuBar();

  protected override onInit(): void {
    this.bar.init(this.g('menu'));
  }

  override onOpen(): void {
    this.bar.openAll();
  }

  override refresh(): void {
    this.bar.refresh();
  }

  protected override onShow(): void {
    this.bar.showRoot();
  }

  protected override onHide(): void {
    this.bar.hide();
  }

  protected override onClose(): void {
    this.bar.hideButtons();
  }
}
