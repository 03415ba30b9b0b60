import { list, loader, text } from "#kit/layout/layout.ts";
import { edged } from "./looks.ts";

/** Where the content below an `offerHead` begins. */
export const headFoot = 228;

/** Above a page that sells: a picture, its name, and what there is to say, in one or two lines. */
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

/** What a page below an `offerHead` sells or gives, down to its foot. */
export const listBelowHead = (item: string, gap = 6) =>
  list([18, headFoot, 604, 942 - headFoot], {
    item,
    gap: [0, gap],
    margin: [0, 4, 0, 8],
    select: "none",
    stick: "height",
  });
