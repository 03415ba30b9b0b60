/*
 * Shows a medal's present attributes and skills beside newly rolled ones, and lets the player roll
 * again or save the roll. The window keeps no medal of its own: each refresh reads it from
 * NewMedalService by the id it was opened with. The buttons only call the service, and the lists
 * change when one of the two medal events runs refresh again. Rolling first checks the prices from
 * the medal's configuration against the bag.
 */
import type { MedalRemakeView as layout } from "#assets/ui/Medal/medals.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { ResourceBarLayer } from "#home/bars/ResourceBarLayer.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { code } from "#schema/HP_proto.ts";
import type { RuneInfo } from "#schema/Rune_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import {
  MedalItemRender2,
  MedalSkillItemRender,
  MedalWashAttrListItem,
  showMedalName,
} from "./medalCells.ts";
import { skillsIn } from "./MedalDetailView.ts";
import { NewMedalService } from "./NewMedalService.ts";

const keep = 1;

/**
 * The children of the layout that the class declares itself with onChild, so a further wrapped
 * field needs its name here too.
 */
type Wrapped = "medalItem" | "cost0" | "cost1";
/** Rolls new attributes and skills for a medal. The old ones stay until the player saves the new ones. */
export class MedalRemakeView extends windowOf<typeof layout, Wrapped>("Medal/MedalRemakeView", "DIALOG") {
  medalItem = onChild(MedalItemRender2);
  cost0 = onChild(MoneyCostLabel);
  cost1 = onChild(MoneyCostLabel);

  /** The present data of the medal. Each roll replaces it. */
  private get medal(): RuneInfo {
    const { runeData } = this.data;
    // If the service no longer has the medal, the data from the opening stays on show.
    // MedalDetailView closes in that case.
    return NewMedalService.instance.getMedalsDataById(runeData.id) ?? runeData;
  }

  private get prices(): ShowItem[] {
    return readDropText(NewMedalService.instance.getRuneConfigByDefId(this.medal.defId)?.recastCost);
  }

  override onInit(): void {
    super.onInit();
    // The old and the new list share a renderer, so that their rows can be compared.
    for (const list of [this.attrList, this.newAttrList]) list.itemRenderer = MedalWashAttrListItem;
    for (const list of [this.skillList, this.newSkillList]) list.itemRenderer = MedalSkillItemRender;
  }

  override onLoad(): void {
    this.refresh();
    for (const event of [code.RUNE_SYNC_S, GameEvent.MedalUpdate]) this.on(event, this.refresh);
    this.addClickListener(this.btnRemake, this.onRemake);
    this.addClickListener(this.btnSave, () => NewMedalService.instance.saveremake(this.medal.id, keep));
    this.addClickListener(this.btnView, () => openScreen(WindowType.MedalRemakeSkillsView));
  }

  override onShow(): void {
    const bar = MyGame.inst.resourceBarLayer as ResourceBarLayer;
    bar.showResources(WindowType.MedalRemakeView, [MoneyType.DIADOM]);
  }

  private refresh(): void {
    const { medal } = this;
    const skills = skillsIn(medal.skillIds);
    // Either kind of result is enough. Two new attributes and the skill ids [0] give 3, so the
    // medal counts as remade, although skillsIn leaves the list of new skills empty.
    const isRemade = medal.TempAttributeData.length + medal.tempSkillIds.length > 0;
    showMedalName(this.nameTxt, medal.defId);
    this.medalItem.data = medal;
    this.attrList.data = medal.AttributeData;
    this.newAttrList.data = medal.TempAttributeData;
    this.skillList.data = skills;
    this.newSkillList.data = skillsIn(medal.tempSkillIds);
    this.pages.skill = skills.length ? "some" : "none";
    this.pages.remaked = isRemade ? "yes" : "no";
    // The first price goes to cost0 and the second to cost1. A further one would find no label and
    // be skipped.
    for (const [index, { type, itemID, count }] of this.prices.entries())
      [this.cost0, this.cost1][index]?.setItemData([type, itemID, count]);
  }

  private onRemake(): void {
    const isPaid = ({ itemID, count }: ShowItem) =>
      BagService.instance.checkEnough(itemID, count, true, Shortage.tell);
    // Stops at the first price that the bag can't cover, so later ones are not checked and nothing
    // is rolled. Without any prices the roll goes ahead.
    if (this.prices.every(isPaid)) NewMedalService.instance.remake(this.medal.id);
  }
}
register("MedalRemakeView", MedalRemakeView);
