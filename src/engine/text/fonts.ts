import { hasPage } from "../node.ts";

/** The font of a piece of text. */
export interface Font {
  family: string;
  size: number;
  bold: boolean;
  italic: boolean;
}

/** Letters from this character on are as wide as they are high. */
const firstWide = 0x2e80;

export function isWide(code: number): boolean {
  return code >= firstWide && !(code > 0xff60 && code < 0xffa0);
}

/**
 * The same few words are measured again and again and are worth keeping, but the texts of timers would fill the
 * memory.
 */
const mostKept = 4000;

/** The game's fonts, and the width of texts in them. */
class Fonts {
  private shownFamily = '"Noto Sans CJK SC", "PingFang SC", "Microsoft YaHei", sans-serif';
  private readonly widths = new Map<string, Map<string, number>>();
  private kept = 0;
  private readonly context = hasPage ? document.createElement("canvas").getContext("2d") : null;
  private current = "";
  /** Increases when all texts have to be measured again. */
  version = 0;

  /** The fonts of texts that set none, the preferred one first. */
  get family(): string {
    return this.shownFamily;
  }
  set family(value: string) {
    this.shownFamily = value;
    this.forgetWidths();
    this.version++;
  }

  /** The font in the form that canvases need. */
  css({ family, size, bold, italic }: Font): string {
    return `${italic ? "italic " : ""}${bold ? "bold " : ""}${size}px ${family || this.shownFamily}`;
  }

  widthOf(text: string, font: Font): number {
    if (!text) return 0;
    if (!this.context) return plainWidth(text) * font.size;
    const css = this.css(font);
    let widths = this.widths.get(css);
    if (!widths) this.widths.set(css, (widths = new Map()));
    let width = widths.get(text);
    if (width !== undefined) return width;
    if (this.current !== css) this.context.font = this.current = css;
    width = this.context.measureText(text).width;
    if (++this.kept > mostKept) this.forgetWidths();
    else widths.set(text, width);
    return width;
  }

  private forgetWidths(): void {
    this.widths.clear();
    this.kept = 0;
  }
}

/** An estimate where nothing can be measured, as a multiple of the letters' height. */
function plainWidth(text: string): number {
  let width = 0;
  for (const letter of text) width += isWide(letter.codePointAt(0)!) ? 1 : 0.55;
  return width;
}

export const fonts = new Fonts();
