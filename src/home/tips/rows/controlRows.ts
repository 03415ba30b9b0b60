/*
 * Provides two rows of tips: one with up to four action buttons, one with the places where an item
 * is found. Both attach their tap listeners in `setData` and call the given callback with its
 * owner as `this`. The second row can also fold itself by changing its own height.
 */
import type {
  ItemTipsButtonRender as buttonsLayout,
  ItemTipsWayRender as waysLayout,
  WayCell,
} from "#assets/ui/ItemTipsView/tips.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import type { ItemTap } from "#kit/List.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { leadsSomewhere } from "#shell/windows/stillToCome.ts";

export interface TipsButton {
  title: string;
  callBack?(): void;
  enabled: boolean;
}

/** The actions for the thing. */
export class ItemTipsButtonRender extends renderOf<typeof buttonsLayout>() {
  setData(buttons: readonly TipsButton[], owner?: unknown): void {
    const { but0, but1, but2, but3, but4, ui } = this;
    // A single button has a place of its own; two to four fill `but1` onwards. There are no more
    // places, so a fifth button would throw.
    const places = buttons.length === 1 ? [but0] : [but1, but2, but3, but4];
    for (const [index, { title, callBack, enabled }] of buttons.entries()) {
      const place = places[index]!;
      place.title = title;
      place.enabled = enabled;
      if (callBack && owner) place.on("touchTap", () => callBack.call(owner), this);
    }
    // Pages count from 0, so three buttons select page 2.
    ui.getController("c1")!.selectedIndex = buttons.length - 1;
    ui.height = buttons.length === 4 ? 140 : 80;
  }
}

/** A place to get something, by the id of its row in `Jump`. */
const JumpItemRender = plainCell<typeof WayCell>()((way: number | string) => {
  const row = JsonTableMgr.getByKey(ConfigType.Jump, way);
  if (!row) return {};
  // Both conditions must hold, otherwise the cell shows its lock.
  const isOpen = OpenService.instance.checkOpen(row.open_id) && leadsSomewhere(row.jump);
  return { "icon.url": row.pic, wayName: row.name, "@lock": isOpen ? 0 : 1 };
});

/** The places where the thing can be found. This row can be folded. */
export class ItemTipsWayRender extends renderOf<typeof waysLayout>() {
  private readonly fullHeight = 183;

  setData(ways: readonly number[], callBack?: () => void, owner?: unknown): void {
    const { waylist } = this;
    waylist.itemRenderer = JumpItemRender;
    waylist.data = ways;
    const onWay = ({ data: { data: way } }: EngineEvent<ItemTap>) => {
      UIUtils.openView(way);
      // Runs after the view has been asked to open, and is skipped if there is no owner.
      if (callBack && owner) callBack.call(owner);
    };
    waylist.on("itemTap", onWay, this);
  }

  get isOpen(): boolean {
    // The height is the only record of whether the row is folded.
    return this.ui.height > 0;
  }
  set isOpen(isOpen: boolean) {
    this.ui.height = isOpen ? this.fullHeight : 0;
    this.ui.visible = isOpen;
  }
}
