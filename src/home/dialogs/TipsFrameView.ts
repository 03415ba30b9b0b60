import type { TipsFrameView as layout } from "#assets/ui/common/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { onChild } from "#kit/renders/binding.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";
import { MoneyCostLabel } from "../widgets/MoneyCostLabel.ts";
import { textDialogOf } from "./TextDialog.ts";

type Price = readonly [kind: number, id: number, amount: number];

/** Two prices, of which the player pays the one that he can afford; a single price; or two prices without a check. */
enum CostKind {
  checkedPair,
  single,
  pair,
}

/** The price that the player pays. */
enum Choice {
  only,
  second,
  first,
}

interface CostQuestion {
  title?: string;
  /** The question if the first price cannot be paid, and if it can. "|" marks the place for the picture of a price. */
  content: readonly string[];
  /** The preferred price, and the alternative. */
  money1: Price;
  money2?: Price;
  type: CostKind;
  /** Passed back with the answer. */
  gridId?: number;
  onConfirm?(answer: { gridId: number; costType: Choice }): void;
  onCancel?(): void;
  thisObj?: unknown;
}

/** Gaps for the pictures of the prices, made of ideographic spaces, which are as wide as a letter. */
const gap = "\u3000\u3000";
const secondGap = { [CostKind.checkedPair]: gap, [CostKind.pair]: "\u3000  \u3000" };
const gaps = /\u3000[\u3000 ]*/g;
const gapWidth = 48;
const lineHeight = 29;

/** The questions contain prices in black, which would be invisible on this background. */
const onDarkGround = (text: string) => text.replaceAll("#000000", "#ffd36a");

const canPay = ([, id, amount]: Price) => Boolean(MoneyService.instance.isEnough(id, amount));

/** Asks whether the player wants to pay. If there are two currencies, he may have a choice. */
export class TipsFrameView extends textDialogOf<typeof layout, CostQuestion, "hasLabel1" | "hasLabel2">(
  "common/TipsFrameView",
  "TIPS",
) {
  readonly hasLabel1 = onChild(MoneyCostLabel);
  readonly hasLabel2 = onChild(MoneyCostLabel);
  private choice = Choice.only;

  override onLoad(): void {
    const { title, type, money1, money2 } = this.data;
    this.ui.getController("type").selectedIndex = type % 2;
    this.hasTxt.text = lang(843);
    this.costLoader1.url = R.getMoneyIcon(money1[1]);
    showOwned(this.hasLabel1, money1);
    if (type !== CostKind.single && money2) {
      this.costLoader2.url = R.getMoneyIcon(money2[1]);
      showOwned(this.hasLabel2, money2);
    }
    this.say(title, this.content, this.question());
    this.content.align = "left";
    this.placePictures();
    this.addClickListener(this.btnConfirm, this.onYes);
    this.addClickListener(this.btnCancel, this.onNo);
  }

  private question(): string {
    const { type, money1, content } = this.data;
    const [short, enough = []] = content.map((text) => onDarkGround(text).split("|"));
    this.choice = Choice.only;
    if (type === CostKind.single) return short.slice(0, 2).join(gap);
    const isEnough = canPay(money1);
    this.ui.getController("isEnough").selectedIndex = isEnough ? 1 : 0;
    this.choice = isEnough ? Choice.first : Choice.second;
    if (isEnough) return enough.slice(0, 2).join(gap);
    const [start, middle, end] = short;
    return start + gap + middle + secondGap[type] + end;
  }

  /** Puts the pictures into the gaps of the first line. */
  private placePictures(): void {
    const { content, costLoader1, costLoader2 } = this;
    const { text } = content;
    const middle = content.y + (content.height - content.textHeight + lineHeight) / 2;
    const places = [...text.matchAll(gaps)].map(({ index }) => {
      content.text = text.slice(0, index);
      return content.x + content.textWidth + gapWidth / 2;
    });
    content.text = text;
    for (const [index, picture] of [costLoader1, costLoader2].entries())
      picture.setPosition((places[index] ?? 0) - picture.width / 2, middle - picture.height / 2);
  }

  private onYes(): void {
    const { type, money1, money2, gridId = 0, onConfirm, thisObj } = this.data;
    const isShort = type !== CostKind.pair && !canPay(money1);
    if (isShort && type === CostKind.single) return TipsViewSystem.show(lang(34));
    if (isShort && !(money2 && canPay(money2))) {
      UIUtils.checkItemOrMoneyCount(money1[1], Shortage.offer);
      return;
    }
    this.answer(onConfirm, thisObj, { gridId, costType: this.choice });
  }

  private onNo(): void {
    this.answer(this.data.onCancel, this.data.thisObj);
  }
}

function showOwned(label: MoneyCostLabel, [, id]: Price): void {
  label.isCost = false;
  label.type = id;
  label.value = Number(MoneyService.instance.getMoneyValue(id));
}

register("TipsFrameView", TipsFrameView);
