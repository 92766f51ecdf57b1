using System.Collections;
using Game.Effects.Painters;

namespace Places.Games.Drawing.DotToDotGame;

/// <summary>
/// The picture that the child uncovers. It lies there twice: what comes next fades in over what is seen already, and then both change their parts.
/// Its middle lies where the dots have their origin.
/// </summary>
public sealed class DotGameUnit : Component
{
    static readonly Color Guide = Color.White.Fade(0.047f);

    SpritePainter? defaultPainter, blendPainter;
    Bounds bounds;
    bool boundsSet, isBlending;
    IEnumerator? mask;
    int prepared;

    public Sprite spriteRenderer1 { get; set; } = null!;
    public Sprite spriteRenderer2 { get; set; } = null!;
    public Embroidery? Embroidery { get; set; }

    /// <param name="editMode">Then all of the picture shimmers through.</param>
    public void LoadFrames(DotToDotLevelData levelData, bool editMode)
    {
        foreach (var layer in new[] { spriteRenderer1, spriteRenderer2 }) (layer.Picture, layer.Tint, layer.Object.Active) = (levelData.sprite, Color.White, true);
        defaultPainter = Hidden(spriteRenderer1);
        blendPainter = editMode ? new(spriteRenderer2) : Hidden(spriteRenderer2);
        (bounds, boundsSet, mask) = (defaultPainter.spriteRenderer.LocalBounds, true, null);
        if (editMode) spriteRenderer2.Tint = Guide;
        else StartRoutine(HideWhenDrawn(spriteRenderer2.Object));
    }

    /// <summary>Still empty it is drawn once, so that it lies on the card before the child uncovers anything.</summary>
    static IEnumerator<Wait> HideWhenDrawn(SceneObject layer)
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        layer.Active = false;
    }

    static SpritePainter Hidden(Sprite layer)
    {
        var painter = new SpritePainter(layer);
        painter.CleanAlpha();
        painter.ApplyMaskToSprite();
        return painter;
    }

    /// <summary>Draws the mask of a segment while the child still joins its dots, a circle in each frame: all at once take longer than one.</summary>
    public void Prepare(DotShape shape, int segment) => (mask, prepared) = (Mask(() => blendPainter!, shape, segment), segment);

    public override void OnFrame()
    {
        if (!isBlending) mask?.MoveNext();
    }

    /// <summary>Uncovers the picture up to this segment, or all that the circles cover with -1.</summary>
    public void ShowSegment(DotShape shape, int segment, bool blended)
    {
        if (!boundsSet) return;
        if (!blended)
        {
            Finish(Mask(() => defaultPainter!, shape, segment));
            return;
        }
        if (mask is null || prepared != segment) Prepare(shape, segment);
        Finish(mask!);
        var coming = blendPainter!.spriteRenderer;
        coming.Object.Active = true;
        Embroidery?.Sew(defaultPainter!.texture, blendPainter.texture, bounds.Size.Flat(), shape.dots[shape.nDotsConnected - 1].Flat());
        // Who is quicker than the picture sees both parts come together.
        if (isBlending)
        {
            Log.Info("DotGameUnit, ShowSegment, still blending");
            return;
        }
        isBlending = true;
        coming.Tint = Color.White.Fade(0);
        EffectsUtility.Effect(1, (share, complete) =>
        {
            if (this.Alive() is null) return;
            coming.Tint = Color.White.Fade(EasingFunctions.Sinusoidal.InOut(share));
            if (complete) Swap();
        });
    }

    void Swap()
    {
        (defaultPainter, blendPainter) = (blendPainter, defaultPainter);
        var (front, back) = (defaultPainter!.spriteRenderer, blendPainter!.spriteRenderer);
        (front.Order, back.Order) = (back.Order, front.Order);
        back.Object.Active = isBlending = false;
    }

    static void Finish(IEnumerator work)
    {
        while (work.MoveNext()) { }
    }

    /// <param name="painter">Asked when the work begins: until then both may have changed their parts.</param>
    IEnumerator Mask(Func<SpritePainter> painter, DotShape shape, int segment)
    {
        var paints = painter();
        paints.RevertMask(clean: true);
        var (size, scale) = (new Vector2(paints.texture.Width, paints.texture.Height), Object.LocalScale.Flat());
        for (var i = 0; i < shape.maskDots.Count && (segment == -1 || segment >= shape.GetSegmentForMaskDotIndex(i)); i++)
        {
            yield return null;
            var circle = shape.maskDots[i];
            var pixel = (circle.dot.Flat() / scale / bounds.Size.Flat() + new Vector2(0.5f)) * size;
            paints.DrawCircle((int)pixel.X, (int)pixel.Y, circle.radius, circle.innerRadius);
        }
        yield return null;
        paints.ApplyMaskToSprite();
    }

    public void HideImage() => spriteRenderer1.Object.Active = spriteRenderer2.Object.Active = false;

    public void RevertDefaultMask()
    {
        defaultPainter?.RevertMask(clean: false);
        defaultPainter?.ApplyMaskToSprite();
    }
}
