import { image, text } from "#kit/layout/layout.ts";
import type { Box, ChildOptions } from "#kit/layout/source.ts";

/** What the pages beside the maze stand on: boards of the mine's wood. */

export const plate = (box: Box, options: Pick<ChildOptions, "stick"> = {}) =>
  image("FogTower/hollow", box, options);

/** The name of a part of a page, above its plate. */
export const heading = (title: string, y: number, stick?: "bottom") =>
  text([28, y, 400, 40], {
    text: title,
    size: "heading",
    bold: true,
    valign: "middle",
    outline: "#1c0f06",
    ...(stick && { stick }),
  });
