import type { BufferTipsView as layout, BuffRow } from "#assets/ui/BossStatus/BossStatus.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Children, View } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { fitAround } from "./fitAround.ts";

export interface BufferTipsView extends Children<typeof layout> {}

/** What lies on a boss, by rows of `skillBuff`. */
export class BufferTipsView extends GameWindow {
  constructor() {
    super(WindowType.BufferTipsView, "BossStatus", WindowOptionType.DIALOG);
  }

  override onLoad(): void {
    this.bufferList.itemRenderer = BufferTipsItem;
    this.bufferList.data = this.data;
    fitAround(this, this.bufferList);
  }
}

class BufferTipsItem extends GListItemRender<number | null> {
  protected override dataChanged(): void {
    const buff = this.data && JsonTableMgr.getByKey(ConfigType.skillBuff, this.data);
    const type = buff && JsonTableMgr.getByKey(ConfigType.skillBuffType, buff.type);
    if (!buff || !type) return;
    const { buffIcon, buffName, buffDesc, cycleDesc } = this.ui as View<typeof BuffRow>;
    buffIcon.url = type.icon;
    buffName.text = type.name;
    buffDesc.text = type.text;
    cycleDesc.text = `${buff.turn}回合后失效`;
  }
}

register("BufferTipsView", BufferTipsView);
