import { NoticeAgreementType } from '../../boot/config/NoticeAgreementType';

/** As the operator writes them, each with its line breaks. */
export interface AgreementTexts {
  user?: string;
  privacy?: string;
  age16?: string;
}

export const NO_AGREEMENT = '获取协议失败';
const NO_USER_AGREEMENT = '用户协议暂未发布。';
const NO_PRIVACY_POLICY = '隐私政策暂未发布。';

/** What that kind of window shows of them. */
export function agreementText(kind: NoticeAgreementType, { user, privacy, age16 }: AgreementTexts): string {
  if (kind === NoticeAgreementType.Age16) return age16 || NO_AGREEMENT;
  if (kind === NoticeAgreementType.Privacy) return privacy || NO_PRIVACY_POLICY;
  const userText = user || NO_USER_AGREEMENT;
  return kind === NoticeAgreementType.AgreementSet ? `${userText}\n${privacy || NO_AGREEMENT}` : userText;
}

const ROW_LINES = 10;

/** Long texts are shown in rows of a few lines each. */
export function toRows(text: string): { text: string }[] {
  const lines = text.split('\n');
  const count = Math.ceil(lines.length / ROW_LINES);
  return Array.from({ length: count }, (_, i) => ({
    text: lines.slice(i * ROW_LINES, (i + 1) * ROW_LINES).join('\n'),
  }));
}
