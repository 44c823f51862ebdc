import { Component } from '../Component';
import { registerClass } from '../registry';
import { Toggle } from './Toggle';

/** Of the toggles below its node exactly one is checked. */
export class ToggleGroup extends Component {
  get toggles(): Toggle[] {
    return this.node.getComponentsInChildren(Toggle);
  }

  /** A toggle may be unchecked as long as another one is checked. */
  lets(toggle: Toggle): boolean {
    return this.toggles.some(other => other !== toggle && other.isChecked);
  }

  /** Without an argument: the one that is checked already, or the first. */
  choose(chosen = this.toggles.find(toggle => toggle.isChecked) ?? this.toggles[0]): void {
    if (!chosen) return;
    chosen.isChecked = true;
    for (const toggle of this.toggles) if (toggle !== chosen) toggle.isChecked = false;
  }
}

registerClass('ToggleGroup', ToggleGroup);
