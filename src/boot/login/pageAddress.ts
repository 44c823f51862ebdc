/** The page shows one of the small games and no more: "…?minigame=1". */
export const isMiniGamePage = (): boolean => new URLSearchParams(globalThis.location?.search).has('minigame');
