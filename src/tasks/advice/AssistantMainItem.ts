/*
 * Renders one AssistantInfo as a row with a name, a value, an optional progress bar and a foldable
 * list of child rows. dataChanged fills the texts and pages, then leaves everything that depends
 * on the fold to showParts, which the fold button also calls. Whether a row is open is stored in
 * the data object and not in the cell, so a cell that gets the same object again shows it as it
 * was left. Rows and child rows both convert their value through shownOf.
 */
import type {
  AssistantItem as partLayout,
  AssistantMainItem as layout,
} from "#assets/ui/AssistantUI/AssistantView.ts";
import { AssistantItemType } from "#declarations/assistant.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { strReplace } from "#shell/util/texts.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { AssistantInfo } from "./AssistantData.ts";

/**
 * The id of a row whose number is shortened like that of a resource, whatever its dataType.
 */
const shovels = 140;
const foldedHeight = 112;
const partHeight = 52;
const rim = 8;

/** The displayed value. Some rows show how much is left instead. */
const shownOf = ({ row, value, max }: AssistantInfo) =>
  row.left && max && typeof value === "number" ? max - value : value;

/** A row about something that the player can still do or has. */
export class AssistantMainItem extends cellOf<typeof layout, AssistantInfo | null>() {
  protected override createChildren(): void {
    this.list.itemRenderer = AssistantItem;
    this.foldBtn.on("touchTap", this.onFold, this);
    this.goBtn.on("touchTap", this.onGo, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { row, max, children } = this.data;
    this.nameText.text = row.name;
    if (row.icon) this.icon.url = row.icon;
    const shown = shownOf(this.data);
    if (row.reward) Object.assign(this.progressBar, { max, value: shown });
    this.pages.isProgress = row.reward ? "yes" : "no";
    this.valueText.align = row.reward ? "center" : "left";
    // For a row that counts what is left, a value of 3 and a max of 5 put 2 in place of ${0} and 5
    // in place of ${1}.
    this.valueText.text = strReplace(
      strReplace(row.text, "${0}", textOf(this.data, shown)),
      "${1}",
      String(max),
    );
    this.pages.isHave = children.length ? "yes" : "no";
    // onGo uses jumpID without checking it, so the button must stay hidden for rows that lead
    // nowhere.
    this.goBtn.visible = row.jumpID > 0;
    this.list.data = children;
    this.showParts();
  }

  private onFold(): void {
    this.data!.isOpen = !this.data!.isOpen;
    this.showParts();
  }

  /**
   * The layout does not grow with the list, so the height is added up here. Three children make an
   * open row 112 + 3 * 52 + 8 = 276 high, and a folded one stays at 112.
   */
  private showParts(): void {
    const { isOpen, children } = this.data!;
    const height = isOpen ? partHeight * children.length : 0;
    this.foldBtn.selected = isOpen;
    this.list.visible = isOpen;
    this.list.height = height;
    this.ui.height = foldedHeight + height + (isOpen ? rim : 0);
  }

  private onGo(): void {
    UIUtils.openView(this.data!.row.jumpID);
    FairyGUI.close("AssistantView");
  }
}

function textOf({ row }: AssistantInfo, shown: number | string): string {
  const isLong = row.dataType === AssistantItemType.ResourceType || row.id === shovels;
  return isLong && typeof shown === "number" ? overLength(shown) : String(shown);
}

/** The colour of 0, and the colour of all other values. */
const [nothing, some] = [0xfe7676, 0x00dc46];

/** One of the rows whose sum is shown above. */
class AssistantItem extends cellOf<typeof partLayout, AssistantInfo | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { row, max } = this.data;
    const shown = shownOf(this.data);
    this.nameText.text = row.name;
    this.numText.text = `次数：[color=${shown === 0 ? nothing : some}]${shown}[/color]/${max}`;
    // Index 0 selects page 1 and index 1 selects page 0, so neighbouring rows look different.
    this.ui.getController("type").selectedIndex = (this.index + 1) % 2;
  }
}
