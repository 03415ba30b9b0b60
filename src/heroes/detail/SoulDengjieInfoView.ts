import type { SoulDengjieInfoView as layout, SoulInfoRow } from "#assets/ui/HeroCultivate/dialogs.ts";
import { register } from "#declarations/classes.ts";
import type { HoldData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Children } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { levelOfNode, nodeOf } from "./training.ts";

const nameOf = (type: unknown) => (type === 201 ? "攻击上限" : "生命上限");

export interface SoulDengjieInfoView extends Children<typeof layout> {}

/** What a hero's trainings have brought. */
export class SoulDengjieInfoView extends GameWindow {
  constructor() {
    super(WindowType.SoulDengjieInfoView, "HeroCultivate", WindowOptionType.TIPS);
  }

  override onLoad(): void {
    const hero = NewCardService.instance.getCardDataById(this.data);
    if (!hero) {
      TipsViewSystem.show("找不到卡牌");
      return this.close();
    }
    this.attList.itemRenderer = SoulDengjieInfoItemRender;
    this.attList.data = Object.values(hero.holdDatas);
  }
}
register("SoulDengjieInfoView", SoulDengjieInfoView);

export interface SoulDengjieInfoItemRender extends Children<typeof SoulInfoRow> {}

export class SoulDengjieInfoItemRender extends GListItemRender<HoldData | null | undefined> {
  protected override dataChanged(): void {
    const node = nodeOf(this.data?.holdId ?? 0);
    if (!this.data || !node) return;
    const { holdType, attr } = this.data;
    this.txt_title.text = `${nameOf(holdType)} Lv.${levelOfNode(node.id)}`;
    const value = !attr ? 0 : attr.type === 1 ? attr.value : `${(attr.value ?? 0) / 10}%`;
    this.txt_attr.text = `${nameOf(attr?.id ?? holdType)} + ${value}`;
  }
}
