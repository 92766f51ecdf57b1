using Game.Effects;

namespace Game.Play.Kit;

// Reactions that draw a line around things.

/// <summary>The line flashes once.</summary>
public sealed class EduSingleAnimation_bumpOutline : EduSingleAnimation
{
    public Color color { get; set; } = Color.White;
    public ShowOutlineEffect? outlineEffect { get; set; }

    public override void StartAnim() => Flash(outlineEffect, color);

    internal static void Flash(ShowOutlineEffect? line, Color color) => line.Alive()?.ShowOutilneByCurve(color, 1, false, null, 1);
}

/// <summary>The lines of several things flash at the same time.</summary>
public sealed class EduSiingleAnimation_bumpOutline_multiple : EduSingleAnimation
{
    public Color color { get; set; } = Color.White;
    public ShowOutlineEffect[] outlines { get; set; } = [];

    public override void StartAnim()
    {
        foreach (var line in outlines) EduSingleAnimation_bumpOutline.Flash(line, color);
    }
}

/// <summary>The line stays.</summary>
public sealed class EduSingleAnimation_enableOutline : EduSingleAnimation
{
    public Color color { get; set; } = Color.White;
    public ShowOutlineEffect? outlineEffect { get; set; }

    public override void StartAnim() => outlineEffect.Alive()?.ShowOutilne(color, 1);
}

/// <summary>The line goes, unless a more important reaction wants it.</summary>
public sealed class EduSingleAnimation_disableOutline : EduSingleAnimation
{
    public ShowOutlineEffect? outlineEffect { get; set; }

    public override void StartAnim() => outlineEffect.Alive()?.HideOutline(0);
}

/// <summary>"No, not this one": it trembles, and a line flashes.</summary>
public sealed class EduSingleAnimation_shakeAndOutline : EduSingleAnimation
{
    public Color color { get; set; } = Color.White;

    public override void StartAnim()
    {
        Object.StopMotion();
        Object.LocalScale = Vector3.One;
        Object.Shake(EduSingleAnimation_shake.Little);
        EduSingleAnimation_bumpOutline.Flash(Object.Get<ShowOutlineEffect>(), color);
    }
}
