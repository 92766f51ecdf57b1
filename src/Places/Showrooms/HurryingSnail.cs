namespace Places.Showrooms;

/// <summary>A snail with a helmet that overtakes all who stand. When it is touched it hides in its shell for a moment, and then it is in an even greater hurry.</summary>
public sealed class HurryingSnail : Component, IPress
{
    const float Pace = 0.45f, Sprint = 1.6f, HideTime = 1.2f, Edge = 10.6f;

    SceneObject body = null!, shell = null!;
    float hidden, haste, steps;

    public int Order { get; set; }

    public override void OnWake()
    {
        body = Show(Pictures.SnailBody, Order);
        shell = Show(Pictures.SnailShell, Order + 1);
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0.1f, 0.45f, 0), new(1.8f, 1.1f, 0.1f)));
        Object.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Sounds.Bubble_2));
    }

    SceneObject Show(string picture, int order)
    {
        var thing = new SceneObject(picture, Object);
        thing.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), order));
        return thing;
    }

    public void OnPress(Touch touch)
    {
        (hidden, haste) = (HideTime, Sprint);
        Object.Get<Speaker>()!.Play();
        shell.Punch(0.25f, 0.6f);
    }

    public void OnRelease(Touch touch) { }

    public override void OnFrame()
    {
        hidden -= Clock.Delta;
        var size = Calc.Lerp(body.LocalScale.Y, hidden > 0 ? 0.2f : 1, 12 * Clock.Delta);
        if (hidden <= 0)
        {
            haste = MathF.Max(0, haste - 0.25f * Clock.Delta);
            steps += (Pace + haste) * Clock.Delta * 7;
            // It pushes with its foot, so it is fastest when it is long.
            var x = Object.Position.X + (Pace + haste) * (1 + 0.7f * MathF.Sin(steps)) * Clock.Delta;
            Object.Position = Object.Position with { X = x > Edge ? -Edge : x };
        }
        body.LocalScale = new(size * (1 + 0.08f * MathF.Sin(steps)), size, 1);
    }
}
