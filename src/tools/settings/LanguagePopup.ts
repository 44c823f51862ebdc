import { RegisterClass } from '../../core/base/RegisterClass';
import { LanguageType } from '../../core/enums/LanguageType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { engine } from '../../engine/Engine';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import type { LanguageItem } from './LanguageItem';
import { SettingModule } from './SettingModule';
import { SettingModuleEventType } from './SettingModuleEventType';

const languages: readonly (readonly [LanguageType, string])[] = [
  [LanguageType.Default, '默认（中文）'],
  [LanguageType.Chinese, '中文'],
  [LanguageType.TraditionalChinese, '繁体中文'],
  [LanguageType.English, '英文'],
];

/** For testers. */
@RegisterClass('LanguagePopup')
export class LanguagePopup extends PopupView {
  private readonly list = this.c('list', LayoutListView<LanguageItem>);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);

  override refresh(): void {
    const { language } = SettingModule.Ins;
    this.list.items = languages.map(([lang, text]) => ({ text, lang, curLang: lang === language }));
  }

  /** Texts and tables are loaded anew, in the new language. */
  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(SettingModule.Ins, SettingModuleEventType.LanguageChanged, () => engine.restart());
  }
}
