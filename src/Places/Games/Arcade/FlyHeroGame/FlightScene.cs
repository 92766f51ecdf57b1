using Game.Audio.Noises;
using Game.Effects;
using Game.Effects.Cameras;
using Game.Ui.Progress;
using Places.Games.Arcade.FlyHeroGame.Air;
using Places.Games.Arcade.FlyHeroGame.Flight;
using Places.Games.Arcade.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>A sky in which he flies after the finger. What the sky looks like, and what flies there, is each scene's own.</summary>
public abstract class FlightScene : GameScene
{
    const float High = 7, Lens = 26, Middle = 3.4f;
    /// <summary>In so wide a sky he would look small.</summary>
    protected const float Size = 1.4f;
    static readonly float Distance = High / 2 / MathF.Tan(Lens / 2 * Calc.ToRadians);

    /// <summary>What he meets up there.</summary>
    /// <param name="Pieces">The text in which the sky is written, and what its words mean.</param>
    /// <param name="Song">What the stars play over the music, in half tones over a c.</param>
    protected sealed record Heaven(string Pieces, IReadOnlyDictionary<string, Template> Words, string Music, IReadOnlyList<int> Song, string Star, string Faster, string Magnet);

    protected override bool HostPlays => true;
    protected override float HostAt => 0.5f;
    protected abstract Heaven Above { get; }

    protected abstract List<FlyHeroGameBackgroundElement> PutScenery();

    /// <summary>Gives him what he flies with.</summary>
    /// <returns>The thing that the finger leads.</returns>
    protected abstract SceneObject Equip(FlyHeroGameController game, SceneObject hero);

    protected override void Aim(Camera eye)
    {
        base.Aim(eye);
        (eye.Object.Position, eye.Object.Angles, eye.FieldOfView) = (new(0, Middle, -Distance), default, Lens);
    }

