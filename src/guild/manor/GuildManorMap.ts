import type { GuildManorMap as layout } from "#assets/ui/Guild/GuildManorView.ts";
import { ScrolledMap } from "#home/city/ScrolledMap.ts";
import type { Component } from "#kit/Component.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { GuildManorMapItemRender } from "./GuildManorMapItemRender.ts";
import { SkyWarService } from "./SkyWarService.ts";

const places = 8;

/** The map of the manor with its territories. */
export class GuildManorMap extends fromLayout<typeof layout, ScrolledMap>(ScrolledMap) {
  protected override readonly buildings = {};
  protected override readonly road = {
    y: 824,
    walks: [
      [420, 640],
      [980, 760],
      [120, 320],
    ],
  } as const;
  private readonly cells: GuildManorMapItemRender[] = [];
  /** Called with the id of a tapped territory. */
  onChoose?: (territory: number) => void;

  protected override createChildren(): void {
    super.createChildren();
    for (let place = 1; place <= places; place++) {
      const cell = new GuildManorMapItemRender();
      cell.skinName = this.ui.child(`city${place}`) as Component;
      cell.ui.on("touchTap", () => cell.data && this.onChoose?.(cell.data.id), this);
      this.cells.push(cell);
    }
  }

  /** Draws the territories in the order of their ids. */
  draw(): void {
    const territories = Object.values(SkyWarService.instance.citysData);
    for (const [place, cell] of this.cells.entries()) cell.data = territories[place];
  }

  select(territory: number): void {
    for (const { data, pages } of this.cells) pages.selected = data?.id === territory ? "yes" : "no";
  }

  override setSize(width: number, height: number): void {
    super.setSize(width, height);
    // Undoes the scale of the map, so that the texts keep their size.
    for (const { ui } of this.cells) ui.setScale(2 - this.ui.scaleX);
  }

  /** Scrolls a territory into the middle. */
  scrollTo(territory: number): void {
    const cell = this.cells.find(({ data }) => data?.id === territory) ?? this.cells[2]!;
    const { ui } = cell;
    this.frame.scrollPane!.posX = (ui.x + ui.width / 2) * this.ui.scaleX - this.frame.width / 2;
  }
}
