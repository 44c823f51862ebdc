import { GlGeometrySystem } from 'pixi.js';

const { draw } = GlGeometrySystem.prototype;

/** PixiJS reads a size of 0 as "all there is", so a shape without any area, like a ring that begins, would draw it all. */
GlGeometrySystem.prototype.draw = function (topology, size, start, instanceCount) {
  return size === 0 ? this : draw.call(this, topology, size, start, instanceCount);
};
