import { gold } from "#assets/art/colors.ts";
import { roundEmblem } from "#assets/art/emblems.ts";
import { across, around, at, circle, path } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import type { Resources } from "./resources.ts";

/** The two doors that close the screen before quick fights, one from above and one from below. */

const [width, height] = [640, 568];

/** A steel door. The edge where it meets the other one is golden. */
function door(edge: number): Picture {
  const rivets = [60, 190, 320, 450, 580].flatMap((x) =>
    [110, 284, 458].map((y) => circle(x, y, 7, "#5c78a8")),
  );
  const svg = `<defs>${across("d", [0, "#1a2946"], [0.5, "#31497a"], [1, "#1a2946"])}</defs><rect width="${width}" height="${height}" fill="url(#d)"/>
${path(`M0 192H${width}V198H0z M0 370H${width}V376H0z`, "#0f1a30")}${rivets.join("")}
<rect y="${edge}" width="${width}" height="14" fill="${gold.dark}"/><rect y="${edge + 4}" width="${width}" height="4" fill="${gold.edge}"/>`;
  return { svg, width, height };
}

const seal: Picture = {
  width: 200,
  height: 200,
  svg: circle(100, 100, 98, "#0b1220") + at(4, 4, roundEmblem("fight", gold.dark).svg, 3),
};

/** Arrows that point forwards. */
const rush: Picture = {
  width: 420,
  height: 170,
  svg: `<defs>${around("h", [0.5, 0.5, 0.5], [0, gold.light, 0.6], [1, gold.light, 0])}</defs><ellipse cx="210" cy="85" rx="210" ry="85" fill="url(#h)"/>
${[70, 160, 250].map((x, index) => path(`M${x} 25h44l50 60l-50 60h-44l50 -60z`, index === 2 ? gold.edge : gold.dark, `opacity="${0.55 + index * 0.22}"`)).join("")}`,
};

export const resources: Resources = {
  ui_1_men_shang_png: door(height - 14),
  ui_1_men_xia_png: door(0),
  ui_1_men_zhongjian_png: seal,
  ui_text_chufakuaisuzhandou_png: rush,
};
