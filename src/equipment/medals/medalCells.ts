/*
 * Draws medals and their details in lists and on heroes. The cells take a medal as their data and
 * ask NewMedalService for its picture number and table row, then pass icon and colour on to an
 * inner frame. The place on a hero also listens for rune syncs while it is on display, because its
 * red dot depends on the bag and not just on its own data. The skill and attribute cells turn one
 * id or one attribute into text.
 */
import type { SkillLine } from "#assets/ui/Medal/medals.ts";
import type { MedalSlot } from "#assets/ui/common/heroCards.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { FrameItemRender } from "#home/cells/FrameItemRender.ts";
import { plainCell, titleCell } from "#home/cells/plainCell.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { code } from "#schema/HP_proto.ts";
import type { AttributeData, RuneInfo } from "#schema/Rune_proto.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";
import { MedalPart, NewMedalService } from "./NewMedalService.ts";

/** Writes the name of a medal in the colour of its quality. */
export function showMedalName(label: TextField, defId: number): void {
  // An unknown definition leaves the label empty, with the colour of type 0, so a text from an
  // earlier call doesn't remain.
  const row = NewMedalService.instance.getRuneConfigByDefId(defId);
  label.text = row?.name ?? "";
  label.color = Color.getColoryByType(row?.id ?? 0);
}

/** Medals of this quality or higher have a light around them. */
const firstLight = 4;

/** A medal of the player. */
export class MedalItemRender2 extends GListItemRender<RuneInfo | null | undefined> {
  frame = onChild(FrameItemRender);

  protected override dataChanged(): void {
    const { data } = this;
    // A cell without a medal still gives its frame new data; otherwise the frame would keep
    // showing the previous medal.
    if (!data) return void (this.frame.data = { color: 0 });
    // The quality is from the medal table, while the frame's colour is the defId itself. Qualities
    // below 4 give the effect 0, quality 4 gives 1 and quality 6 gives 3.
    const quality = JsonTableMgr.getByKey(ConfigType.medal, data.defId)?.color ?? 0;
    this.frame.data = {
      icon: R.getMedalIconURL(NewMedalService.instance.getMedalResourceId(data)),
      color: data.defId,
      effectID: Math.max(0, quality - firstLight + 1),
    };
  }

  override dispose(): void {
    this.frame.dispose();
    super.dispose();
  }
}
register("MedalItemRender2", MedalItemRender2);
declare module "#declarations/classes.ts" {
  interface Classes {
    MedalItemRender2: typeof MedalItemRender2;
  }
}

export interface MedalPlace {
  isLock: boolean;
  runeData?: RuneInfo | null;
}

/** A place for a medal on a hero, with its medal. */
export class NewMedalSlotRender extends cellOf<typeof MedalSlot, MedalPlace | null | undefined, "frame">() {
  frame = onChild(FrameItemRender);

  protected override onUIAdded(): void {
    super.onUIAdded();
    EventMgr.addEventListener(code.RUNE_SYNC_S, this.showRed, this);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    // Removes the listener added in onUIAdded, which was registered with this cell as its owner.
    EventMgr.removeEvents(this);
  }

  /** Whether the bag has a medal for the empty place. */
  private showRed(): void {
    const free = NewMedalService.instance.getMedalsByPartAndDefId(MedalPart.free);
    // Reads addImg.visible as the sign of an open and empty place, so dataChanged must set that
    // before it calls this method.
    this.imgRed.visible = this.addImg.visible && free.length > 0;
  }

  protected override dataChanged(): void {
    // Without data the place counts as open and empty, so it shows addImg and not lockImg.
    const { isLock = false, runeData: medal } = this.data ?? {};
    const service = NewMedalService.instance;
    const isEmpty = !isLock && !medal;
    this.lockImg.visible = isLock;
    this.addImg.visible = isEmpty;
    this.showRed();
    this.frame.ui.visible = !!medal;
    this.frame.data = medal && {
      icon: R.getMedalUIURL(service.getMedalResourceId(medal)),
      color: medal.defId,
    };
    // Medals of other players are shown without a name.
    const row = medal && service.getMedalsDataById(medal.id) && service.getRuneConfigByDefId(medal.defId);
    this.txtLv.text = row?.name ?? "";
    this.pages.showLv = row ? "yes" : "no";
  }
}
register("NewMedalSlotRender", NewMedalSlotRender);
declare module "#declarations/classes.ts" {
  interface Classes {
    NewMedalSlotRender: typeof NewMedalSlotRender;
  }
}

/**
 * Indexed by skill level minus 1: level 1 is purple, 2 orange and 3 red. Level 0, a level above 3
 * or a missing row falls outside the array and becomes white.
 */
const skillColors = [Color.purple, Color.orange, Color.red];

export const MedalSkillItemRender = plainCell<typeof SkillLine>()((id: number) => {
  const row = NewMedalService.instance.getRuneSkillConfigById(id);
  const color = skillColors[(row?.lv ?? 0) - 1] ?? Color.white;
  return {
    "icon.url": row ? `${row.icon}_png` : "",
    nameTxt: row?.name ?? "",
    "nameTxt.color": color,
    lvTxt: row ? `Lv.${row.lv}` : "",
    "lvTxt.color": color,
    descTxt: row?.desc ?? "",
  };
});
register("MedalSkillItemRender", MedalSkillItemRender);

/**
 * Type 1 is a plain number. Type 2 is stored in tenths of a percent, so 125 is shown as 12.5%.
 * Other types add nothing after the name.
 */
const valueText = ({ type, value }: AttributeData) =>
  type === 1 ? `：${value}` : type === 2 ? `：${value / 10}%` : "";

export const MedalWashAttrListItem = titleCell(
  (attribute: AttributeData) => AttributeIdType.getAttrNameById2(attribute.id) + valueText(attribute),
);
register("MedalWashAttrListItem", MedalWashAttrListItem);
