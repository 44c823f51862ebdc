import { Component } from '../Component';
import { registerClass } from '../registry';

/** Takes the touches that hit its node. The node's own listeners hear them, its ancestors don't. */
export class InputBlocker extends Component {}

registerClass('InputBlocker', InputBlocker);
