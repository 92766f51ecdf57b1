namespace Places.Games.Drawing.PaintGame;

/// <summary>Two wings on a drawn bird.</summary>
sealed class Wings : Component
{
    SceneObject near = null!, far = null!;
    float beat;

    public string Picture { get; set; } = "";
    /// <summary>Where they grow, from the middle of the body.</summary>
    public Vector2 Root { get; set; }
    public float Size { get; set; } = 1;
    /// <summary>In a second.</summary>
    public float Beats { get; set; } = 3;
    public int Order { get; set; }

    public override void OnWake()
    {
        (far, near) = (Wing(0.12f, -1), Wing(0, 1));
        beat = World.Looks.Float(0, 6);
    }

    SceneObject Wing(float ahead, int order)
    {
        var wing = new SceneObject("Wing", Object) { LocalPosition = new(Root.X + ahead, Root.Y, 0), LocalAngles = new(0, 0, -ahead * 100) };
        wing.Add<Sprite>(s => (s.Picture, s.Order, s.Tint) = (Media.Find<Picture>(Picture), Order + order, order < 0 ? new(0.8f, 0.82f, 0.9f) : Color.White));
        return wing;
    }

    public override void OnFrame()
    {
        beat += Clock.Delta * Beats * MathF.Tau;
        var lift = 0.25f + 0.75f * MathF.Sin(beat);
        (near.LocalScale, far.LocalScale) = (new(Size, Size * lift, 1), new(Size, Size * (0.25f + 0.75f * MathF.Sin(beat - 0.5f)), 1));
    }
}

/// <summary>Darts about in loops around the place where it has woken up.</summary>
sealed class Swallow : Component
{
    Vector3 home;
    float way, wide, size;
    bool flies;

    public Wings Wings { get; set; } = null!;
    public float Reach { get; set; }
    public float Haste { get; set; } = 1;

    public void SetOff() => (home, size, flies) = (Object.Position, Object.LocalScale.X, true);

    public override void OnFrame()
    {
        if (!flies) return;
        way += Clock.Delta * Haste;
        wide = MathF.Min(1, wide + Clock.Delta * 0.5f);
        var (reach, (sin, cos)) = (Reach * wide, MathF.SinCos(way));
        Object.Position = home + new Vector3(sin * 1.7f, MathF.Sin(way * 2) * 0.5f, 0) * reach;
        // Its beak points to where it flies.
        Object.LocalScale = new(cos < 0 ? -size : size, size, size);
        Object.LocalAngles = new(0, 0, MathF.Atan2(MathF.Cos(way * 2), MathF.Abs(cos) * 1.7f + 0.3f) * Calc.ToDegrees * 0.6f * MathF.Sign(cos));
    }
}

/// <summary>Flies on to the right without haste, and comes back on the left.</summary>
sealed class Crane : Component
{
    const float Speed = 0.9f;

    float speed;
    bool flies;

    public Wings Wings { get; set; } = null!;
    /// <summary>From the middle of the sky to where nobody sees it any more.</summary>
    public float Edge { get; set; }

    public void SetOff() => flies = true;

    public override void OnFrame()
    {
        if (!flies) return;
        speed += (Speed - speed) * Clock.Delta;
        var at = Object.Position;
        Object.Position = at with { X = at.X > Edge ? -Edge : at.X + speed * Clock.Delta };
    }
}
