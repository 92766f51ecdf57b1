namespace Places.Games.Vehicles.Shared.Cars;

/// <summary>Lids over the lamps of a car, so that it can blink and wink. Now and then it blinks by itself.</summary>
public sealed class CarLids : Component
{
    const float Closing = 0.09f;

    readonly List<SceneObject> lids = [];
    float next = 2;

    /// <summary>Their middles on the picture of the face, and their radius.</summary>
    public IReadOnlyList<(Vector2 At, float Radius)> Lamps { get; set; } = [];
    public int Order { get; set; }

    /// <summary>All faces have the same lamps but one, which squints.</summary>
    public static IReadOnlyList<(Vector2 At, float Radius)> Of(Picture face) =>
        face == Media.Find<Picture>(Pictures.Digger_Face_0) ? [(new(-0.36f, 0.18f), 0.23f), (new(0.36f, 0.24f), 0.33f)] : [(new(-0.36f, 0.2f), 0.28f), (new(0.38f, 0.2f), 0.28f)];

    public override void OnWake()
    {
        foreach (var (at, radius) in Lamps)
        {
            var lid = new SceneObject("Lid", Object) { LocalPosition = new(at.X, at.Y + radius, 0), LocalScale = new(radius / 0.28f, 0, 1) };
            lid.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.CarLid), Order));
            lids.Add(lid);
        }
    }

    /// <param name="seconds">A tickled car keeps them closed for longer.</param>
    public void Blink(float seconds = 0.08f)
    {
        foreach (var lid in lids) Close(lid, seconds);
    }

    /// <summary>With one lamp, for longer.</summary>
    public void Wink() => Close(lids[1], 0.45f);

    void Close(SceneObject lid, float stays)
    {
        lid.StopMotion();
        var open = lid.LocalScale with { Y = 0 };
        lid.ScaleTo(open with { Y = open.X }, Closing).Ease(Ease.SineOut).Then(() => lid.ScaleTo(open, Closing).Delay(stays).Ease(Ease.SineIn));
    }

    public override void OnFrame()
    {
        if ((next -= Clock.Delta) > 0) return;
        next = World.Looks.Float(2, 5);
        Blink();
    }
}
