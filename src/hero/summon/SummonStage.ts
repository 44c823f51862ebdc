import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** The circle's animations. */
const RESTS = 'idle1';
const SUMMONS = 'idle2';
/** Seconds. */
const FADE_TIME = 0.3;
/** Seconds in which the server mostly says who has come: it stays dark for them. */
const ANSWER_TIME = 0.5;
const DARKNESS = 150;

interface StageNodes {
  circle: SpinePlayer;
  /** Everything that the player can use. */
  controls: Node;
  dark: Node;
  /** Keeps touches away. */
  curtain: Node;
}

/** The summoning circle, for which everything else makes room. */
export class SummonStage {
  constructor(private readonly nodes: StageNodes) {}

  get isSummoning(): boolean {
    return this.nodes.circle.action === SUMMONS;
  }

  summon(onEnd: () => void): void {
    const { circle, controls, dark, curtain } = this.stopped();
    curtain.active = true;
    tween(controls).to(FADE_TIME, { opacity: 0 }).start();
    tween(dark).to(FADE_TIME, { opacity: DARKNESS }).start();
    circle.playOnce(SUMMONS, () => {
      circle.play(RESTS, true);
      const rest = () => this.rest();
      tween(controls).delay(ANSWER_TIME).to(FADE_TIME, { opacity: 255 }).call(rest).start();
      tween(dark).delay(ANSWER_TIME).to(FADE_TIME, { opacity: 0 }).start();
      onEnd();
    });
  }

  /** For a window that stands before the circle. */
  clear(): void {
    this.stopped().controls.opacity = 0;
  }

  rest(): void {
    const { circle, controls, dark, curtain } = this.stopped();
    circle.setCompletionListener(undefined);
    circle.play(RESTS, true);
    controls.opacity = 255;
    dark.opacity = 0;
    curtain.active = false;
  }

  private stopped(): StageNodes {
    stopTweens(this.nodes.controls);
    stopTweens(this.nodes.dark);
    return this.nodes;
  }
}
