namespace Places.Games.Arcade.Shared;

/// <summary>
/// A block of a house that is built from above. It turns upright while it falls, and tells when it lands: on the block below it, or beside the house. It needs a
/// <see cref="FlatBody"/> and a shape on the same object.
/// </summary>
public sealed class SkyscraperGameElement : Component
{
    /// <summary>Units between two little clouds of dust.</summary>
    const float SmokeStep = 0.3f;
    /// <summary>Degrees per second.</summary>
    const float TurnSpeed = 180;

    /// <summary>The middle of its upper and of its lower edge, and its lower corners, between which the dust rises.</summary>
    public SceneObject up { get; set; } = null!;
    public SceneObject down { get; set; } = null!;
    public SceneObject left { get; set; } = null!;
    public SceneObject right { get; set; } = null!;
    public SceneObject LeftBound => left;
    public SceneObject RightBound => right;
    /// <summary>One little cloud of dust.</summary>
    public Template? smokeEffect { get; set; } = Dust.Pinch;

    public bool isStabilizing { get; private set; }
    /// <summary>How far it landed from the middle of the block below.</summary>
    public float xDiff { get; private set; }
    /// <summary>Its place in the house, from 0.</summary>
    public int ElemNumber { get; set; }

    public Signal<SkyscraperGameElement> OnPlaced { get; set; } = new();
    public Signal<SkyscraperGameElement> OnCrash { get; set; } = new();

    /// <summary>Marks the edges of a block of this size.</summary>
    public void PutEdges(float width, float height)
    {
        SceneObject Edge(string name, float x, float y) => new(name, Object) { LocalPosition = new(x, y, 0) };
        (up, down) = (Edge("Up", 0, height / 2), Edge("Down", 0, -height / 2));
        (left, right) = (Edge("Left", -width / 2, -height / 2), Edge("Right", width / 2, -height / 2));
    }

    public float GetHeight() => MathF.Abs(up.Position.Y - down.Position.Y);
    public float GetWidth() => MathF.Abs(right.Position.X - left.Position.X);

    /// <summary>From now on it turns upright.</summary>
    public void StartStabilization() => isStabilizing = true;

    public override void OnStep()
    {
        if (!isStabilizing) return;
        var angles = Object.Angles;
        var lean = MathF.IEEERemainder(angles.Z, 360);
        lean = MathF.Abs(lean) <= TurnSpeed * Clock.StepTime ? 0 : lean - MathF.Sign(lean) * TurnSpeed * Clock.StepTime;
        Object.Angles = angles with { Z = lean };
        isStabilizing = lean != 0;
    }

    public override void OnContactStart(Contact contact)
    {
        var other = contact.Other.Object;
        if (other.Get<SkyscraperGameElement>() is { } below && below.ElemNumber == ElemNumber - 1)
        {
            xDiff = MathF.Abs(other.Position.X - Object.Position.X);
            OnPlaced.Send(this);
            PlaySmoke(below);
        }
        if (other.Layer != Layers.Named("Ground")) return;
        if (ElemNumber == 0) OnPlaced.Send(this);
        else OnCrash.Send(this);
    }

    /// <summary>Dust flies out along the seam between the two blocks.</summary>
    void PlaySmoke(SkyscraperGameElement below)
    {
        var from = left.Position with { X = MathF.Max(left.Position.X, below.left.Position.X) };
        var to = right.Position with { X = MathF.Min(right.Position.X, below.right.Position.X) };
        if (to.X <= from.X) return;
        var count = (int)(Vector3.Distance(from, to) / SmokeStep);
        for (var i = 0; i < count; i++) ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(smokeEffect, Vector3.Lerp(from, to, (float)i / count), autoRemove: true);
    }
}
