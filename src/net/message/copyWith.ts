/** A message as it arrived, but for these fields. Windows may still read the old one. */
export const copyWith = <M extends object>(message: M, changes: Partial<M>): M =>
  Object.assign(Object.create(Object.getPrototypeOf(message)), message, changes);
