/*
 * Draws the text rows of tips: paragraphs, headings and attribute lines. Each `setData` writes
 * straight into the parts of its layout. `LineTextRenderData` carries an attribute line from the
 * code that builds sections to the row that shows it, with defaults that the builder can override.
 */
import type {
  ItemTipsAttrRender as lineLayout,
  ItemTipsIconRender as headingLayout,
  ItemTipsTextRender as textLayout,
} from "#assets/ui/ItemTipsView/tips.ts";
import { Color } from "#declarations/Color.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";

const { dark } = Color;

/** A paragraph. */
export class ItemTipsTextRender extends renderOf<typeof textLayout>() {
  setData(text: string, color = dark.dark_text_quality_gray): void {
    const { title, ui } = this;
    title.color = color;
    title.text = text;
    // Must follow the text, as it depends on the height that the text takes. With `y` 5 and a text
    // 40 high, the row is 55 high: 5 above the text and 10 below.
    ui.height = title.height + 3 * title.y;
  }
}

/** A heading with a bullet. It can show the camp to which the next rows apply. */
export class ItemTipsIconRender extends renderOf<typeof headingLayout>() {
  setData(heading: string, color = dark.text_pass, tag = 1, camp?: number): void {
    const { title, race, raceName } = this;
    this.tag.url = R.getItemTipsTag(tag);
    title.text = heading;
    title.color = color;
    if (!camp) return;
    this.pages.c1 = "camp";
    race.url = R.getCardRaceIconURL(camp);
    // The colour doubles as a signal: exactly this grey also greys the icon.
    race.grayed = color === dark.dark_text_quality_gray;
    raceName.text = R.getCardRaceName(camp);
    raceName.color = color;
  }
}

/** The data for a line about an attribute. */
export class LineTextRenderData {
  attrStr?: string;
  num?: string | number;
  isShowNum = true;
  colorTitle: number = dark.text_pass;
  colorNum: number = dark.text_pass;
  fontSize = 20;
  isSuit?: boolean;
  /** The pieces of a suit that the attribute requires. */
  suitDesc?: string;

  constructor(data: Partial<LineTextRenderData> = {}) {
    // The field defaults are set before this runs, so the given values win. A key given as
    // undefined overwrites its default too.
    Object.assign(this, data);
  }
}

/** An attribute with its value. */
export class ItemTipsAttrRender extends renderOf<typeof lineLayout>() {
  setData(data: LineTextRenderData | null | undefined): void {
    if (!data) return;
    const { attr, num, suit } = this;
    const { attrStr = "", colorTitle, colorNum, fontSize, isShowNum, isSuit, suitDesc = "" } = data;
    this.pages.suit = isSuit ? "suit" : "plain";
    attr.text = lang(20096, attrStr);
    // 0 or undefined leaves the present setting alone, as it does for the next two lines.
    if (colorTitle) attr.color = colorTitle;
    if (colorNum) num.color = suit.color = colorNum;
    if (fontSize) attr.fontSize = num.fontSize = fontSize;
    num.visible = isShowNum;
    if (isShowNum) num.text = `+${data.num}`;
    if (isSuit) suit.text = suitDesc;
  }
}
