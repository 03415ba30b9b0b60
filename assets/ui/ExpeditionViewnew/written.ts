/** The style of texts on the star chart. */
export const written = { bold: true, outline: "#060b20", valign: "middle" } as const;
export const centred = { ...written, align: "center" } as const;
