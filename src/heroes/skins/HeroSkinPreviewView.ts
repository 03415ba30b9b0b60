/*
 * Plays the animations of one skin, given by `skinId` in the window's data. Opening the window
 * loads the model and starts an attack, and each touch starts another; closing it disposes of the
 * model. A skin that the table lacks closes the window at once.
 */
import type { HeroSkinPreviewView as layout } from "#assets/ui/HeroSkin/views.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** Shows a hero with a skin and its animations. */
export class HeroSkinPreviewView extends windowOf<typeof layout>("HeroSkin/HeroSkinPreviewView", "DIALOG") {
  private model: CardUIModel | null = null;

  override onLoad(): void {
    const row = JsonTableMgr.getByKey(ConfigType.Skin, this.data.skinId);
    if (!row) return this.close();
    this.frame.title.text = row.text;
    // If the window is loaded again, the former model must go first, or two would overlap.
    this.model?.dispose();
    this.model = this.anim.addChild(new CardUIModel());
    this.model.load(row.dragonBones);
    this.addClickListener(this.touch, this.onClickAinm);
    this.onClickAinm();
  }

  private onClickAinm(): void {
    // Stops the sound of the attack before, so that quick touches don't pile up.
    SoundMgr.inst.stopAllSound();
    this.model?.setAction(Math.random() < 0.5 ? "attack_1" : "attack_2", 1);
  }

  override onClose(): void {
    super.onClose();
    this.model?.dispose();
    this.model = null;
  }
}
register("HeroSkinPreviewView", HeroSkinPreviewView);
