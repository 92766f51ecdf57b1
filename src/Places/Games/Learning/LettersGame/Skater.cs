namespace Places.Games.Learning.LettersGame;

/// <summary>An otter on the ice. As long as her leader is there she glides after it, leaning into the curve; otherwise she waits at her place.</summary>
public sealed class Skater : Component
{
    const float Fast = 14, Home = 5, StepSeconds = 0.45f;

    Sprite body = null!;
    bool led;
    string shown = "";
    Vector3 lastPlace;
    Vector2 way = Vector2.UnitX;

    /// <summary>What she follows while it is switched on.</summary>
    public SceneObject Leader { get; set; } = null!;
    /// <summary>Where she waits.</summary>
    public Func<Vector3> Place { get; set; } = null!;
    public string Waits { get; set; } = "";
    /// <summary>One picture for each step.</summary>
    public string[] Glides { get; set; } = [];
    /// <summary>At the lower edge of the picture. Farther up she is farther away, and smaller.</summary>
    public float Size { get; set; } = 1;
    /// <summary>Heard when she sets out after her leader.</summary>
    public Sound? Sound { get; set; }
    /// <summary>On his belly he turns with the way; on skates she only leans.</summary>
    public bool OnBelly { get; set; }

    public override void OnStart()
    {
        body = Object.Get<Sprite>()!;
        Object.Position = lastPlace = Place();
    }

    public override void OnLateFrame()
    {
        var leads = Leader.ActiveInTree;
        if (leads && !led) Object.PlayOnce(Sound);
        led = leads;
        var to = leads ? Leader.Position : Place();
        Object.Position += (to - Object.Position) * Calc.Clamp01(Clock.Delta * (leads ? Fast : Home));
        Object.LocalScale = new(Size * (0.84f - 0.034f * Object.LocalPosition.Y));
        var step = (Object.Position - lastPlace).Flat();
        lastPlace = Object.Position;
        var speed = Clock.Delta > 0 ? step.Length() / Clock.Delta : 0;
        var glides = leads || speed > 0.35f;
        if (glides && speed > 0.1f) way = Vector2.Lerp(way, Vector2.Normalize(step), Calc.Clamp01(Clock.Delta * 12));
        var look = glides ? Glides[(int)(Clock.Now / StepSeconds) % Glides.Length] : Waits;
        if (look != shown) body.Picture = Media.Find<Picture>(shown = look);
        body.FlipX = glides && way.X < -0.05f;
        var slope = MathF.Atan2(way.Y, MathF.Abs(way.X)) * Calc.ToDegrees * (body.FlipX ? -1 : 1);
        Object.Angles = new(0, 0, !glides ? 0 : OnBelly ? slope : slope * 0.12f);
    }
}
