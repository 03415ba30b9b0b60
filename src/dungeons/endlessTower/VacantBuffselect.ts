/*
 * Lets the player pick a buff and shows the heroes of the run with their life. TowerRun opens the
 * dialog with the buff ids and hero states, which setWinData stores for onShow to draw. A tap on a
 * card and the end of the countdown both lead to choose, which closes the dialog and sends the
 * buff through VacantService. The checkbox shares MyData.endLessBuffSelected with VacantView, and
 * its value is sent along with the choice.
 */
import type {
  BuffCard,
  HeroHpItem as heroLayout,
  VacantBuffselect as layout,
} from "#assets/ui/Vacant/VacantBuffselect.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import type { View } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { CardStateData } from "#schema/EndlessTowerOpr_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { VacantService } from "./VacantService.ts";

/** A hero of the run, with its remaining life. */
class HeroHpItemRender extends cellOf<typeof heroLayout, CardStateData, "frame">() {
  frame = onChild(FacePanel);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cardId, lv, hp, hpMax } = this.data;
    this.pages.c1 = hp > 0 ? "stands" : "fallen";
    this.hpbar.max = hpMax;
    this.hpbar.value = hp;
    this.frame.setHeadIcon(JsonTableMgr.getByKey(ConfigType.card, cardId)?.head ?? 0);
    this.frame.setLevel(lv);
    this.frame.ui.grayed = hp <= 0;
  }
}

const seconds = 5;

/**
 * Offers three buffs between two batches of fights. The dialog can't be skipped: after some seconds one is chosen at
 * random.
 */
export class VacantBuffselect extends windowOf<typeof layout>("Vacant/VacantBuffselect", "DIALOG", {
  modalClose: false,
}) {
  /**
   * The buff at index i belongs to card i in `cards`.
   */
  private buffs: readonly number[] = [];
  private heroes: readonly CardStateData[] = [];
  private countdown = 0;

  override setWinData(buffs: readonly number[], heroes: readonly CardStateData[]): void {
    Object.assign(this, { buffs, heroes });
  }

  private get cards(): View<typeof BuffCard>[] {
    return [this.buff1, this.buff2, this.buff3];
  }

  override onLoad(): void {
    this.pList.itemRenderer = HeroHpItemRender;
    this.btnSelect.selected = MyData.endLessBuffSelected;
    this.addClickListener(this.btnSelect, this.onSelect);
    // The id is looked up at the tap, so the listeners don't depend on which buffs were known at
    // load time.
    this.cards.forEach((card, index) => this.addClickListener(card, () => this.choose(this.buffs[index]!)));
  }

  override onShow(): void {
    this.pList.data = this.heroes;
    this.cards.forEach((card, index) => {
      const row = JsonTableMgr.getByKey(ConfigType.endlessTowerBuff, this.buffs[index]);
      card.buffname.text = row?.name ?? "";
      // Without a row the picture is cleared, instead of asking for one called "undefined_png".
      card.buffimg.url = row ? `${row.icon}_png` : "";
      card.desc.text = row?.desc ?? "";
    });
    this.countdown = TimerManager.ins().setCountdown(seconds, this.onSecond, this);
  }

  private onSecond(left: number): void {
    // Math.random stays below 1, so the index stays in range: with three buffs, 0.7 gives
    // floor(2.1) = 2, the last one.
    if (left > 0) this.timeTxt.text = `${Math.floor(left)}秒钟后自动随机选择`;
    else this.choose(this.buffs[Math.floor(Math.random() * this.buffs.length)]!);
  }

  private choose(buff: number): void {
    this.close();
    VacantService.ins.requestChooseSkill(buff, MyData.endLessBuffSelected);
  }

  private onSelect(): void {
    MyData.endLessBuffSelected = this.btnSelect.selected;
    // VacantView listens for this event and sets its own checkbox to the same value.
    EventMgr.dispatch(GameEvent.ENDLESSBUFFAUTO);
  }

  override onUnload(): void {
    // A countdown that outlived the dialog would send a second choice after a card had been
    // tapped.
    TimerManager.ins().clearCountdown(this.countdown);
  }
}
register("VacantBuffselect", VacantBuffselect);
