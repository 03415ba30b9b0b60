/*
 * Offers a won blood suit to the hired heroes, or lets the player refuse it. SuperBossServices
 * opens it with the suit's id after the window of gains has closed. A tap in a cell sends the
 * choice, and the answer dispatches SUPER_BOSS_BLOOD_CLOSE, which closes the window. Refusing
 * closes it without a request.
 */
import type { SuperBossBloodView as layout } from "#assets/ui/SuperBoss/camp.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SuperBossOptType } from "#declarations/sharedWorlds.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { FrameItemRender } from "#home/cells/FrameItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { SuperBossData } from "../SuperBossData.ts";
import { SuperBossServices } from "../SuperBossServices.ts";
import { HiredHeroCell } from "./HiredHeroCell.ts";

class SuperBossBloodItem extends HiredHeroCell {
  protected override readonly deedName = "穿戴";

  protected override act(): void {
    // The tip and the closing wait for the answer, so the window stays open until then. The cell
    // has no reference to the window and reaches it by the event.
    SuperBossServices.ins().chooseHero(SuperBossOptType.OPT_BLSKILL_PUTON, this.position, 1, () => {
      TipsViewSystem.show(`${this.deedName}${lang(26112)}`);
      EventMgr.dispatch(GameEvent.SUPER_BOSS_BLOOD_CLOSE);
    });
  }
}

/** Presents a blood suit that the player has won. A hired hero can wear it until the end of the day. */
export class SuperBossBloodView extends windowOf<typeof layout, "item">(
  "SuperBoss/SuperBossBloodView",
  "DIALOG",
) {
  item = onChild(FrameItemRender);

  override onInit(): void {
    super.onInit();
    this.cardList.itemRenderer = SuperBossBloodItem;
  }

  override onLoad(): void {
    this.addClickListener(this.refuseBtn, () => this.close());
    this.on(GameEvent.SUPER_BOSS_BLOOD_CLOSE, () => this.close());
    // A change of the hired heroes fills the list again while the window is open.
    this.on(GameEvent.SUPER_BOSS_HIRE_UPDATE, () => this.invalidateProperties());
  }

  override onShow(): void {
    // Marks the suit as offered. Otherwise the next sweep would find the old id and offer the suit
    // again. The window still has the id as its data.
    SuperBossData.superBlood = 0;
  }

  protected override commitProperties(): void {
    this.cardList.data = MyData.user.json.superBossHireInfo?.arrHero ?? [];
    const suit = JsonTableMgr.getByKey(ConfigType.bloodEquipSuit, this.data);
    // An unknown suit leaves the texts and the icon as they were, but the heroes are already
    // listed by then.
    if (!suit) return;
    const skill = JsonTableMgr.getByKey(ConfigType.skillPassive, suit.secondSuit.skill);
    this.suitName.text = suit.name;
    this.desc.text = skill?.desc ?? "";
    this.item.data = { icon: skill && `${skill.icon}_png`, color: suit.color };
  }
}
register(WindowType.SuperBossBloodView, SuperBossBloodView);
