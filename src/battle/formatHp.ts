/** 123456 is "123.45K". */
export const formatHp = (life: number): string => (life > 10000 ? `${Math.floor(life / 10) / 100}K` : `${life}`);
