/** What a tap sounds like where the tapped object has no sound of its own; empty for silence. */
export const clickSound = { url: "" };
