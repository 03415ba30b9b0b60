/*
 * Fills one cell of the server list, and marks the server being played or those where the player
 * has a role.
 */
import type { ServerItem as layout } from "#assets/ui/LoadingUI/ServerListView.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { MyData } from "#shell/start/MyData.ts";
import type { ServerEntry } from "../operator/servers.ts";
import { ServerData } from "./ServerData.ts";

export class ServerItem extends cellOf<typeof layout, ServerEntry>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { sid, name, status } = this.data;
    const id = Number(sid);
    this.serverTxt.text = `${MyData.showServerId(id)}服`;
    this.nameTxt.text = name;
    // The status counts from 1 and the controller's pages from 0: `maintenance` (4) selects page
    // 3.
    this.ui.getController("state").selectedIndex = status - 1;
    this.currImg.visible = MyData.serverID === id;
    this.roleImg.visible = !this.currImg.visible && ServerData.recentIds.has(String(sid));
  }
}
