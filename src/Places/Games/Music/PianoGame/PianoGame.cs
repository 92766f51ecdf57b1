using Game.Audio.Rhythm;
using Game.Characters.Commands.Reactions;
using Game.Input.Pads;
using Game.Parents;
using Game.Ui;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Music.PianoGame;

/// <summary>
/// Sunday afternoon in the bandstand: ten keys, and above each a bird that sings its note. Zuri teaches songs on her flute, Vavo and Red dance to whatever comes.
/// </summary>
public sealed class PianoGame : GameScene
{
    const float Near = 3.7f, KeyLong = 3.1f, Wire = 2.15f;

    /// <summary>In order of pitch. The two dark ones are as wide as the others, for small fingers.</summary>
    static readonly (PianoKey Key, string Color)[] Keys =
    [
        (PianoKey.C1, "#E23B46"), (PianoKey.D1, "#F47A22"), (PianoKey.E1, "#F5B21E"), (PianoKey.F1, "#6DB32F"), (PianoKey.FSharp1, "#3A2A6A"),
        (PianoKey.G1, "#17A085"), (PianoKey.A1, "#2C86DC"), (PianoKey.Bb1, "#28265C"), (PianoKey.B1, "#8455D8"), (PianoKey.C2, "#EC5F9F")
    ];

    /// <summary>With the room that the chosen one takes.</summary>
    const float PadWide = 335;

