import type { Node } from '../../engine/Node';
import { NodeEvent } from '../../engine/NodeEvent';

/** The nodes above hear that something of the chase is done for. */
export const tellRemoved = (node: Node): void => node.dispatch(new NodeEvent('chaseActorRemoved', node));
