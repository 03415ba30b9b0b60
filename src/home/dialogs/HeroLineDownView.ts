import type { HeroLineDownItem, HeroLineDownView as layout } from "#assets/ui/common/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ClientSettingType } from "#declarations/player.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { ItemTap } from "#kit/List.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { Commander } from "#shell/start/Commander.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";
import { textDialogOf } from "./TextDialog.ts";

/** A row of the table `fightType`. */
interface FightKind {
  id: number;
  desc: string;
  /** Where the player sets its lineup; "0" if there is no such place. */
  jumpId: number | string;
}

interface LineupsOfHero {
  card: { id: string | number };
  content?: string;
  list: readonly FightKind[];
}

class HeroLineDownItemRender extends cellOf<typeof HeroLineDownItem, FightKind | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    this.title.text = this.data.desc;
    this.btnGoto.visible = String(this.data.jumpId) !== "0";
  }
}

const empty = "0";

/** The highest number of visible rows. With fewer rows the dialog is lower. */
const mostRows = 4;
const rowHeight = 74;

/** Removes a hero from the lineups that contain it. The last hero of a lineup cannot be removed. */
export class HeroLineDownView extends textDialogOf<typeof layout, LineupsOfHero>("common/HeroLineDownView") {
  override onLoad(): void {
    this.say("英雄下阵", this.content, this.data.content);
    this.listType.itemRenderer = HeroLineDownItemRender;
    this.listType.data = this.data.list;
    this.ui.height -= Math.max(0, mostRows - this.data.list.length) * rowHeight;
    this.onDisplayEvent(this.listType, "itemTap", this.goToLineup);
    this.addClickListener(this.btnConfirm, this.takeOut);
  }

  private takeOut(): void {
    const kinds = this.listType.data as readonly FightKind[];
    const refused = kinds.filter((kind) => !this.takeOutOf(kind));
    NewCardService.instance.setCardFightState();
    if (!refused.length) return this.close();
    const names = refused.map(({ desc }) => desc).join("、");
    TipsViewSystem.show(`${names}只有该英雄上阵不能自动下阵`);
    this.listType.data = refused;
  }

  /** Returns false if the lineup would be empty without the hero. */
  private takeOutOf({ id }: FightKind): boolean {
    const key = `${ClientSettingType.FIGHT_LINEUP}_${id}`;
    const lineup = MyData.getSetting(key)?.split(",");
    if (!lineup) return true;
    // The last place belongs to the god weapon.
    if (lineup.slice(0, -1).filter((hero) => hero !== empty).length <= 1) return false;
    const hero = String(this.data.card.id);
    if (lineup.includes(hero)) {
      MyData.saveSetting(key, lineup.map((other) => (other === hero ? empty : other)).join(","));
    }
    return true;
  }

  private goToLineup({ data: { data } }: EngineEvent<ItemTap>): void {
    const row = JsonTableMgr.getByKey(ConfigType.Jump, (data as FightKind).jumpId);
    if (row) Commander.execute(row.jump);
  }
}

register("HeroLineDownView", HeroLineDownView);
