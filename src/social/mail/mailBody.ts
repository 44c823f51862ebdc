import { listOf, readJson } from '../../core/base/readJson';
import { Base64 } from '../../core/text/Base64';
import { EntityType } from '../../data/EntityType';
import { escapeMarkup } from '../../engine/text/markup';
import { HeroModule } from '../../hero/HeroModule';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { EntityValue } from '../../net/entity/EntityValue';
import { entityRow } from '../../net/entity/entityRow';
import { toValues } from '../../net/entity/RewardList';
import { MailKey, MailParamKind } from './MailEnum';
import type { MailInfo } from './MailMsg';
import { MailTable } from './MailTable';

type Ref = readonly [text: string, code: number, kind: EntityType];
type Param = readonly [kind: MailParamKind, value: unknown];

/** Their text comes with the mail. */
const ownTexts: readonly number[] = [MailKey.TextMailA, MailKey.TextMailB, MailKey.PlayerMail];

/**
 * The text of a mail, as markup: the pieces of its template, and behind each the value that the server gives for it.
 * What players wrote or are called is escaped here, so that it shows as it is.
 */
export function buildBody({ key, params, content }: Pick<MailInfo, 'key' | 'params' | 'content'>): string {
  const template = MailTable.get(key)?.content;
  if (template === undefined || !params) return '';
  const values = listOf(readJson<Param[]>(params, `What mail ${key} tells`));
  const own = ownTexts.includes(key) ? readPieces(unescapeText(content), key) : undefined;
  const pieces = own ?? readPieces(template, key) ?? [template];
  const safe = key === MailKey.PlayerMail ? pieces.map(escapeMarkup) : pieces;
  return safe.map((piece, i) => piece + (Array.isArray(values[i]) ? markupOf(values[i]) : '')).join('');
}

function readPieces(text: string, key: number): string[] | undefined {
  const pieces = readJson<unknown>(text, `The text of mail ${key}`);
  return Array.isArray(pieces) ? pieces.map(String) : undefined;
}

const unescapeText = (text: string) => Base64.unescapeHtml(Base64.unescapeApos(text));

function markupOf([kind, value]: Param): string {
  switch (kind) {
    case MailParamKind.Text:
      return ` ${escapeMarkup(String(value))}`;
    case MailParamKind.Rewards: {
      const things = toValues(listOf(value as object));
      return things.map(markupOfThing).join('');
    }
    case MailParamKind.Ref:
      return Array.isArray(value) ? nameOf(value as unknown as Ref) : '';
    default:
      return '';
  }
}

function markupOfThing({ kind, code, num }: EntityValue): string {
  const { name = '', quality = 0 } = EntityConfigUtil.getEntityConfig(kind, code) ?? {};
  return `<color=${EntityConfigUtil.qualityColor(quality)}> ${name}</color> x${num}`;
}

function nameOf([text, code, kind]: Ref): string {
  switch (kind) {
    case EntityType.Player:
      return ` ${escapeMarkup(String(text))}`;
    case EntityType.Hero:
      return ` ${HeroModule.Ins.heroName(code) ?? ''}`;
    case EntityType.Item:
    case EntityType.Tribute:
      return ` ${entityRow(kind, code)?.name ?? ''}`;
    default:
      return '';
  }
}
