/** Where players buy who have paid much: the role's id follows. Empty where there is no such shop. */
export const welfareShop = { url: '' };
