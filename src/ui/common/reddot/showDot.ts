import type { Component } from '../../../engine/Component';
import { RedDotMgr } from './RedDotMgr';

/** On a button whose dot has no key. */
export function showDot({ node }: Component, hasNews: boolean, scale = 1): void {
  if (hasNews) RedDotMgr.Ins.showSimpleDot(node, undefined, scale);
  else RedDotMgr.Ins.hideSimpleDot(node);
}
