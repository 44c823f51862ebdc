import type { FunctionNoticeRow } from '../../../data/tables/FunctionNoticeTable';
import { Component } from '../../../engine/Component';
import { Node } from '../../../engine/Node';
import { UIMgr } from '../../view/UIMgr';

/** "view#member#mode#child": a node of an open view, or with the mode 3 its child. */
export function targetOf({ views = [], flyTargets }: FunctionNoticeRow, viewName: string): Node | undefined {
  const [name = '', member = '', mode, child] = flyTargets?.[views.indexOf(viewName)]?.split('#') ?? [];
  const view = UIMgr.Ins.getView(name);
  const found: unknown = view && (Reflect.get(view, member) ?? view.getElm(member));
  const node = found instanceof Component ? found.node : found;
  if (!(node instanceof Node)) return undefined;
  return mode === '3' ? node.children[Number(child)] : node;
}
