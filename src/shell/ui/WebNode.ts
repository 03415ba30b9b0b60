import { DisplayObject } from "#engine/DisplayObject.ts";
import { PageElement } from "#engine/PageElement.ts";

/** Shows an element of the page, such as a video, on the stage at this object's place. */
export class WebNode extends DisplayObject {
  private readonly domNode = new PageElement(this);

  constructor() {
    super();
    this.listen("addedToStage", () => this.domNode.show());
    this.listen("removedFromStage", () => this.domNode.hide());
  }

  bind(element: HTMLElement): void {
    this.domNode.bind(element);
  }

  unbind(): void {
    this.domNode.unbind();
  }
}
