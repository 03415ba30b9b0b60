import { hasPage } from "#engine/node.ts";
import { WebNode } from "#shell/ui/WebNode.ts";

/** Shows a web page on the stage. Addresses that are no web pages, such as "javascript:", are ignored. */
export class WebView extends WebNode {
  private readonly iframe = hasPage ? document.createElement("iframe") : null;
  private _src = "";

  constructor() {
    super();
    if (this.iframe) this.bind(this.iframe);
  }

  get src(): string {
    return this._src;
  }
  set src(address: string) {
    this._src = address;
    if (this.iframe) this.iframe.src = isWebPage(address) ? address : "about:blank";
  }
}

export function isWebPage(address: string): boolean {
  const base = globalThis.location?.href ?? "http://localhost/";
  return URL.canParse(address, base) && /^https?:$/.test(new URL(address, base).protocol);
}
