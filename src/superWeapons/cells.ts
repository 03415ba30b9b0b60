/*
 * Draws the cells and small renders of the weapon windows. Each cell takes its whole look from its
 * data when that changes, and returns early while it has none. WeaponItem also asks the service
 * how many weapons are unlocked, so it must be drawn again when that number changes.
 * GodWeaponTaskItem is the one cell here that acts: it claims a reward or leads the player to the
 * place of the task.
 */
import type {
  GodWeaponChipItem as chipLayout,
  GodWeaponTaskItem as taskLayout,
  PropertyItem as propertyLayout,
  WeaponItem as weaponLayout,
} from "#assets/ui/GodWeapon/cells.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TaskState } from "#declarations/tasks.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf, cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { Commander } from "#shell/start/Commander.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { GodWeaponService } from "./GodWeaponService.ts";
import { NewGodWeaponService, type UnlockTask } from "./NewGodWeaponService.ts";

/** One of the super weapons. */
export class WeaponItem extends cellOf<typeof weaponLayout, TableRow<"artifactUnLock"> | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const service = NewGodWeaponService.instance;
    const number = service.convertsId(this.data.id)!;
    // With 2 weapons unlocked, number 2 gives 0 and is unlocked, number 3 gives 1 and is next, and
    // number 4 gives 2 and is locked.
    const ahead = number - service.getUnLockGodWeaponsCount();
    const view = this.ui;
    view.title = this.data.name;
    view.icon = `yeqian_04${number}_png`;
    view.getController("state").page = ahead <= 0 ? "unlocked" : ahead === 1 ? "next" : "locked";
  }
}
register("WeaponItem", WeaponItem);

/** An attribute with its icon. */
export class PropertyItem extends renderOf<typeof propertyLayout>() {
  setIcon(property: number): void {
    this.icon.url = R.getPropertyIcon(property);
  }

  setDescText(desc: string, value: string): void {
    this.title.setVar("desc", desc).setVar("value", value);
  }

  /**
   * Replaces only the value and keeps the description that setDescText set before.
   */
  setValue(value: string): void {
    this.title.setVar("value", value);
  }
}
register("PropertyItem", PropertyItem);

interface Chip {
  type: number;
  itemID: number;
  /** How many are needed, and how many the player has. */
  max: number;
  count: number;
}

/** A material for a weapon, and how much of it the player has. */
export class GodWeaponChipItem extends cellOf<typeof chipLayout, Chip | null, "item">() {
  item = onChild(ShowItemRender);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, itemID, max, count } = this.data;
    this.item.data = { type, itemID };
    this.pro3.max = max;
    this.pro3.value = count;
  }
}
register("GodWeaponChipItem", GodWeaponChipItem);

/** A task that unlocks a weapon. It may be open, finished or claimed. */
export class GodWeaponTaskItem extends cellOf<typeof taskLayout, UnlockTask | null, "rewardItem">() {
  rewardItem = onChild(ShowItemRender);

  protected override createChildren(): void {
    // Added here and not in dataChanged, so that a cell that gets another task does not add them
    // again. The handlers read the data at the time of the tap.
    this.reciveBtn.on("touchTap", this.claim, this);
    this.guideBtn.on("touchTap", this.goThere, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { sData, cData } = this.data;
    const parts = String(cData.param).split("_");
    // A param with a single part is the amount to reach, so "30" gives 30. With several parts, as
    // in "2_30", the aim is 1.
    const aim = parts.length === 1 ? Number(parts[0]) : 1;
    this.nameText.text = `${cData.name.replace("%0", String(aim))}(${sData.schedule}/${aim})`;
    // Only the first reward is shown, so the text of the table must contain at least one.
    this.rewardItem.data = readDropText(cData.reward)[0]!;
    // The page is "done" for a claimed task as well, but the button only works while the reward is
    // still waiting.
    this.pages.type = sData.state > TaskState.running ? "done" : "running";
    const isDue = sData.state === TaskState.finished;
    this.reciveBtn.enabled = isDue;
    this.reciveBtn.title = lang(isDue ? 286 : 531);
    this.guideBtn.visible = cData.oldTaskType !== 0;
  }

  private claim(): void {
    // Only sends the request. The cell changes when the window draws its tasks again.
    const { cData, sData } = this.data!;
    GodWeaponService.ins().sendReciveTaskReward(Number(cData.type), sData.taskId);
  }

  private goThere(): void {
    const way = JsonTableMgr.getByKey(ConfigType.taskType, this.data!.cData.oldTaskType);
    // Without a row there is nowhere to go, so the window stays open.
    if (!way) return;
    Commander.execute(way.jump);
    FairyGUI.close(WindowType.NewGodWeaponView);
  }
}
register("GodWeaponTaskItem", GodWeaponTaskItem);
