import type { HeroSkinPreviewView as layout } from "#assets/ui/HeroSkin/views.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import type { Children } from "#kit/layout/layout.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";

export interface HeroSkinPreviewView extends Children<typeof layout> {}

/** A skin in action. */
export class HeroSkinPreviewView extends GameWindow {
  private model: CardUIModel | null = null;

  constructor() {
    super(WindowType.HeroSkinPreviewView, "HeroSkin", WindowOptionType.DIALOG);
  }

  override onLoad(): void {
    const row = JsonTableMgr.getByKey(ConfigType.Skin, this.data.skinId);
    if (!row) return this.close();
    this.frame.title.text = row.text;
    this.model?.dispose();
    this.model = this.anim.addChild(new CardUIModel());
    this.model.load(row.dragonBones);
    this.addClickListener(this.touch, this.onClickAinm);
    this.onClickAinm();
  }

  private onClickAinm(): void {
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