    PianoGameController rules = null!;
    Bandstand park = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zuri;
    // She keeps her flute, and a finger on her asks for a song.
    protected override bool HostPlays => true;
    protected override float HostAt => 0.24f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Vavo, 0.52f), (CharacterNamesEnum.Red, 0.71f)];
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Buttons", "Pictures/Pads"];

    /// <summary>From far enough away that they dance between the keys and the wire.</summary>
    protected override void Aim(Camera eye)
    {
        base.Aim(eye);
        (eye.Object.Position, eye.Object.Angles) = (new(0, 1.66f, -8.1f), new(7.6f, 0, 0));
    }

    protected override void PutPlace(GameBaseController game)
    {
        park = Put("Bandstand").Add<Bandstand>();
        rules.Sounded += park.Paddle;
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var songs = PianoSong.Read(Media.Find<string>(Texts.PianoSongs) ?? "");
        var clock = Put("Clock").Add<RhythmService>();
        var dancers = Put("Dancers").Add<DancingFriends>(d => d.Friends = [.. Friends.Skip(1)]);
        var piano = TallBoard("Piano", Near);
        rules = game.Add<PianoGameController>(g => (g.Piano, g.Dancers, g.Stick, g.Turn) = (piano, dancers, Flute.Create(game, Friends[0]), new("Turn", piano)));
        rules.teachingPlayer = game.Add<PianoGameTeachingPlayer>(t => (t.GameController, t.rhythmService) = (rules, clock));
        game.Add<GameIntroSkipper>();
        PutKeys(piano);
        PutPads(game, songs);
        return rules;
    }

    // ---- keys and birds ----

    void PutKeys(SceneObject piano)
    {
        var wide = MathF.Min(1.8f, Screen.Width / 1000f);
        var board = TallBoard("Birds", Near);
        Vector3[] wire = [.. Enumerable.Range(-24, 49).Select(static i => new Vector3(i * 0.6f, Hangs(i * 0.6f), 0))];
        board.Show("Wire", Forms.Tube(wire, static _ => 0.035f, 8), default, "#5B4A6E", ink: 0);
        piano.Show("Case", Forms.Box(new(wide * 10 + 2, 0.75f, 0.9f), 0.25f), new(0, -2.05f, 0.35f), "#C9503F", ink: 5);
        piano.Show("Felt", Forms.Box(new(wide * 10 + 0.1f, 0.16f, 0.3f), 0.07f), new(0, -2.42f, -0.2f), "#FFE3A8", ink: 2);
        piano.Show("Bed", Forms.Box(new(wide * 10 + 1.7f, 3.6f, 0.3f), 0.1f), new(0, -4.1f, 0.62f), "#7E2F3A", ink: 3);
        var form = Forms.Box(new(wide - 0.1f, KeyLong, 0.42f), 0.14f, 3);
        for (var i = 0; i < Keys.Length; i++)
        {
            var (x, bird) = ((i - 4.5f) * wide, new SceneObject("Bird", board));
            (bird.LocalPosition, bird.LocalScale) = (new(x, Hangs(x), 0), new(wide / 1.8f * (i == 9 ? 0.8f : 1)));
            PutKey(piano, i, x, form, bird);
        }
    }

    static float Hangs(float x) => Wire + 0.0045f * x * x;

    void PutKey(SceneObject piano, int id, float x, Mesh form, SceneObject bird)
    {
        var (key, paint) = Keys[id];
        var place = new SceneObject($"Key{key}", piano) { LocalPosition = new(x, -3.95f, 0) };
        var look = new SceneObject("Look", place);
        var plain = new Material { Color = Color.Of(paint), Ink = 4, Gloss = 0.5f, Rim = 0.2f };
        look.Add<Model>(m => (m.Mesh, m.Material) = (form, plain));
        look.Show("Shine", Forms.Box(new(0.09f, 1.5f, 0.04f), 0.02f), new(-form.Bounds.Size.X / 2 + 0.22f, 0.45f, -0.2f), "#FFFFFF", ink: 0).Get<Model>()!.Material.Color = Color.White.Fade(0.4f);
        var dot = look.Show("Dot", Forms.Ball(0.2f, 24), new(0, -0.9f, -0.19f), "#FFF8E6", ink: 0);
        place.Add<BoxShape>(b => b.Size = new(form.Bounds.Size.X + 0.1f, KeyLong + 0.2f, 0.5f));
        place.Add<InteractableObject>();
        rules.pianoButtons.Add(place.Add<PianoButtonController>(b =>
        {
            (b.id, b.Game, b.buttonGO, b.pressedPosition) = (id, rules, look, new(0, -0.16f, 0.34f));
            (b.materialUnlighted, b.materialLighted, b.Dot) = (plain, plain.Copy(), dot);
            foreach (var (mode, set) in new[] { (PianoMode.DoMajor, "MusicBox"), (PianoMode.FaMajor, "Marimba"), (PianoMode.SolMajor, "Bells") }) b.info.units.Add(new(mode, key, Media.Find<Sound>($"{set}.{key}")));
            b.Bird = bird.Add<SingingBird>(s => (s.Paint, s.Tumbles, s.Touched) = (paint, id == 9, b.Tap));
            b.effect = Sparks(place, plain.Color);
        }));
    }

    static ParticleSource Sparks(SceneObject key, Color color) => new SceneObject("Effect", key) { LocalPosition = new(0, 0.6f, -0.4f) }.Add<ParticleSource>(p =>
    {
        (p.Loop, p.PlaysItself, p.Picture, p.Colors) = (false, false, Media.Find<Picture>(Pictures.LittleStar), [Color.Lerp(color, Color.White, 0.6f), Color.Of("#FFF3B0")]);
        p.Bursts = [(0, 6)];
        p.Shape = EmitShape.Fan(150, 0.3f);
        p.Life = (0.4f, 0.8f);
        p.Speed = (2, 4);
        p.Drag = 2;
        (p.Size, p.Spin, p.SizeOverLife) = ((0.25f, 0.45f), (-200, 200), Curve.Smooth((0, 0.5f), (0.2f, 1), (1, 0)));
    });

    // ---- pads ----

    void PutPads(SceneObject game, List<PianoSong> songs)
    {
        const float left = 112, low = 452, small = 0.52f;
        var play = Pad(Pictures.ButtonPlay, 0, 0, left, low, small);
        var stop = Pad(Pictures.ButtonPause, 0, 0, left, low, small);
        var exit = Pad(Pictures.ButtonHome, 1, 0, -left, low, small);
        exit.Object.Add<UIPulseAnimation>(u => u.cycleTime = 0.8f);
        rules.player = game.Add<PianoGamePlayer>(p => (p.PlayButton, p.StopButton, p.ExitButton) = (play, stop, exit));
        rules.PlayStopPad = Group("PlayStopPad", play, stop, exit);

        (rules.MelodyButton, rules.FreePlayButton) = (Pad(Pictures.PianoNotes, 1, 0, -left - 180, 636, small), Pad(Pictures.PianoBird, 1, 0, -left - 180, 636, small));
        rules.MainMenuPad = Group("MainMenuPad", rules.MelodyButton, rules.FreePlayButton);

        // They hang below the awning, between the two corners that are taken.
        var size = MathF.Min(0.55f, (Screen.Width - 440f) / (PadWide * MathF.Max(1, songs.Count)));
        rules.MelodiesPad = Group("MelodiesPad", [.. songs.Select((song, i) =>
        {
            var pad = Pad(song.Picture, 0.5f, 1, (i - (songs.Count - 1) / 2f) * PadWide * size, -98, size);
            pad.Object.Add<MelodyButtonController>(m => m.melodiesWithTeachingList = song.Parts);
            return pad;
        })]);

        var menu = Hud.Object.AddButton(Pictures.ButtonMusic, 0, 0, rules.ShowMainMenu);
        menu.Object.Name = "MenuButton";
        Pin(menu.Object, 1, 0, -left, 636);
        menu.Object.Add<Springy>();
        rules.EndButton = Hud.EndButton(rules, rules.OnVideoButton).Object;
        Pin(rules.EndButton, 1, 0, -left, low);
    }

    PadGroupController Group(string name, params PadController[] pads) => new SceneObject(name, Hud.Object).Add<PadGroupController>(g => g.padControllers = pads);

    PadController Pad(string picture, float anchorX, float anchorY, float x, float y, float size)
    {
        var pad = PadTemplates.Tile.Create(Hud.Object);
        (pad.Name, pad.LocalScale) = (picture, new(size));
        Pin(pad, anchorX, anchorY, x, y);
        var controller = pad.Get<PadController>()!;
        // A parent may name a picture that isn't there.
        controller.SetContent(0, Media.Find<Picture>(picture) ?? Media.Find<Picture>(Pictures.PianoNotes), PadInteractMode.SwitchSkin);
        return controller;
    }

    static void Pin(SceneObject thing, float anchorX, float anchorY, float x, float y)
    {
        var box = thing.Get<Box>()!;
        (box.AnchorMin, box.AnchorMax, box.Anchored) = (new(anchorX, anchorY), new(anchorX, anchorY), new(x, y));
    }

    // ---- what they say ----

    protected override void Write(CommandGraph table, Role zuri)
    {
        var (vavo, red) = (Role.Of(CharacterNamesEnum.Vavo), Role.Of(CharacterNamesEnum.Red));
        table
            .On(StartGame, () => [Act.Call(() => rules.ShowPiano()), zuri.Greet(), zuri.Say(Voices.PianoGame_hello)])
            .On(SayHelp, () => [zuri.SayOneOf(Voices.PianoGame_your, Voices.PianoGame_turn)])
            .On(SayHelp2, () => [Act.Call(() => rules.PointAt(rules.MelodyButton)), zuri.Say(Voices.PianoGame_notes)])
            .On(SayHelp3, () => [new If(_ => rules.IsLearning, zuri.Say(Voices.PianoGame_free), otherwise: zuri.Say(Voices.PianoGame_choose))])
            // He hasn't played anything yet that she could praise.
            .On(SayHelp4, () => [zuri.Say(Voices.Common_PianoFreePlay_Zuri_igraj_chto_hochesh)])
            // A word between two parts, and now and then for who plays whatever he likes.
            .On(SayHelp5, () => [new If(_ => rules.IsLearning, zuri.SayOneOf(Voices.PianoGame_bravo, Voices.PianoGame_lovely, Voices.PianoGame_yes),
                otherwise: new OneOf(vavo.SayAny("PianoFreePlay"), red.SayAny("PianoFreePlay"), zuri.SayAny("PianoFreePlay")))])
            .On(LongPause, () => [new OneOf(
                new InTurn(Act.Call(rules.PointOn), new If(_ => rules.MayGo, zuri.Say(Voices.PianoGame_tired), otherwise: zuri.Say(Voices.PianoGame_teach))),
                new InTurn(Act.Call(rules.PointAtAnyKey), new OneOf(zuri.Say(Voices.PianoGame_highest), vavo.SayAny("CallToTapPiano"), red.SayAny("CallToTapPiano"))))])
            .On(LongPause2, () => [Act.Call(() => rules.PointAt(rules.MelodyButtons[0])), zuri.SayOneOf(Voices.PianoGame_choose, Voices.PianoGame_inside)])
            .On(LongPauseHint2, () => [Act.Call(rules.PointAtKey), zuri.SayOneOf(Voices.PianoGame_bird, Voices.PianoGame_your)])
            .On(Complete, () => [new AtOnce(zuri.Say(Voices.PianoGame_whole), vavo.Gesture(GestureTypeEnum.JoyJumpWithClap), red.Gesture(GestureTypeEnum.JoyJump)),
                // Shortly before bedtime nobody asks for another song.
                new If(static _ => DayLimitService.TooLateToOffer, vavo.SayToTheEnd(Voices.PianoGame_dance), otherwise: new OneOf(vavo.SayToTheEnd(Voices.PianoGame_dance), red.SayToTheEnd(Voices.PianoGame_again)))])
            .On(FinishGame, () => [Act.Call(rules.Bow), new If(_ => rules.HasPlayed, zuri.Say(Voices.PianoGame_bye), otherwise: zuri.React(ComplexCommandType.GameOver))]);
    }
}
