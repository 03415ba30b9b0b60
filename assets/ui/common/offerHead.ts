import { list, loader, text } from "#kit/layout/layout.ts";
import { edged } from "./looks.ts";

/** The y at which the content below an `offerHead` begins. */
export const headFoot = 228;

/** The head of a page with offers: a picture, the name, and a hint of one or two lines. */
export const offerHead = (picture: string, title: string, hint = "") => ({
  banner: loader([18, 8, 604, 212], { url: picture }),
  titleTxt: text([48, 54, 330, 60], { ...edged, text: title, size: 46, color: "#ffe6a3", fit: "shrink" }),
  hintTxt: text([48, 118, 288, 64], {
    ...edged,
    text: hint,
    variables: true,
    size: "label",
    valign: "top",
    lineSpacing: 4,
  }),
});

/** The list of offers or rewards below an `offerHead`. It extends to the foot of the page. */
export const listBelowHead = (item: string, gap = 6) =>
  list([18, headFoot, 604, 942 - headFoot], {
    item,
    gap: [0, gap],
    margin: [0, 4, 0, 8],
    select: "none",
    fills: true,
    stick: "height",
  });
