/** The sound of a tap on objects that have no sound of their own; empty for silence. */
export const clickSound = { url: "" };
