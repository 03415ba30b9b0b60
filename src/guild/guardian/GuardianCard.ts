import type { Loader } from "#kit/Loader.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { attributeName, firstBonus } from "../bonusTexts.ts";
import { fill } from "../GuildCard.ts";
import { type Guardian, isLast, rowOf } from "./guardians.ts";

/** The parts that a row of the list and the dialog of gifts share. */
interface Card {
  icon: Loader;
  lv: TextField;
  nameTxt: TextField;
  attr: TextField;
  attr2: TextField;
  expBar: ProgressBar;
  pages: { grade: string };
}

const grades = ["blue", "purple", "gold", "red"];
const firstGrade = 3;

/** Shows a guardian with its level, its present bonus and the next one. */
export function showGuardian(card: Card, guardian: Guardian): void {
  const row = rowOf(guardian);
  card.icon.url = `${row.pic}_png`;
  card.pages.grade = grades[Number(row.star) - firstGrade]!;
  card.lv.text = `Lv.${row.lv}`;
  card.nameTxt.text = row.name;
  card.attr.text = `${attributeName(bonusesIn(row.attr)[0]!.attrType)}：${firstBonus(row.attr)}`;
  if (isLast(row)) return fill(card.expBar, "");
  const { exp } = guardian;
  Object.assign(card.expBar, { max: Number(row.exp), value: exp, title: `${exp}/${row.exp}` });
  card.attr2.text = firstBonus(rowOf({ id: row.nextid }).attr);
}
