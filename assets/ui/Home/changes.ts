import { component, holder, image, labelComponent, text } from "#kit/layout/layout.ts";

/** The messages that fly up when the player's power or score has grown. */

const number = { bold: true, outline: "#3a1c00", outlineWidth: 3, valign: "middle" } as const;

/** The power or the score. It counts up to the new value. */
export const UI_PowerChange = component({
  size: [460, 76],
  passive: true,
  controllers: { c1: ["power", "score"] },
  children: {
    plate: image("common/toast", [-40, 4, 540, 68]),
    name: text([0, 0, 110, 76], { ...number, text: "战力", size: "title", color: "#ffd36a", align: "right" }),
    lblValue: text([126, 0, 180, 76], { ...number, size: 44, color: "#fff6dc" }),
    lblAdd: text([316, 0, 144, 76], { ...number, size: "title", color: "#5fe0a4" }),
  },
  pages: { c1: { score: { name: { text: "评分" } } } },
});

/** Holds the stamp of a success. The middle of the stamp is 84 pixels to the left of the component. */
export const UI_SuccessEffect = component({
  size: [0, 0],
  passive: true,
  children: { stamp: holder([-84, 0, 0, 0]) },
});

const stamped = { size: 62, bold: true, align: "center", valign: "middle" } as const;

/** The words of the stamp, and a glowing copy of them that fades away. */
export const SuccessWords = labelComponent({
  size: [360, 108],
  passive: true,
  controllers: { kind: ["words", "light"] },
  children: {
    title: text([0, 0, 360, 108], { ...stamped, color: "#ffe08a", outline: "#7a3a06", outlineWidth: 5 }),
  },
  pages: { kind: { light: { title: { color: "#ffffff" } } } },
});
