import { MDIGraphRender } from "#home/widgets/MDIGraphRender.ts";
import { UserTitleItem } from "#home/widgets/UserTitleItem.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { LookKind } from "#social/userInfo/UserInfoService.ts";

/** Makes the widget for a title, frame or bubble. Its owner sets the place of `itemFrame`. */
export class UserDecorationItem extends FairyRender {
  itemFrame: UserTitleItem | MDIGraphRender | null = null;
  protected _type = 0;
  protected _id: number | string = "";

  /** Arguments that are left out keep their old values. */
  setData(type?: LookKind | 0 | null, id?: number | string | null): void {
    if (id) this._id = id;
    if (type) this._type = type;
    this.updateItem();
  }

  updateItem(): void {
    this.itemFrame = this._type === LookKind.title ? new UserTitleItem() : new MDIGraphRender();
  }
}
