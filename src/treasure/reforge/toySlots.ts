/** Of random attributes. How many are open depends on the treasure. */
export const toySlots = [1, 2, 3, 4, 5] as const;
