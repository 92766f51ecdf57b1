using Game.Video;

namespace Places.Television;

/// <summary>The film lights the faces of those who watch it, in its own colours.</summary>
public sealed class ScreenLight : Component
{
    const float Every = 0.1f, Softness = 6;

    readonly SmallView seen = new(4, 4);
    VideoViewMediator? player;
    /// <summary>One for each side, so that faces are bright and not the grass between them.</summary>
    readonly Light[] lamps = new Light[2];
    Color goal = Color.Black;
    float wait;

    public override void OnWake()
    {
        for (var i = 0; i < 2; i++)
        {
            lamps[i] = new SceneObject("Shine", Object) { LocalPosition = new((i * 2 - 1) * 1.1f, 0.15f, -0.45f) }.Add<Light>(l => (l.Kind, l.Reach, l.Strength) = (LightKind.Lamp, 1.7f, 0.6f));
            lamps[i].Color = Color.Black;
        }
    }

    public override void OnStart() => player = ServiceLocator.Resolve<VideoViewMediator>();

    public override void OnFrame()
    {
        if ((wait -= Clock.Delta) <= 0)
        {
            wait = Every;
            if (player?.IsPlaying() != true || !player.IsVisible()) goal = Color.Black;
            else if (FilmEye() is { Target: { } picture } && seen.Ask(picture)) goal = Average();
        }
        lamps[0].Color = lamps[1].Color = Color.Lerp(lamps[0].Color, goal, MathF.Min(1, Clock.Delta * Softness));
    }

    static Camera? FilmEye()
    {
        for (var i = 0; i < Camera.All.Count; i++) if (Camera.All[i] is { Target: not null, Minor: true } eye) return eye;
        return null;
    }

    Color Average()
    {
        var sum = Vector3.Zero;
        foreach (var pixel in seen.Pixels) sum += new Vector3(pixel & 255, pixel >> 8 & 255, pixel >> 16 & 255);
        sum /= seen.Pixels.Length * 255f;
        return new(sum.X, sum.Y, sum.Z);
    }
}
