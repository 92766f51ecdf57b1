using Game.Play.Kit;

namespace Game.Unplayed;

// Frames and panels that are wider on a wide screen, for pictures that are drawn sliced or tiled.

/// <summary>Finds what belongs to the shape that is nearest to the screen's.</summary>
static class ScreenShape
{
    public static float Nearest(IReadOnlyList<float> shapes, IReadOnlyList<float> values)
    {
        var (screen, best) = ((float)Screen.Width / Screen.Height, 0);
        for (var i = 1; i < shapes.Count; i++) if (MathF.Abs(shapes[i] - screen) < MathF.Abs(shapes[best] - screen)) best = i;
        return values[best];
    }
}

/// <summary>A side panel with a picture at each end. It follows the screen in each frame.</summary>
public sealed class EduGamesGUIPanelScaler : Component
{
    Sprite spriteRenderer = null!;
    float wStart;

    public SceneObject? LeftImage { get; set; }
    public SceneObject? RightImage { get; set; }
    public List<float> resolutions { get; set; } = [1.33f, 1.6f, 1.77f];
    public List<float> scales { get; set; } = [1, 1.25f, 1.5f];

    public float GetXPosMultiplier() => ScreenShape.Nearest(resolutions, scales);

    public override void OnStart()
    {
        spriteRenderer = Object.Get<Sprite>()!;
        wStart = spriteRenderer.DrawnSize.X;
        Fit();
    }

    public override void OnFrame() => Fit();

    void Fit()
    {
        var width = wStart * GetXPosMultiplier();
        spriteRenderer.DrawnSize = spriteRenderer.DrawnSize with { X = width };
        var edge = width / 2 - 0.05f;
        if (RightImage.Alive() is { } right) right.LocalPosition = right.LocalPosition with { X = edge };
        if (LeftImage.Alive() is { } left) left.LocalPosition = left.LocalPosition with { X = -edge };
    }
}

/// <summary>A frame that takes its width once, at the start.</summary>
public sealed class EduGamesScalingFrame : Component
{
    public override void OnStart()
    {
        if (Object.Get<Sprite>() is { } frame) frame.DrawnSize = frame.DrawnSize with { X = frame.DrawnSize.X * EduGamesScreenWidthUtility.GetXPosMultiplier() };
    }
}

/// <summary>The same with a width of its own for each shape.</summary>
public sealed class EduGamesScalingFrameWithPresets : Component
{
    public List<float> resolutions { get; set; } = [1.33f, 1.6f, 1.77f];
    public List<float> sizes { get; set; } = [1, 1.15f, 1.3f];

    public float GetSize() => ScreenShape.Nearest(resolutions, sizes);

    public override void OnStart()
    {
        if (Object.Get<Sprite>() is { } frame) frame.DrawnSize = frame.DrawnSize with { X = GetSize() };
    }
}
