import type { MedalDetailView as layout } from "#assets/ui/Medal/medals.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import { code } from "#schema/HP_proto.ts";
import type { RuneInfo } from "#schema/Rune_proto.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import {
  MedalItemRender2,
  MedalSkillItemRender,
  MedalWashAttrListItem,
  showMedalName,
} from "./medalCells.ts";
import { type MedalPart, NewMedalService } from "./NewMedalService.ts";

/** Whether the medal is worn by one of the player's heroes, lies in the bag, or belongs to another player. */
export enum MedalMode {
  worn,
  free,
  foreign,
}

export interface MedalDetail {
  runeData: RuneInfo;
  type: MedalMode;
  /** The hero that wears the medal (or for which it is selected), and the place. */
  card?: { id: string };
  runePart?: MedalPart;
  onConfirm?(medal: string): void;
}

/** The skills of a medal. If the first one is 0, it has none. */
export const skillsIn = (ids: readonly number[]) => (ids[0] ? ids : []);

/** The window of a medal with its attributes and skills, and buttons for what the player can do. */
export class MedalDetailView extends windowOf<typeof layout, "medalItem">("Medal/MedalDetailView", "DIALOG") {
  medalItem = onChild(MedalItemRender2);

  private get detail(): MedalDetail {
    return this.data;
  }

  override onInit(): void {
    super.onInit();
    this.attrList.itemRenderer = MedalWashAttrListItem;
    this.skillList.itemRenderer = MedalSkillItemRender;
  }

  override onLoad(): void {
    this.refresh();
    for (const event of [code.RUNE_SYNC_S, GameEvent.MedalUpdate]) this.on(event, this.onMedals);
    this.addClickListener(this.btnConfirm, this.onConfirm);
    this.addClickListener(this.btnUnload, this.takeOff);
    this.addClickListener(this.btnReplace, this.onReplace);
    this.addClickListener(this.btnRemake, () => openScreen(WindowType.MedalRemakeView, this.detail));
    this.addClickListener(this.btnCompose, () => UIUtils.openView(ModuleId.SMITHY_E_MEDAL));
  }

  /** The present data of the medal. Undefined if it belongs to another player or no longer exists. */
  private get own(): RuneInfo | undefined {
    const { runeData, type } = this.detail;
    return type === MedalMode.foreign ? undefined : NewMedalService.instance.getMedalsDataById(runeData.id);
  }

  private onMedals(): void {
    if (this.own || this.detail.type === MedalMode.foreign) this.refresh();
    else this.close();
  }

  private refresh(): void {
    const { runeData, type, card } = this.detail;
    const medal = this.own ?? runeData;
    const skills = skillsIn(medal.skillIds);
    showMedalName(this.nameTxt, runeData.defId);
    this.medalItem.data = medal;
    this.attrList.data = medal.AttributeData;
    this.skillList.data = skills;
    this.btnConfirm.title = card ? "佩戴" : "确定";
    this.ui.getController("type").selectedIndex = type;
    this.pages.skill = skills.length ? "some" : "none";
  }

  private onConfirm(): void {
    const { runeData, card, runePart, onConfirm } = this.detail;
    if (card && runePart) {
      NewMedalService.instance.equipt(card.id, runeData.id, runePart);
      FairyGUI.close(WindowType.MedalSelectView);
    }
    onConfirm?.(runeData.id);
    this.close();
  }

  private takeOff(): void {
    const { runeData, card, runePart } = this.detail;
    if (!card || !runePart) return;
    NewMedalService.instance.unload(card.id, runeData.id, runePart);
    this.close();
  }

  private onReplace(): void {
    const { runeData, card, runePart } = this.detail;
    openScreen(WindowType.MedalSelectView, { runePart, card, excludes: [runeData.id] });
  }
}
register("MedalDetailView", MedalDetailView);
