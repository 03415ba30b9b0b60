import { image, text } from "#kit/layout/layout.ts";
import type { Box, ChildOptions } from "#kit/layout/source.ts";

/** The wooden boards of the pages beside the maze. */

export const plate = (box: Box, options: Pick<ChildOptions, "stick"> = {}) =>
  image("FogTower/hollow", box, options);

/** The heading of a section, above its plate. */
export const heading = (title: string, y: number, stick?: "bottom") =>
  text([28, y, 400, 40], {
    text: title,
    size: "heading",
    bold: true,
    valign: "middle",
    outline: "#1c0f06",
    ...(stick && { stick }),
  });
