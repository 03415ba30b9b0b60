/** The style of texts that stand alone: names, numbers, headings. */
export const strong = { bold: true, valign: "middle" } as const;

/** The same with an outline. It is readable on any picture. */
export const edged = { ...strong, outline: "#0b1220", outlineWidth: 2.5 } as const;

/** What stands in place of the button after a reward was claimed. */
export const claimed = { ...strong, text: "已领取", color: "#3ecf8e", align: "center" } as const;

/** A hint directly on the background of a page, which can have any colour. */
export const onGround = { ...edged, size: "label", color: "#dbe6fb" } as const;

/** For the golden sign on heroes in a lineup. */
export const inLineup = {
  text: "上阵",
  size: "note",
  bold: true,
  color: "#3a1c00",
  align: "center",
  valign: "middle",
} as const;
