import { RoleModule } from '../player/RoleModule';
import { ChatModule } from '../social/chat/ChatModule';

type Check = (next: () => void) => void;

/**
 * For names and words of a guild: calls back when others may read all of them, else tells the player why not. The text
 * service is asked last and may take its time.
 */
export function checkGuildText(texts: readonly string[], onOk: () => void): void {
  const checks: Check[] = [
    ...texts.map(
      (text): Check =>
        next =>
          RoleModule.Ins.checkRoleName(text, next, true),
    ),
    ...texts.map(
      (text): Check =>
        next =>
          ChatModule.Ins.checkText(text, next),
    ),
  ];
  checks.reduceRight<() => void>((next, check) => () => check(next), onOk)();
}