    protected override void PutPlace(GameBaseController game) { }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var hero = Friends[0];
        (hero.Position, hero.LocalScale) = (new(0, 2.2f, 0), new(Size));
        hero.Get<Shadow>()!.Enabled = false;
        // He leaves the picture of the beginning behind him, and nothing ends below him but the lowest strip of scenery.
        foreach (var side in new[] { "Left", "Right", "Top", "Bottom" }) Find($"{side}Wall")!.Active = false;
        PutGround();
        Put("Music").AddMusic(Above.Music, 0.7f);
        game.Add<GameIntroSkipper>();
        return game.Add<FlyHeroGameController>(g =>
        {
            g.background = Put("World").Add<FlyHeroGameBackground>(w => (w.BackgroundElements, w.levels) = (PutScenery(), SkyPieces.Read(Media.Find<string>(Above.Pieces)!, Above.Words)));
            (g.centerPoint, g.rightPoint) = (Put("Center"), Put("Right"));
            // One always sees a little of his face.
            g.rightPoint.Position = new(1, 0, -0.55f);
            (g.ScoreNumberImage, g.TimerImage, g.BackTimer) = (Hud.Score(Above.Star), Hud.Clock(), Hud.Countdown());
            // Between the score and his head.
            g.BackTimer.Object.Get<Box>()!.Anchored = new(0, 284);
            g.BackTimer.Object.LocalScale = new(0.8f);
            (g.ThunderSlider, g.MagnetSlider) = (Ring(Above.Faster, "#FF6FA3", 0), Ring(Above.Magnet, "#FFB93A", 1));
            g.Tune = Put("Tune").Add<NoteTune>(t => t.Song = Above.Song);
            var flier = Equip(g, hero);
            (flier.Get<Body>()!.LockedMoves, flier.Get<Body>()!.Grip) = (Axes.Z, 0);
            g.CharacterCollider = flier.Add<ScrollerGameCharacterCollider>();
            PutShots(flier);
        });
    }

    /// <summary>Whoever is led down to it runs there, and is no slower than in the air.</summary>
    void PutGround()
    {
        var ground = Put("Below");
        ground.Layer = Layers.Named("Ground");
        ground.Add<Body>(b => (b.Kind, b.Grip) = (BodyKind.Kinematic, 0));
        ground.Add<BoxShape>(b => (b.Center, b.Size, b.Pickable) = (new(0, -0.5f, 0), new(20000, 2, 4), false));
        // A little higher, it tells who is there.
        ground.Add<BoxShape>(b => (b.Center, b.Size, b.Pickable, b.Trigger) = (new(0, -0.4f, 0), new(20000, 2, 4), false, true));
    }

    /// <summary>They move along with him: all of the sky, and a near one for the time in which he speaks.</summary>
    void PutShots(SceneObject flier)
    {
        var rig = Put("Rig");
        rig.Add<FlyHeroGameCameraPositionSetter>(r =>
        {
            (r.FollowTarget, r.LowBorder, r.HighBorder) = (flier, Put("Low"), Put("High"));
            (r.LowBorder.Position, r.HighBorder.Position) = (new(0, Middle, 0), new(0, Middle + 0.7f, 0));
        });
        rig.Position = new(0, Middle, 0);
        new SceneObject("Shots", rig).Add<VirtualCamera>(shots =>
        {
            shots.Put(CameraType.ZoomOutScene, new(0, Middle, -Distance), default, Lens);
            shots.Put(CameraType.Static, new(0, Middle, -Distance), default, Lens);
            var near = shots.Put(CameraType.ZoomInScene, new(0, Middle, -Distance), default, Lens * 0.55f);
            (near.Follow, near.Distance) = (flier, new(0.6f, 0.8f, -Distance));
        });
    }

    /// <summary>What stays behind in the air when he is fast, and how it sounds.</summary>
    protected static FlyHeroGameFlyEffect PutTrail(SceneObject on, Vector3 place, IReadOnlyList<Color> colors)
    {
        var trail = new SceneObject("Trail", on) { LocalPosition = place };
        return trail.Add<FlyHeroGameFlyEffect>(f =>
        {
            f.EffectSimple = new SceneObject("Usual", trail).Add<ParticleSource>(p => Jetpack.Jet(p, colors, 24, (0.16f, 0.36f)));
            f.EffectBoosted = new SceneObject("Boosted", trail).Add<ParticleSource>(p => Jetpack.Jet(p, Recipes.Party, 70, (0.2f, 0.5f)));
            f.complexSound = trail.Add<ComplexSoundController>(s => (s.startPart, s.loopPart, s.endPart) = (Noise(Sounds.Foam_1, 0.6f), Noise(Sounds.WindLoop, 0.3f, loop: true), Noise(Sounds.Foam_2, 0.4f)));
        });

        Speaker Noise(string sound, float volume, bool loop = false) => new SceneObject(sound, trail).Add<Speaker>(s => (s.Sound, s.Volume, s.Loop) = (Media.Find<Sound>(sound), volume, loop));
    }

    /// <summary>Shows below the score how long something still helps him.</summary>
    ProgressBarRadial Ring(string picture, string color, int place)
    {
        var ring = new SceneObject(picture, Hud.Object) { Active = false };
        ring.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Anchored) = (new(0.5f, 1), new(0.5f, 1), new(-70 + 140 * place, -226)));
        var back = ring.AddImage(Pictures.Ring);
        (back.Box.Size, back.Tint, back.TakesTouches) = (new(124, 124), Color.White.Fade(0.5f), false);
        var band = ring.AddImage(Pictures.Ring);
        (band.Box.Size, band.Tint, band.TakesTouches, band.FillWay) = (new(124, 124), Color.Of(color), false, FillWay.Clockwise);
        var icon = ring.AddImage(picture);
        (icon.Box.Size, icon.TakesTouches) = (icon.Picture!.Size * 42, false);
        return ring.Add<ProgressBarRadial>(r => r.image = band);
    }

    protected override void Write(CommandGraph table, Role zimble) => table
        .On(SayHelp, () => [zimble.Say(Voices.Game_FlyHero_Zimble_nazhmi_na_knopku)])
        .On(SayHelp3, () =>
        [
            new If(board => board.Get<int>(FlyHeroGameController.HintType) == 0, zimble.Say(Voices.Game_FlyHero_Zimble_nazhmi_na_knopku),
                zimble.SayOneOf(Voices.Game_FlyHero_Zimble_esli_gotov_nazhm, Voices.Game_FlyHero_Zimble_vnizu_esli_goto))
        ])
        // It comes with each press.
        .On(SayHelp4, () => [])
        // He may still be saying that the time is nearly over.
        .On(RightReaction, () => [new If(static _ => !CharactersService.SomebodySpeaks, zimble.SayFrom(FlyHeroGameController.Cheer))])
        // The next press doesn't cut him off.
        .Often(RightReaction, SayHelp3)
        .Needs(SayHelp2);

    protected static bool IsFirstFlight(Blackboard board) => board.Get<int>(FlyHeroGameController.Level) == 0;

    /// <summary>Who only watched him hover isn't told how well he flies.</summary>
    protected static GraphNode Praise(Role zimble) => new If(_ => FlyHeroGameController.Instance.Alive()?.CountCurrentStars() > 0,
        zimble.SayOneOf(Voices.Game_FlyHero_Zimble_kak_zdorovo_ty_, Voices.Game_FlyHero_Zimble_eto_bylo_tak_ve), zimble.Say(Voices.Game_FlyHero_Zimble_eto_bylo_tak_ve));

    /// <summary>The camera comes near, so that one sees him speak.</summary>
    protected static GraphTask ComeNear() => Act.Call(() => FlyHeroGameController.ComeNear(1.2f));
}
