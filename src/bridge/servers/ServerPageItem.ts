import type { Button } from "#kit/Button.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";

export interface ServerPage {
  /** Counted from 1. `ownServers` stands for the servers on which the player has a role. */
  page: number;
  name: string;
}

export class ServerPageItem extends GListItemRender<ServerPage> {
  protected override dataChanged(): void {
    if (this.data) (this.ui as Button).title = this.data.name;
  }
}
