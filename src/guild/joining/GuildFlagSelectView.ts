/*
 * Shows the emblems from the flag table and reports the one that the player confirms. The window
 * serves two cases, told apart by the data it is opened with: for an existing guild the choice
 * goes to the server, for a new one it is kept in GuildData until the guild is founded. Both end
 * with the same event, on which other windows redraw their emblem.
 */
import type {
  GuildFlagItemRender as flagLayout,
  GuildFlagSelectView as layout,
} from "#assets/ui/Guild/GuildFlagSelectView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { net } from "#net/net.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { GuildData } from "../GuildData.ts";

const GuildFlagItemRender = plainCell<typeof flagLayout>()(({ pic }: { pic: string }) => ({
  "icon.url": pic,
}));

const tell = () => EventMgr.dispatch(GameEvent.guildSelectFlag);

/** Lets the player choose the emblem of the own guild, or of a new one. */
export class GuildFlagSelectView extends windowOf<typeof layout>("Guild/GuildFlagSelectView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.guildFlagList.itemRenderer = GuildFlagItemRender;
    this.btnCancel.on("touchTap", () => this.close(), this);
    this.btnConfirm.on("touchTap", this.confirm, this);
  }

  override onLoad(): void {
    this.guildFlagList.data = JsonTableMgr.getList(ConfigType.guildFlag);
    // Turns an id into a position: emblem 3 selects index 2. This relies on the table listing its
    // ids from 1 upwards without gaps.
    this.guildFlagList.selectedIndex = this.present - 1;
  }

  /** Whether the emblem of the existing guild is changed. The window is then opened with `true`. */
  private get isChange(): boolean {
    return this.data === true;
  }

  private get present(): number {
    // The emblem last chosen for a new guild also stands in when the guild's data are missing or
    // its flag is 0.
    return (this.isChange && MyData.myUnionInfo?.flag) || GuildData.inst.getSelectFlagId();
  }

  private confirm(): void {
    // Without a selected row the present emblem is kept, so nothing is sent and no event follows.
    const flag: number = this.guildFlagList.getDataAt(this.guildFlagList.selectedIndex)?.id ?? this.present;
    if (flag !== this.present) {
      // The event is left to the request's callback here. In the other case the choice is stored
      // first, because listeners read it from GuildData as soon as the event arrives.
      if (this.isChange) net.changeUnionFlag(flag, tell);
      else {
        GuildData.inst.setSelectFlagId(flag);
        tell();
      }
    }
    this.close();
  }
}

register("GuildFlagSelectView", GuildFlagSelectView);
