namespace Engine.Interface;

/// <summary>Fades everything below its object together, and can make it ignore fingers.</summary>
public sealed class Group : Enclosure, ITinted
{
    float before;

    /// <summary>At 0 it also ignores fingers, because nobody can see what he touches.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>When this is off, fingers reach what lies behind the group.</summary>
    public bool TakesTouches { get; set; } = true;

    /// <summary>So that <c>FadeTo</c> fades the whole group.</summary>
    Color ITinted.Tint { get => Color.White.Fade(Alpha); set => Alpha = value.A; }

    internal override bool Lets(Vector3 screen) => TakesTouches && Alpha > 0;

    internal override bool Open(Painter painter)
    {
        if (Alpha <= 0) return false;
        before = painter.Batch.Fade;
        painter.Batch.Fade *= MathF.Min(Alpha, 1);
        return true;
    }

    internal override void Close(Painter painter) => painter.Batch.Fade = before;
}
