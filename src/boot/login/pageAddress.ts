/** "…?minigame=1" leads straight to the login: none of the small games opens by itself. */
export const isMiniGamePage = (): boolean => new URLSearchParams(globalThis.location?.search).has('minigame');
