/*
 * Explains a boss's effects in a dialog. The window's data is a list of effect ids, and each cell
 * joins two tables: the effect's row gives the duration, its type gives icon, name and text.
 */
import type { BufferTipsView as layout, BuffRow } from "#assets/ui/BossStatus/BossStatus.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** Lists the effects on a boss, by rows of `skillBuff`. */
export class BufferTipsView extends windowOf<typeof layout>("BossStatus/BufferTipsView", "DIALOG") {
  override onLoad(): void {
    this.bufferList.itemRenderer = BufferTipsItem;
    this.bufferList.data = this.data;
  }
}

class BufferTipsItem extends cellOf<typeof BuffRow, number | null>() {
  protected override dataChanged(): void {
    const buff = this.data && JsonTableMgr.getByKey(ConfigType.skillBuff, this.data);
    const type = buff && JsonTableMgr.getByKey(ConfigType.skillBuffType, buff.type);
    // Both rows are needed; without either, the cell is left unchanged.
    if (!buff || !type) return;
    const { buffIcon, buffName, buffDesc, cycleDesc } = this.ui;
    buffIcon.url = type.icon;
    buffName.text = type.name;
    buffDesc.text = type.text;
    // The number of rounds comes from the table, not from the running fight.
    cycleDesc.text = `${buff.turn}回合后失效`;
  }
}

register("BufferTipsView", BufferTipsView);
