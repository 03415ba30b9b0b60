/** How texts look that stand on their own: names, numbers, headings. */
export const strong = { bold: true, valign: "middle" } as const;

/** The same, readable on any picture. */
export const edged = { ...strong, outline: "#0b1220", outlineWidth: 2.5 } as const;

/** A hint that stands on a page's own ground, whatever its colour. */
export const onGround = { ...edged, size: "label", color: "#dbe6fb" } as const;

/** On the golden sign of a hero who fights in a lineup. */
export const inLineup = {
  text: "上阵",
  size: "note",
  bold: true,
  color: "#3a1c00",
  align: "center",
  valign: "middle",
} as const;
