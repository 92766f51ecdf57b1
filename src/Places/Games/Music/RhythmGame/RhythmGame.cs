using Game.Audio.Rhythm;
using Game.Ui.Progress;
using Places.Games.Music.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Music.RhythmGame;

/// <summary>Zimble leaps over the sea from one sleeping turtle to the next, and lands on the beat each time.</summary>
public sealed class RhythmGame : GameScene
{
    /// <summary>The layer of what he can stand on.</summary>
    public const int Ground = 8;

    static readonly string[] Tunes = ["Turtles.noon", "Turtles.rain", "Turtles.moon"];

    protected override bool HostPlays => true;
    protected override float HostAt => 0.5f;
    protected override string Task => Voices.Rhythm_task;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sounds"];

    /// <summary>From behind and above, so that one sees the next islands beside him.</summary>
    protected override void Aim(Camera eye)
    {
        base.Aim(eye);
        (eye.Object.Position, eye.Object.Angles, eye.FieldOfView, eye.Far) = (new(0, 3.7f, -7.4f), new(17.3f, 0, 0), 39, 120);
    }

    // The sea depends on the tune, which the game chooses.
    protected override void PutPlace(GameBaseController game) { }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var haze = PutHaze();
        var (hero, clock) = (Friends[0], Put("Clock").Add<RhythmService>(c => c.pauseSound = Media.Find<Sound>(Sounds.Accordion_Down)));
        var start = Put("Start");
        start.Position = hero.Position;
        var first = Turtle.Platform.Create(start);
        first.Name = "StartTurtle";
        var terrain = game.Add<RhythmGameTerrain>(t =>
        {
            t.StartPosition = start;
            t.StartPlatform = first;
            t.character = hero;
            t.Platform = Turtle.Platform;
            t.AirPrize = Turtle.Star(1, 0.5f);
            t.PlatformMaterials = [.. new[] { "#F59A4B", "#7CC24A", "#B98BEA" }.Select(color => new Material { Color = Color.Of(color), Ink = 4, Gloss = 0.35f, Rim = 0.3f })];
            t.Decors = [Sea.Buoy, Sea.PaperBoat];
            // It goes before him and makes the next turtles glow, from so high that they keep their colour. On himself it would hide his.
            var beat = new SceneObject("Beat", hero) { LocalPosition = new(0, 1.5f, 2.4f) };
            beat.Add<Light>(l => (l.Kind, l.Reach) = (LightKind.Lamp, 2.5f));
            t.PulsingLight = beat.Add<RhythmGamePulsingLight>(p => p.TintImage = haze);
            // Neighbours lie one metre apart at most, or small hands are too late.
            t.levels = [new(0, 1, 2, 3, 4, 5), new(0, 1, 2, 1, 0, 1, 2, 1), new(2, 1, 0, 0, 1, 2), new(0, 0, 1, 1, 2, 2, 3, 3), new(4, 3, 2, 1, 0, 1, 2, 3)];
        });
        var red = Sea.Drifter(start);
        red.LocalPosition = new(-3.3f, 0, 30);
        terrain.Float(red);
        return game.Add<RhythmGameController>(g =>
        {
            g.melodies = [.. Tunes.Select(RhythmGamePresetMelody.Load).OfType<RhythmGamePresetMelody>()];
            g.Chosen = tune =>
            {
                new Sea(this).Put(tune);
                haze.Tint = Sea.Haze(tune).Fade(0);
                // Each sea has turtles of its own colour. Near the end of the tune the next one comes.
                for (var i = 0; i < tune; i++) terrain.ChangeColor();
                var shell = terrain.PlatformMaterials[terrain.currentColorIndex];
                first.Get<RhythmGameCube>()!.SetMaterial(shell);
                terrain.PulsingLight!.UpdateColor(shell.Color);
            };
            g.ScoreNumberImage = Hud.Score(Pictures.Star);
            g.BackTimer = Hud.Countdown();
            g.Canvas = Hud.Object;
            g.RestoreEffect = Whale.Template;
            g.SplashEffect = Turtle.Drops;
            g.SuccessfullJumpSounds = [Voices.Emotion_Joy_Zimble_uhuu, Voices.Emotion_Joy_Zimble_klassno, Voices.Emotion_Joy_Zimble_vuhuu, Voices.Emotion_Joy_Zimble_kruto];
            PutStrip(g);
        });
    }

    /// <summary>The air over the horizon, which shines with the beat.</summary>
    Image PutHaze()
    {
        const float Horizon = 0.86f;
        var haze = Hud.Object.AddImage(Pictures.Glow);
        (haze.Box.AnchorMin, haze.Box.AnchorMax) = (new(0.5f, Horizon), new(0.5f, Horizon));
        (haze.Box.Size, haze.Tint) = (new(2800, 420), Color.Clear);
        return haze;
    }

    void PutStrip(RhythmGameController g)
    {
        var frame = Hud.Object.AddImage(Pictures.Panel);
        frame.Filling = Filling.Sliced;
        frame.Box.AnchorMin = new(0.5f, 0);
        frame.Box.AnchorMax = new(0.5f, 0);
        frame.Box.Anchored = new(0, 58);
        frame.Box.Size = new(924, 98);
        frame.Tint = Color.Of("#FFD23F");
        var strip = Hud.Object.AddImage(Pictures.Panel);
        strip.Object.Name = "Strip";
        strip.Filling = Filling.Sliced;
        strip.Box.AnchorMin = new(0.5f, 0);
        strip.Box.AnchorMax = new(0.5f, 0);
        strip.Box.Anchored = new(0, 58);
        strip.Box.Size = new(900, 74);
        SceneObject End(float x) => new("End", strip.Object) { LocalPosition = new(x, 0, 0) };
        // So high that one sees the whole hand, which doesn't shrink with the strip on a narrow screen.
        var finger = new Vector3(0, 138 * MathF.Max(1, 1920f / Screen.Width) - 58, 0);
        var mark = strip.Object.AddImage(Pictures.Star);
        mark.Box.Size = new(92, 92);
        g.SliderIndicator = strip.Object.Add<SliderIndicator>(s => (s.LeftPoint, s.RightPoint, s.Indicator, s.Grip) = (End(-390), End(390), mark.Object, new("Grip", mark.Object) { LocalPosition = finger }));
        g.SliderIndicatorOutline = frame.Object;
        g.SteeringHint = new("Hint", strip.Object) { LocalPosition = finger, Active = false };
        g.SteeringHint.Add<RhythmGameHint>(h => (h.amplitude, h.translateTimeMax) = (300, 1));
        // Beside the hand, arrows tell to which sides one can still slide.
        foreach (var (side, arrow) in new[] { (-1, Pictures.ButtonLeft), (1, Pictures.ButtonRight) })
            g.SteeringHint.AddImage(arrow, side * 190, -finger.Y, 0.5f).Object.Add<RhythmGameHidableHintElement>(e => e.center = strip.Box);

        // How much of the tune is over.
        var disc = Hud.Object.AddImage(Pictures.ButtonMusic);
        disc.Box.AnchorMin = new(0.5f, 1);
        disc.Box.AnchorMax = new(0.5f, 1);
        disc.Box.Anchored = new(70, -92);
        disc.Box.Size = new(100, 100);
        disc.Tint = Color.White.Fade(0.35f);
        var played = disc.Object.AddImage(Pictures.ButtonMusic);
        (played.Box.Size, played.Object.Active) = (disc.Box.Size, false);
        g.MelodyProgressBar = played.Object.Add<ProgressBarRadial>(r => r.image = played);

        var waits = Hud.Object.AddImage(Pictures.ButtonPlay, 0, 60, 1.3f);
        (waits.Object.Name, waits.Object.Active) = ("PauseScreen", false);
        waits.Object.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.08f, 0.9f));
        g.PauseScreen = waits.Object;
    }

    protected override void Write(CommandGraph table, Role zimble) => table
        .On(StartGame, () => [zimble.Say(Voices.Rhythm_sea), zimble.Say(Voices.Rhythm_task)])
        // The child has begun already.
        .On(StartGame2, () => [Act.Wait(0.05f)])
        .On(Complete, () => [zimble.Say(Voices.Rhythm_done)]);
}
