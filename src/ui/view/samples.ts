import type { Class } from '../../engine/registry';
import type { ArgsOf } from './UIMgr';
import { type AnyView, nameOf } from './ViewRegistry';

const samples = new Map<string, () => unknown>();

/**
 * With what a view opens while nobody plays: in the preview, and in the test that opens every view.
 * `make` may also bring the feature's state to where the view has something to show.
 */
export function sampleArgs<V extends AnyView>(view: Class<V>, make: () => ArgsOf<V>): void {
  samples.set(nameOf(view), make);
}

export const sampleOf = (name: string): unknown => samples.get(name)?.();
