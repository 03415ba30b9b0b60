/*
 * Joins two tables into resources with their places, and shows each resource as a cell that
 * unfolds to list them. A resource cell keeps its fold state in the Resource object and hands its
 * places to an inner list only while it is open. Each place cell asks OpenService which conditions
 * are unmet, and from that sets both its text and whether its button works.
 */
import type {
  BeStrongResourceGetWayListItem as wayLayout,
  BeStrongResourceListItem as layout,
} from "#assets/ui/BeStrong/resources.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { TriggerConditionType as Type } from "#declarations/triggers.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { Commander } from "#shell/start/Commander.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

type Place = TableRow<typeof ConfigType.strong>;

/** A resource and the places where the player can get it. */
export interface Resource {
  row: TableRow<typeof ConfigType.strongType>;
  places: readonly Place[];
  isOpen: boolean;
}

/**
 * A place belongs to the resource whose id equals the place's type. A missing table counts as
 * empty. Each call creates new objects, so a list filled from it starts with all resources folded.
 */
export const resourcesOf = (): Resource[] =>
  (JsonTableMgr.getList(ConfigType.strongType) ?? []).map((row) => ({
    row,
    isOpen: false,
    places: (JsonTableMgr.getList(ConfigType.strong) ?? []).filter(({ type }) => type === row.id),
  }));

/**
 * The heights of a resource cell. They are fixed, so the open height is the same for one place as
 * for ten.
 */
const [folded, unfolded] = [126, 445];

/** A resource. When it is opened, it lists the places where the player can get it. */
export class BeStrongResourceListItem extends cellOf<typeof layout, Resource | null>() {
  protected override createChildren(): void {
    this.list.itemRenderer = BeStrongResourceGetWayListItem;
    this.unfoldBtn.on("touchTap", this.onFold, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { row, places, isOpen } = this.data;
    this.prop.url = `${getItemConfig(row.id)?.img}_png`;
    this.nameText.text = row.name;
    this.descText.text = row.desc;
    this.pages.button = isOpen ? "unfolded" : "folded";
    this.unfoldBtn.selected = isOpen;
    // A folded cell gets an empty list, so no place cells have to check their conditions.
    this.list.data = isOpen ? places : [];
    this.ui.height = this.bg.height = isOpen ? unfolded : folded;
  }

  /**
   * The data object stays the same and only its flag changes, so the cell has to be redrawn by
   * hand.
   */
  private onFold(): void {
    this.data!.isOpen = !this.data!.isOpen;
    this.dataChanged();
  }
}

const [normal, missing] = ["#eaf1ff", "#ff5a4e"];

/** The texts about conditions that are not met yet. */
const waits: Partial<Record<Type, (value: number) => string>> = {
  [Type.PALYER_LEVEL]: (level) => `${level}级解锁`,
  [Type.VIP_LEVEL]: (level) => `${level}级vip解锁`,
  [Type.OPEN_SERVER_DAY_THEN]: (days) => `开服${days}天后解锁`,
  [Type.OPEN_SERVER_DAY_LESS]: (days) => `开服${days}天后解锁`,
};

/** A place where the player can get a resource, with a button that leads there. */
export class BeStrongResourceGetWayListItem extends cellOf<typeof wayLayout, Place | null>() {
  protected override createChildren(): void {
    this.guideBtn.on("touchTap", this.onGo, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { icon, name, systemID } = this.data;
    this.icon.url = icon;
    this.nameText.text = name;
    // Without a status list, the place counts as having no conditions and is open.
    const conditions = OpenService.instance.getOpenConditionStatus(systemID) ?? [];
    const unmet = conditions.filter(({ status }) => !status).map(({ contion }) => contion);
    // An unmet condition that has no text in waits adds nothing here, but it is still in unmet and
    // keeps the button disabled.
    const texts = unmet.flatMap(({ type, value }) => waits[type as Type]?.(value) ?? []);
    this.guideBtn.enabled = !unmet.length;
    // Only the last text is shown. If level 30 and then VIP level 2 are unmet, the player reads
    // just the line about VIP 2. If none of the unmet conditions has a text, the line stays empty.
    this.descText.text = unmet.length ? (texts.at(-1) ?? "") : "全天";
    this.descText.color = unmet.length ? missing : normal;
  }

  private onGo(): void {
    const row = JsonTableMgr.getByKey(ConfigType.Jump, this.data!.jump);
    // Without a row in the jump table there is no command to run, so the player gets a message
    // instead.
    if (!row) return TipsViewSystem.show(lang(765));
    Commander.execute(row.jump);
    FairyGUI.close("BeStrongView");
  }
}
