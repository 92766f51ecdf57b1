using Game.Audio;
using Game.Audio.Noises;
using Game.Effects.Cameras;
using Game.Ui.Progress;
using Places.Games.Arcade.FlyHeroGame.Air;
using Places.Games.Arcade.FlyHeroGame.Flight;
using Places.Games.Arcade.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>The clouds have a bath-house. He flies through the steam with a jetpack of shampoo and collects stars. The pigs in their bathrobes are offended.</summary>
public sealed class FlyHeroGame : GameScene
{
    const float High = 7, Lens = 26, Middle = 3.4f;
    /// <summary>In so wide a sky he would look small.</summary>
    const float Size = 1.4f;
    static readonly float Distance = High / 2 / MathF.Tan(Lens / 2 * Calc.ToRadians);

    /// <summary>What the stars play, in half tones over a c: a song about rowing.</summary>
    static readonly int[] Song = [0, 0, 0, 2, 4, 4, 2, 4, 5, 7, 12, 12, 12, 7, 7, 7, 4, 4, 4, 0, 0, 0, 7, 5, 4, 2, 0];

    protected override bool HostPlays => true;
    protected override float HostAt => 0.5f;

    protected override void Aim(Camera eye)
    {
        base.Aim(eye);
        (eye.Object.Position, eye.Object.Angles, eye.FieldOfView) = (new(0, Middle, -Distance), default, Lens);
    }

    protected override void PutPlace(GameBaseController game) => game.EndGameEffect!.MoveUnder(Eye.Object);

    protected override GameBaseController PutGame(SceneObject game)
    {
        var hero = Friends[0];
        (hero.Position, hero.LocalScale) = (new(0, 2.2f, 0), new(Size));
        hero.Get<Shadow>()!.Enabled = false;
        hero.Get<Body>()!.LockedMoves = Axes.Z;
        // Who lies in the air is not as high as who stands.
        var body = hero.Get<CapsuleShape>()!;
        (body.Center, body.Height) = (new(0, 0.45f, 0), 0.55f);
        // He leaves the picture behind him, and the foam carries him instead of the floor.
        foreach (var side in new[] { "Left", "Right", "Top", "Bottom" }) Find($"{side}Wall")!.Active = false;
        Put("Foam").Add<BoxShape>(b => (b.Center, b.Size, b.Pickable) = (new(0, BathHouse.Foam - 1, 0), new(20000, 2, 4), false));
        PutShots(hero);

        Put("Music").Add<Speaker>(s => (s.Sound, s.Loop, s.Volume, s.PlaysItself, s.Group) = (Media.Find<Sound>(Sounds.SteamBath), true, 0.7f, true, MusicService.Group));
        var trail = PutTrail(hero);
        game.Add<GameIntroSkipper>();
        return game.Add<FlyHeroGameController>(g =>
        {
            g.background = Put("World").Add<FlyHeroGameBackground>(w => (w.BackgroundElements, w.levels) = (BathHouse.Put(this, Eye.Object), SkyPieces.Read(Media.Find<string>(Texts.SaunaSky)!, BathFolk.Kinds)));
            (g.centerPoint, g.rightPoint) = (Put("Center"), Put("Right"));
            (g.rightPoint.Position, g.jetpackYLimit, g.FlySpeed) = (new(1, 0, -0.55f), 5.6f, new(2.6f, 4));
            (g.CharacterCollider, g.FlyEffect, g.flyEffectSetter) = (hero.Add<ScrollerGameCharacterCollider>(), trail, Jetpack.Put(game, hero, trail));
            (g.ScoreNumberImage, g.TimerImage, g.BackTimer) = (Hud.Score(Pictures.SaunaStar), Hud.Clock(), Hud.Countdown());
            (g.ThunderSlider, g.MagnetSlider) = (Ring(Pictures.SaunaSoap, "#FF6FA3", 0), Ring(Pictures.SaunaSponge, "#FFB93A", 1));
            (g.HitStarsEffect, g.HitBalloonSound, g.maxFallTime) = (Dizzy(hero), Media.Find<Sound>(Sounds.Boing_2), 0.9f);
            g.Tune = Put("Tune").Add<NoteTune>(t => t.Song = Song);
        });
    }

    /// <summary>They move along with him: all of the sky, and a near one for the time in which he speaks.</summary>
    void PutShots(SceneObject hero)
    {
        var rig = Put("Rig");
        rig.Add<FlyHeroGameCameraPositionSetter>(r =>
        {
            (r.FollowTarget, r.LowBorder, r.HighBorder) = (hero, Put("Low"), Put("High"));
            (r.LowBorder.Position, r.HighBorder.Position) = (new(0, Middle, 0), new(0, Middle + 0.7f, 0));
        });
        rig.Position = new(0, Middle, 0);
        new SceneObject("Shots", rig).Add<VirtualCamera>(shots =>
        {
            shots.Put(CameraType.ZoomOutScene, new(0, Middle, -Distance), default, Lens);
            shots.Put(CameraType.Static, new(0, Middle, -Distance), default, Lens);
            shots.Put(CameraType.ZoomInScene, new(0.6f, Middle - 0.5f, -Distance), default, Lens * 0.55f);
        });
    }

