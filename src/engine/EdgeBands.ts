import { Container } from "./Container.ts";
import { type RenderOptions, Sprite, Texture, TextureSource, type WebGLRenderer } from "./pixi.ts";
import type { Stage } from "./Stage.ts";

/**
 * On screens longer than the game, its picture goes on above and below it: the outermost pixels of the last frame are drawn
 * out to the edges of the screen.
 */
export class EdgeBands extends Container {
  /** While the game shakes, its texts pass its edge: the bands keep the picture from before. */
  isHeld = false;
  private readonly above = new Band(1);
  private readonly below = new Band(-1);
  private renderer: WebGLRenderer | null = null;

  constructor() {
    super();
    this.touchable = false;
    this.view.addChild(this.above.sprite, this.below.sprite);
  }

  /** The game has this size, and the screen so much more on both sides. */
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
    this.sprite.y = y;
    this.sprite.setSize(width, Math.max(height, 1));
  }

  copy(renderer: WebGLRenderer): void {
    const { sprite, source, inwards } = this;
    if (!sprite.visible) return;
    const { gl, canvas, resolution } = renderer;
    const { minY, maxY } = sprite.getBounds();
    // The edge itself may lie within a pixel.
    const row = Math.round((inwards > 0 ? maxY : minY) * resolution) + inwards;
    renderer.renderTarget.bind({ target: renderer.view.renderTarget, clear: false });
    // What is bound already would stay so without becoming the active texture, and the copy go over another one.
    renderer.texture.unbind(source);
    renderer.texture.bind(source, 0);
    gl.copyTexImage2D(gl.TEXTURE_2D, 0, gl.RGB, 0, canvas.height - 1 - row, canvas.width, 1, 0);
  }
}
