/*
 * Shows a question with two possible answers and reports the chosen one through the callback in
 * its arguments. Refresh writes the texts, while the click listeners read the arguments only at
 * the tap.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { ImageRichText } from '../../../ui/widgets/ImageRichText';

interface Question {
  question: string;
  options: readonly string[];
  /** Counts from 1. */
  answer(option: number): void;
}

/** Somebody on the way asks the player something. */
@RegisterClass('ChapterChoosePopup')
export class ChapterChoosePopup extends PopupView<Question> {
  private readonly question = this.c('question', ImageRichText);
  private readonly buttons = [this.c('choose1', ColorBtn), this.c('choose2', ColorBtn)];
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    // Closing this way gives no answer.
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.buttons.forEach((button, i) => {
      this.listen(button, TouchEventType.Click, () => {
        // The popup closes before it answers, so whatever the callback opens comes after this
        // close. The index is turned into a count from 1: the second button has i = 1 and answers
        // 2.
        this.close();
        this.args.answer(i + 1);
      });
    });
  }

  override refresh(): void {
    const { question, options } = this.args;
    this.question.string = question;
    this.buttons.forEach((button, i) => {
      // A missing option leaves its button without a caption, and options past the second are not
      // shown.
      button.string = options[i] ?? '';
    });
  }
}

sampleArgs(ChapterChoosePopup, () => ({
  question: '路边的老者问你：前方有两条小路，一条开满桃花，一条传来笛声，你走哪一条？',
  options: ['走桃花小路', '循着笛声前行'],
  answer() {},
}));
