/*
 * Shows a player's title in the middle of its view. Setting `id` looks up the row of the title,
 * loads its effect into `titleContent` and passes the name of its picture to `showName`; `clear`
 * takes both away again.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { Img } from "#shell/resources/Img.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MDIGraphRender } from "./MDIGraphRender.ts";

/** The badge of a player's title: its name and the animation behind it. */
export class UserTitleItem extends FairyRender {
  titleContent = onChild(MDIGraphRender);
  private titleName: Img | null = null;

  /** 0 hides the badge. An unknown id changes nothing. */
  set id(title: number | null | undefined) {
    // Without a title, `row` is falsy too, so the setter ends after clearing.
    if (!title) this.clear();
    const row = title && JsonTableMgr.getByKey(ConfigType.title, title);
    if (!row) return;
    const { titleContent: content, ui } = this;
    const [x, y] = [ui.width / 2, ui.height / 2];
    Object.assign(content, { setX: x, setY: y, setAnchorOffsetX: 0.5, setAnchorOffsetY: 0.5 });
    content.load(row.effect, row.res_type);
    this.showName(row.img && row.img !== "0" ? `${row.img}_png` : "");
  }

  private showName(picture: string): void {
    const { ui } = this;
    // Created with the first title and kept by `clear`, so that later titles reuse it.
    this.titleName ??= Object.assign(new Img(false), { anchorX: 0.5, anchorY: 0.5, touchable: false });
    this.titleName.setPosition(ui.width / 2, ui.height / 2);
    this.titleName.url = picture;
    // `clear` may have removed the picture from the view, so it is added with each title.
    ui.addChild(this.titleName);
  }

  clear(): void {
    this.titleContent.unLoad();
    this.titleName?.removeFromParent();
  }

  override dispose(): void {
    super.dispose();
    this.clear();
  }
}
