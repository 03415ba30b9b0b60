/*
 * Draws the marks and the eyewear of a face as pieces of SVG in the coordinates of the head, in
 * two layers. One goes straight onto the skin, where beard, hair and hat are painted over it, and
 * the other lies on top of the eyes. An eye patch needs both: its straps come from the skin layer
 * and the patch itself from the eye layer.
 */
import { darker, gold, mix } from "#assets/art/colors.ts";
import type { HeroLook } from "#assets/art/heroLook.ts";

const ink = "#1b2233";

/** Marks on the skin, below the eyes. Fighters and portraits both use them. */
export function skinMark({ mark, skin, accent }: HeroLook): string {
  switch (mark) {
    case "scar":
      return `<path d="M52 42 L61 92" stroke="${mix(skin, "#8a1f2c", 0.6)}" stroke-width="5.500" stroke-linecap="round"/>`;
    case "paint":
      return `<path d="M43 74 L62 78 M42 84 L60 87 M80 78 L91 75 M78 87 L88 84" stroke="${accent}" stroke-width="6" stroke-linecap="round"/>`;
    case "freckles":
      return `<g fill="${darker(skin, 0.38)}"><circle cx="47" cy="78" r="2.600"/><circle cx="55" cy="81" r="2.600"/><circle cx="49" cy="86" r="2.600"/><circle cx="82" cy="81" r="2.400"/><circle cx="88" cy="78" r="2.400"/></g>`;
    case "eyePatch":
      return `<path d="M58 62 L34 48 M70 60 L94 46" stroke="${ink}" stroke-width="4.500" stroke-linecap="round"/>`;
    default:
      return "";
  }
}

/** Things worn in front of the eyes. The eyes are at `near` and `far`, at a height of 68. */
export function eyeWear({ mark, accent }: HeroLook, near: number, far: number): string {
  switch (mark) {
    case "glasses": {
      const frame = accent === ink ? gold.light : "#26304a";
      // The bridge joins the facing rims of two lenses with radii 11 and 9. For eyes at 63 and 84
      // it starts at 74 and is 84 - 63 - 20 = 1 long, so it ends at 75.
      return `<g fill="#dff1ff" fill-opacity=".35" stroke="${frame}" stroke-width="4"><circle cx="${near}" cy="69" r="11"/><circle cx="${far}" cy="69" r="9"/></g>
        <path d="M${near + 11} 67 h${far - near - 20} M${near - 11} 67 L36 63" stroke="${frame}" stroke-width="4" fill="none"/>`;
    }
    case "eyePatch":
      return `<path d="M${near - 11} 59 Q${near} 54 ${near + 11} 59 Q${near + 12} 78 ${near} 80 Q${near - 12} 78 ${near - 11} 59z" fill="${ink}"/>`;
    default:
      return "";
  }
}
