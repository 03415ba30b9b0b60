/*
 * Shows the title types as tabs and the titles of the chosen type below. The field type holds the
 * tab being viewed, and the list is rebuilt from it on a tab change or a title event. New titles
 * stay marked while their type is open; switching tabs or closing the window clears the marks of
 * the type that is left.
 */
import type { UserChengHaoView as layout } from "#assets/ui/UserInfo/UserChengHaoView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { Button } from "#kit/Button.ts";
import type { ItemTap } from "#kit/List.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { TitleListItem } from "./TitleListItem.ts";
import { UserInfoService } from "./UserInfoService.ts";

/** Lists the titles by type. The player can wear one of the owned titles. */
export class UserChengHaoView extends windowOf<typeof layout>("UserInfo/UserChengHaoView", "DIALOG") {
  private type = 1;

  override onInit(): void {
    super.onInit();
    this.titleList.itemRenderer = TitleListItem;
    this.typeList.itemRenderer = TitleTypeItem;
    this.typeList.on("itemTap", this.choose, this);
  }

  override onLoad(): void {
    // Starts at the first tab on each load. Type 1 and index 0 are set separately, so the first
    // row of the type table must have the id 1.
    this.type = 1;
    this.typeList.data = JsonTableMgr.getList(ConfigType.titleType) ?? [];
    this.typeList.selectedIndex = 0;
    for (const event of [GameEvent.CHANGE_TITLE, GameEvent.GET_TITLE]) this.on(event, this.refresh);
    this.refresh();
  }

  override onHide(): void {
    // Closing the window counts as leaving the type shown last.
    this.leaveType();
  }

  /** Called when the player leaves a type. Until then, its new titles are marked. */
  private leaveType(): void {
    // The cache is updated before the red dots are checked, so that the dots reflect the removal.
    UserInfoService.ins.updateNewTitleCache(this.type);
    UserInfoService.ins.checkTitleRed();
  }

  private choose({ data: { data } }: EngineEvent<ItemTap>): void {
    const { id } = data as TableRow<"titleType">;
    // A tap on the open tab must not clear its marks.
    if (id === this.type) return;
    // Must run before the field changes, since it works on the old type: going from 1 to 3 clears
    // the marks of type 1.
    this.leaveType();
    this.type = id;
    this.refresh();
    // Otherwise the new type would appear at the scroll position of the old one.
    this.titleList.scrollPane!.scrollTo(0, 0);
  }

  private refresh(): void {
    this.titleList.data = UserInfoService.ins.getTitleList(this.type);
  }
}

const tabWidth = 132;

class TitleTypeItem extends GListItemRender<TableRow<"titleType"> | null> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, name } = this.data;
    this.ui.width = tabWidth;
    (this.ui as Button).title = name;
    // Uses the same key under which NewTitles updates the dot of this type.
    RedMgr.register(`V_TITLE_${id}`, this.ui, this);
  }
}

register("UserChengHaoView", UserChengHaoView);
