using Game.Audio;
using Game.Parents;

namespace Game.Ui;

/// <summary>
/// The look of the loading window: a flower-shaped hole closes over the old scene and opens on the new one. If that takes longer, a friend walks
/// around his little planet, with a tune when nothing else is playing.
/// </summary>
public sealed class LoadingCurtain : Component
{
    /// <summary>The splash fades out into the same colour, so that its end can't be seen.</summary>
    public static readonly Color Cloth = Color.Of("#4A3C9E");

    const float Closing = 0.4f, Opening = 0.6f, Calm = 0.35f, TuneAfter = 1.2f;
    const int Petals = 8, Corners = 96;

    float open, closed, shown;
    bool hides;
    SceneObject hole = null!;
    Image plain = null!;
    Speaker tune = null!;

    public UILoadingWindow Window { get; set; } = null!;
    public LoadingPlanet Planet { get; set; } = null!;

    public static readonly string[] Folders = ["Ui/Start", "Pictures/Nature"];

    /// <summary>Creates the whole window, on a canvas that lies over all others.</summary>
    public static UILoadingWindow Create(SceneObject canvas)
    {
        var place = new SceneObject("LoadingWindow", canvas);
        // While the window is visible, fingers reach nothing behind it.
        place.Add<Image>(i => { i.Tint = Color.Clear; i.Box.Cover(); });
        var window = place.Add<UILoadingWindow>();
        var curtain = new SceneObject("LoadingCurtain", canvas);
        curtain.Add<Box>(b => b.Cover());
        var planet = new SceneObject("LoadingPlanet", curtain).Add<LoadingPlanet>();
        curtain.Add<LoadingCurtain>(c => (c.Window, c.Planet) = (window, planet));
        return window;
    }

    public override void OnWake()
    {
        plain = new SceneObject("Plain", Object).Add<Image>(i => { (i.Tint, i.TakesTouches) = (Cloth, false); i.Box.Cover(); });
        plain.Object.Place = 0;
        hole = new SceneObject("Hole", Object) { Place = 0 };
        hole.Add<FlatMesh>(Around);
        tune = Object.Add<Speaker>(s => (s.Loop, s.Volume) = (true, 0));
    }

    /// <summary>Covers the whole screen except for a hole of radius 1 with a golden edge.</summary>
    static void Around(FlatMesh mesh)
    {
        (float Radius, Color Color)[] rings =
            [(1, Color.Of("#FFDF7A")), (1.035f, Color.Of("#FFC04D")), (1.0351f, Color.Of("#6A55C8")), (1.12f, Cloth), (5000, Cloth)];
        mesh.Places = [.. rings.SelectMany(ring => Enumerable.Range(0, Corners).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Corners);
            return new Vector3(cos, sin, 0) * ring.Radius * (1 + 0.05f * MathF.Cos(i * MathF.Tau / Corners * Petals));
        }))];
        mesh.Colors = [.. rings.SelectMany(ring => Enumerable.Repeat(ring.Color, Corners))];
        mesh.Triangles = [.. from ring in Enumerable.Range(0, rings.Length - 1)
            from i in Enumerable.Range(0, Corners)
            let a = ring * Corners + i
            let b = ring * Corners + (i + 1) % Corners
            from corner in new[] { a, b, a + Corners, b, b + Corners, a + Corners }
            select corner];
    }

    public override void OnFrame()
    {
        if (hides && !Window.Visible) Scenes.DrawOnce();
        hides = Window.Visible;
        var wanted = hides || Window.Covers && !Scenes.Drawn;
        // The last moment in which nobody sees that a frame takes longer.
        if (!wanted && Window.Covers) Machine.TidyUp();
        open = Calc.MoveTowards(open, wanted ? 0 : 1, Clock.RealDelta / (wanted ? Closing : Opening));
        Window.Covers = open <= 0;
        Media.Unseen = Window.Covers && !Window.SeeThrough;
        closed = Window.Covers ? closed + Clock.RealDelta : 0;

        plain.Enabled = Window.Covers;
        plain.Tint = Cloth.Fade(Window.SeeThrough ? 0.4f : 1);
        hole.Active = open is > 0 and < 1;
        var reach = new Vector2(Screen.Width, Screen.Height).Length() * 0.55f / Canvas.Of(Object)!.ScaleFactor;
        hole.LocalScale = new(MathF.Max(0.5f, reach * (wanted ? Ease.QuadOut : Ease.CubicIn).At(open)));
        hole.LocalAngles = new(0, 0, open * 60);

        shown = Calc.MoveTowards(shown, closed > Calm ? 1 : 0, Clock.RealDelta * 4);
        Planet.Show(shown, Window);
        PlayTune();
    }

    void PlayTune()
    {
        var music = ServiceLocator.Resolve<MusicService>();
        // The parents' page lies over the curtain: who reads it waits for nothing.
        var alone = CommonSettings.Instance.MusicEnable.Value && music is not { IsHeard: true } && !Window.HasMessage
            && ServiceLocator.Resolve<ParentControlService>() is not { IsActive: true };
        tune.Volume = Calc.MoveTowards(tune.Volume, closed > TuneAfter && alone ? 0.7f : 0, Clock.RealDelta);
        if (tune.Volume <= 0) tune.Stop();
        else if (!tune.Playing)
        {
            tune.Sound ??= Media.Find<Sound>(Sounds.Music_Loader_1);
            tune.Play();
        }
    }
}
