import { Container } from "./Container.ts";
import { type RenderOptions, Sprite, Texture, TextureSource, type WebGLRenderer } from "./pixi.ts";
import type { Stage } from "./Stage.ts";

/**
 * In pixels: how far a band reaches into the game. The game's edge can lie in the middle of a pixel, which its
 * pictures then cover only in part.
 */
const overlap = 1;

/**
 * Continues the game's picture above and below it on screens that are longer than the game: the outermost row of
 * pixels of the last frame is stretched to the edge of the screen.
 */
export class EdgeBands extends Container {
  /** Keeps the bands as they are. While the game shakes, texts may cross its edge and would be stretched as well. */
  isHeld = false;
  private readonly above = new Band(1);
  private readonly below = new Band(-1);
  private renderer: WebGLRenderer | null = null;

  constructor() {
    super();
    this.touchable = false;
    this.view.addChild(this.above.sprite, this.below.sprite);
  }

  /** Takes the size of the game and the free height above and below it. */
  fit(width: number, height: number, above: number, below: number): void {
    this.above.place(-above, width, above);
    this.below.place(height, width, below);
  }

  override setStage(stage: Stage | null): void {
    super.setStage(stage);
    if (!stage?.renderer || this.renderer) return;
    const renderer = (this.renderer = stage.renderer);
    const postrender = ({ target }: RenderOptions) => {
      if (this.isHeld || target !== renderer.view.renderTarget) return;
      this.above.copy(renderer);
      this.below.copy(renderer);
    };
    renderer.runners.postrender.add({ postrender });
  }
}

class Band {
  private readonly source = new TextureSource({ width: 1, height: 1, scaleMode: "nearest" });
  readonly sprite = new Sprite({ texture: new Texture({ source: this.source }), visible: false });

  /** The game lies below this band (1) or above it (-1). */
  constructor(private readonly inwards: 1 | -1) {}

  place(y: number, width: number, height: number): void {
    this.sprite.visible = height > 0.5;
    this.sprite.y = this.inwards > 0 ? y : y - overlap;
    this.sprite.setSize(width, height + overlap);
  }

  copy(renderer: WebGLRenderer): void {
    const { sprite, source, inwards } = this;
    if (!sprite.visible) return;
    const { gl, canvas, resolution } = renderer;
    const { minY, maxY } = sprite.getBounds();
    // The first row of the game that the band does not cover.
    const row = Math.round((inwards > 0 ? maxY : minY) * resolution) + inwards;
    renderer.renderTarget.bind({ target: renderer.view.renderTarget, clear: false });
    // The renderer does not activate a texture that is bound already; the copy would then overwrite another one.
    renderer.texture.unbind(source);
    renderer.texture.bind(source, 0);
    gl.copyTexImage2D(gl.TEXTURE_2D, 0, gl.RGB, 0, canvas.height - 1 - row, canvas.width, 1, 0);
  }
}
