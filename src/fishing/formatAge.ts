/** Above them ages are told in thousands and in tens of thousands of years. */
const THOUSANDS = 100_000;
const MYRIADS = 100_000_000;

/** The age of a spirit, in hundredths of a year: "1.5年", "12.3千年". */
export function formatAge(age: number): string {
  if (age > MYRIADS) return `${Math.floor(age / 10_000) / 100}万年`;
  if (age > THOUSANDS) return `${Math.floor(age / 1000) / 100}千年`;
  return `${age / 100}年`;
}
