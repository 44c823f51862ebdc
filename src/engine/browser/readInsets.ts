import type { Screen } from '../screen';

const SIDES = ['top', 'right', 'bottom', 'left'] as const;

/** What a notch or a gesture bar takes of the page, which only its styles know. */
export function readInsets(parent: HTMLElement): Screen['insets'] {
  const probe = document.createElement('div');
  probe.style.cssText = 'position: fixed; visibility: hidden';
  for (const side of SIDES) probe.style.setProperty(`padding-${side}`, `env(safe-area-inset-${side}, 0px)`);
  parent.append(probe);
  const style = getComputedStyle(probe);
  const [top, right, bottom, left] = SIDES.map(
    side => Number.parseFloat(style.getPropertyValue(`padding-${side}`)) || 0,
  );
  probe.remove();
  return { top: top!, right: right!, bottom: bottom!, left: left! };
}
