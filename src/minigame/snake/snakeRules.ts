type Range = readonly [min: number, max: number];

/** How many things lie in the field, and how fast all goes. */
export type SnakeTuning = readonly [
  foods: Range,
  scenery: Range,
  turrets: Range,
  /** Seconds from one shot of a turret to the next. */
  reload: Range,
  /** Units in 1/60 s: at first, and after each growth. When the last one is reached, the snake grows no more. */
  speeds: readonly number[],
  /** Units a second. */
  shellSpeed?: number,
  reserved?: unknown,
];

/** Pictures. */
export interface SnakeSkin {
  field: string;
  head: string;
  bodies: readonly [string, string];
  foods: readonly string[];
  scenery: readonly string[];
  turret: string;
  barrel: string;
}

const skin = (place: string, tones: readonly [string, string], foods: readonly string[]): SnakeSkin => ({
  field: `snake/field_${place}`,
  head: `snake/snake_head_${tones[0]}`,
  bodies: [`snake/snake_body_${tones[0]}`, `snake/snake_body_${tones[1]}`],
  foods: foods.map(food => `snake/food_${food}`),
  scenery: [1, 2, 3].map(i => `snake/scenery_${place}_${i}`),
  turret: 'snake/turret_base',
  barrel: 'snake/turret_barrel',
});

/** By activity; the first one is that of the game before the login. */
export const SnakeGameSkins: { readonly [id: number]: SnakeSkin | undefined } = {
  996: skin('meadow', ['green', 'yellow'], ['peach']),
  354: skin('meadow', ['green', 'yellow'], ['peach']),
  1354: skin('snow', ['blue', 'white'], ['grapes']),
};
