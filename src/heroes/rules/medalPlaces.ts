/** The level of a hero that opens its first place for a medal, and the star that opens the second. */
export const [medalLevel, medalStar] = [100, 7];