    static FlyHeroGameFlyEffect PutTrail(SceneObject hero)
    {
        var trail = new SceneObject("Trail", hero) { LocalPosition = new(0, 0.4f, -0.3f) };
        return trail.Add<FlyHeroGameFlyEffect>(f =>
        {
            f.EffectSimple = new SceneObject("Steam", trail).Add<ParticleSource>(p => Jetpack.Jet(p, [Color.White], 20, (0.16f, 0.34f)));
            f.EffectBoosted = new SceneObject("Soap", trail).Add<ParticleSource>(p => Jetpack.Jet(p, Game.Effects.Recipes.Party, 70, (0.2f, 0.5f)));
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

    static SceneObject Dizzy(SceneObject hero) => new SceneObject("Dizzy", hero.Get<CharacterPivot>()!.Head) { LocalPosition = new(0, 0.3f, 0), Active = false }.Add<ParticleSource>(p =>
    {
        (p.Picture, p.Colors, p.Order, p.Rate) = (Media.Find<Picture>(Pictures.LittleStar), Game.Effects.Recipes.Party, 50, 9);
        (p.Shape, p.Speed, p.Drag, p.Life, p.Spin) = (EmitShape.Fan(150, 0.12f), (0.5f, 1), 1, (0.5f, 0.9f), (-200, 200));
        (p.Size, p.SizeOverLife) = ((0.2f, 0.34f), Curve.Smooth((0, 0.3f), (0.3f, 1), (1, 0)));
    }).Object;

    protected override void Write(CommandGraph table, Role zimble) => table
        .On(StartGame, () =>
        [
            Act.Call(() => Show(CameraType.ZoomInScene)),
            new While(new Ask(board => Level(board) == 0), new InTurn(zimble.Say(Voices.Game_FlyHero_Zimble_govoryat_esli_le), zimble.Say(Voices.Game_FlyHero_Zimble_a_esli_nayavu), zimble.Say(Voices.Game_FlyHero_Zimble_davaj_proverim), zimble.Say(Voices.Game_FlyHero_Zimble_i_nachnem_nazhmi_))),
            new While(new Ask(board => Level(board) > 0), new InTurn(zimble.SayOneOf(Voices.Game_FlyHero_Zimble_nu_chto_na_letayu, Voices.Game_FlyHero_Zimble_hochesh_poletat, Voices.Game_FlyHero_Zimble_nu_davaj_poleta, Voices.Game_FlyHero_Zimble_u_menya_vse_goto, Voices.Game_FlyHero_Zimble_vot_ya__gotov), zimble.Say(Voices.Game_FlyHero_Zimble_i_vpered_zhmi_na)))
        ])
        .On(SayHelp, () => [zimble.Say(Voices.Game_FlyHero_Zimble_nazhmi_na_knopku)])
        .On(SayHelp2, () => [zimble.Say(Voices.FlyHero_soon)])
        .On(SayHelp3, () =>
        [
            new While(new Ask(board => Hint(board) == 0), zimble.Say(Voices.Game_FlyHero_Zimble_nazhmi_na_knopku)),
            new While(new Ask(board => Hint(board) == 1), zimble.SayOneOf(Voices.Game_FlyHero_Zimble_esli_gotov_nazhm, Voices.Game_FlyHero_Zimble_vnizu_esli_goto))
        ])
        // It comes with each press.
        .On(SayHelp4, () => [])
        .On(RightReaction, () => [zimble.SayFrom(FlyHeroGameController.Cheer)])
        .On(Complete, () =>
        [
            Act.Call(() => Show(CameraType.ZoomInScene)), zimble.SayOneOf(Voices.Game_FlyHero_Zimble_kak_zdorovo_ty_, Voices.Game_FlyHero_Zimble_eto_bylo_tak_ve),
            Act.Call(Grow), Act.Wait(0.7f), zimble.Say(Voices.Game_FlyHero_Zimble_a_), Act.Wait(0.6f)
        ])
        .Needs(SayHelp2);

    static int Level(Blackboard board) => board.Get<int>(FlyHeroGameController.Level);
    static int Hint(Blackboard board) => board.Get<int>(FlyHeroGameController.HintType);

    static void Show(CameraType shot) => VirtualCamera.Instance?.SetState(shot, needSave: false, time: 1.2f);

    /// <summary>So it is true what they say.</summary>
    void Grow() => Friends[0].ScaleTo(new Vector3(0.96f, 1.25f, 0.96f) * Size, 0.9f).Ease(Ease.ElasticOut);
}
