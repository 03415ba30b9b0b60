/*
 * Keeps a live table of both sides during a fight. Rows are built once from the report; events of
 * the scene then mark the window as outdated, and `commitProperties` copies health and effects
 * from the heroes into the same row objects. The cells redraw from there, and a tap on a row opens
 * its effects.
 */
import type { FightDetailView as layout, FighterRow } from "#assets/ui/FightView/details.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { ArrayCollection } from "#kit/ArrayCollection.ts";
import type { ItemTap, List } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { BattleScene } from "../replay/BattleScene.ts";
import { buffsOf, rowsOf, type UnitRow } from "./unitRows.ts";

/**
 * The events after which health, effects or their remaining rounds can differ.
 */
const changes = [GameEvent.fightRoundupdate, "hero_add_buff", "hero_del_buff", "hurt"] as const;

/** Shows the fighters of both sides who are still alive, and the effects on them, during the fight. */
export class FightDetailView extends windowOf<typeof layout>("FightView/FightDetailView", "TIPS") {
  private sides: ArrayCollection<UnitRow>[] = [];

  private get scene(): BattleScene {
    return this.data.scene;
  }

  override onLoad(): void {
    const { roleArr1, roleArr2 } = this.data.report as BattleReport;
    this.sides = [roleArr1, roleArr2].map((units) => new ArrayCollection(rowsOf(units)));
    this.fill(this.list_self, this.sides[0]!);
    this.fill(this.list_enemy, this.sides[1]!);
    for (const change of changes) this.onDisplayEvent(this.scene, change, () => this.invalidateProperties());
  }

  private fill(list: List, rows: ArrayCollection<UnitRow>): void {
    list.itemRenderer = FightDetailListRender;
    list.data = rows;
    // Fighters without effects do not react to a tap.
    this.onDisplayEvent(list, "itemTap", ({ data: { data } }: EngineEvent<ItemTap>) => {
      if (data.buffer.length) FairyGUI.open([WindowType.FightBufDetailView, data]);
    });
  }

  protected override commitProperties(): void {
    const { scene } = this;
    for (const [index, rows] of this.sides.entries()) {
      for (const row of rows.source) {
        // The scene numbers the sides from 1, the array from 0.
        const hero = scene.getHero(index + 1, row.pos);
        // A fighter whom the scene does not have keeps the last values of its row.
        if (!hero) continue;
        row.hp = hero.hp;
        row.buffer = buffsOf(hero, scene.numRound);
        // The row is changed in place, so the collection has to be told.
        rows.itemUpdated(row);
      }
    }
  }
}

class FightDetailListRender extends cellOf<typeof FighterRow, UnitRow | null, "face">() {
  face = onChild(CardItemRender2);
  private shown: UnitRow | null = null;

  protected override createChildren(): void {
    this.list.itemRenderer = GListLabelRender;
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    // Updates pass the same row object again, so the face is set only when the cell gets another
    // fighter.
    if (data !== this.shown) this.face.data = data;
    this.shown = data;
    // Page 0 is for the living, page 1 for those at 0 health.
    this.ui.getController("cDied").selectedIndex = data.hp > 0 ? 0 : 1;
    this.list.data = data.buffer;
  }
}

register("FightDetailView", FightDetailView);
