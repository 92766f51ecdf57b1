using Game.Audio.Rhythm;
using Game.Characters.Looks;
using Game.Sets;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Music.RhythmShooterGame;

/// <summary>Midnight in the kitchen. Zimble guards a plum cake, and out of his tuba comes cheese.</summary>
public sealed class RhythmShooterGame : GameScene
{
    static readonly string[] Parts = ["part0", "part1", "part2", "part3", "partWin", "partLose"];
    static readonly (Vector3 Place, Vector3 Angles) Room = (new(0, 10.4f, -10.15f), new(44.7f, 0, 0)), Near = (new(0, 5.6f, -6.6f), new(36, 0, 0)),
        // Nearer than the whole kitchen, but with the heads of the band.
        Finale = (new(0, 6.9f, -9.4f), new(33, 0, 0));

    RhythmShooterGameController rules = null!;
    MidnightKitchen kitchen = null!;

    protected override bool HostPlays => true;
    protected override float HostAt => 0.5f;
    protected override string Task => Voices.Cheese_task;
    protected override Vector2 WalkArea => new(9, 7.4f);
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sounds", "Shared"];

    protected override void Aim(Camera eye)
    {
        base.Aim(eye);
        (eye.Object.Position, eye.Object.Angles, eye.FieldOfView) = (Room.Place, Room.Angles, 18.4f * Math.Clamp(16 / 9f * Screen.Height / Screen.Width, 1, 1.25f));
    }

    protected override void PutPlace(GameBaseController game) { }

    protected override GameBaseController PutGame(SceneObject game)
    {
        (var hero, kitchen) = (Friends[0], new MidnightKitchen(this));
        kitchen.Put();
        (hero.Position, hero.Angles, hero.LocalScale) = (new(0, MidnightKitchen.Stool, MidnightKitchen.Guard), new(0, 180, 0), hero.LocalScale * 1.3f);
        var clock = Put("Clock").Add<RhythmService>();
        Put("Tracks").Add<RhythmCompoundTrackService>(t => t.rhythmService = clock);
        var marks = Put("Marks");
        marks.Add<Canvas>(c => c.Order = 4);
        var cake = kitchen.Cake();
        game.Add<RhythmShooterGameTimer>(t => t.timerView = Hud.Clock());
        return rules = game.Add<RhythmShooterGameController>(g =>
        {
            g.cakeControl = cake;
            g.Mouse = MidnightKitchen.Mouse(cake);
            g.Fed += TakeSeat;
            g.Cheese = MidnightKitchen.Cheese;
            g.spawnPlaces = kitchen.Holes();
            g.enemyIndicationCanvas = marks;
            g.sideSpawnPlaces = g.spawnPlaces.FindAll(static place => MathF.Abs(place.Position.X) == MidnightKitchen.Side);
            (g.instrument, g.backTimer, g.Views) = (Tuba(hero), Hud.Countdown(), View);
            g.shootSource = new("Bell", g.instrument) { LocalPosition = new(0, 0.3f, 0.4f) };
            g.melodies = [.. new[] { "Cheese1", "Cheese2", "Cheese3" }.Select(tune => new MelodyParts([.. Parts.Select(part => RhythmGamePresetMelody.Load($"{tune}.{part}")).OfType<RhythmGamePresetMelody>()]))];
        });
    }

    /// <summary>He holds it before his belly, and it looks where he looks.</summary>
    static SceneObject Tuba(SceneObject hero)
    {
        var tuba = new SceneObject("Tuba", hero) { LocalPosition = new(0.06f, 0.3f, 0.26f), Active = false };
        tuba.Show("Coil", Forms.Tube([.. Enumerable.Range(0, 25).Select(i => new Vector3(MathF.Cos(i * MathF.Tau / 20) * 0.19f, MathF.Sin(i * MathF.Tau / 20) * 0.19f, i * 0.006f))], i => 0.045f + i * 0.02f, 12), default, "#FFC93D", ink: 3);
        var bell = tuba.Show("Bell", Forms.Lathe([new(0.06f, 0), new(0.075f, 0.2f), new(0.13f, 0.34f), new(0.27f, 0.44f), new(0.28f, 0.46f), new(0.1f, 0.36f), new(0.03f, 0.2f)], 32), new(0.1f, 0.04f, 0.05f), "#FFD75E", ink: 3);
        bell.LocalAngles = new(58, 0, 0);
        foreach (var piece in tuba.Children) piece.LocalScale = new(0.72f);
        return tuba;
    }

    /// <summary>0 shows the whole kitchen, 1 shows him.</summary>
    void View(int view) => View(view == 1 ? Near : Room);

    void View((Vector3 Place, Vector3 Angles) from)
    {
        Eye.Object.StopMotion();
        Eye.Object.MoveTo(from.Place, 1).Ease(Ease.SineBoth);
        Eye.Object.TurnTo(from.Angles, 1).Ease(Ease.SineBoth);
    }

    protected override void Write(CommandGraph table, Role zimble) => table
        .On(StartGame, () => [Act.Call(() => View(1)), zimble.Say(Voices.Cheese_psst), zimble.Say(Voices.Cheese_tuba), Act.Call(() => View(0)), zimble.Say(Voices.Cheese_task)])
        .On(StartGame3, () => [zimble.Say(Voices.Cheese_task)])
        .On(RightReaction, () => [zimble.SayFrom(RhythmShooterGameController.Praise)]).Meanwhile(RightReaction, static _ => { })
        .On(SayHelp, () => [zimble.Say(Voices.Cheese_task)])
        .On(Complete, () => [Act.Call(RollInCream), Act.Wait(1.4f), Act.Call(ThrowCream), Act.Wait(1.4f), zimble.Say(Voices.Cheese_done), Act.Wait(1)])
        // He is never left alone with an empty plate: either he tries again, or the mice invite him.
        .On(FinishGame, () =>
        [
            new If(_ => rules.HasLost, new InTurn(Act.Call(Feast), zimble.Say(Voices.Cheese_party), Act.Wait(2)), otherwise: zimble.Say(Voices.Cheese_again))
        ]);

    /// <summary>Who has got cheese comes back to the bench with spoons or lids, so the child sees and hears what he has done.</summary>
    void TakeSeat(int number)
    {
        if (number > MidnightKitchen.Seats) return;
        rules.After(2.5f, () => Guest(MidnightKitchen.Seat(number), new(0, MidnightKitchen.Bench, -4), "", 0).Add<BandMouse>(m => m.Number = number));
    }

    /// <summary>The mice have laid a table of their own, and he hops over to them.</summary>
    void Feast()
    {
        var table = kitchen.Table(new(2.35f, 0, -1.1f));
        for (var i = 0; i < 5; i++) Guest(table.Position, (i - 2) * 50 + 100, 1.3f, "isFull", i * 0.25f);
        rules.JumpTo(table.Position + new Vector3(-1.35f, 0, 0.3f), facing: 135);
        // One sees him jump first.
        rules.After(0.7f, () => View((new(table.Position.X - 0.2f, 5.4f, table.Position.Z - 7), Near.Angles)));
    }

    /// <summary>There was cream left over after all.</summary>
    void RollInCream()
    {
        foreach (var x in new[] { -2.1f, 2.1f })
        {
            var place = new Vector3(x, 0, -1.15f);
            kitchen.Cream(place);
            for (var i = 0; i < 3; i++) Guest(place, i * 120 + x * 20, 0.9f, "rolling", i * 0.2f);
        }
    }

    /// <summary>The last blob is for him: it lands on his nose.</summary>
    void ThrowCream()
    {
        const float Flies = 0.7f;
        View(Finale);
        rules.PutDown();
        Friends[0].TurnTo(new(0, 180, 0), 0.4f);
        var (hero, blob) = (Friends[0], kitchen.Cream(new(1.2f, 0.3f, -1.4f)));
        var head = hero.Get<CharacterPivot>()!.Head!;
        var nose = head.Position + new Vector3(0, 0.18f, -0.36f);
        blob.ScaleTo(0.15f, Flies);
        blob.TurnTo(new(-60, 0, 0), Flies);
        blob.MoveX(nose.X, Flies).Ease(Ease.Linear);
        blob.MoveZ(nose.Z, Flies).Ease(Ease.Linear);
        blob.MoveY(nose.Y, Flies).Ease(Ease.BackOut).Then(() =>
        {
            blob.MoveUnder(head);
            blob.Punch(0.6f, 0.6f);
            hero.Punch(0.08f, 0.5f);
            rules.PlaySoundOneShot(Media.Find<Sound>(Sounds.Squish));
            rules.After(0.3f, () => rules.PlaySoundOneShot(Media.Find<Sound>(Sounds.FXUnique_RhythmShooter_Mouse_joy_3)));
        });
    }

    /// <summary>A mouse that only celebrates, so many degrees round a place.</summary>
    void Guest(Vector3 round, float angle, float far, string move, float late)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        Guest(round + new Vector3(sin, 0, cos) * far, round, move, late);
    }

    SceneObject Guest(Vector3 place, Vector3 looksAt, string move, float late)
    {
        var guest = MidnightKitchen.Mouse(rules.cakeControl).Create();
        guest.Get<RhythmShooterGameEnemy>()!.Enabled = false;
        guest.Position = place;
        guest.LookAt(looksAt);
        guest.LocalScale = new(0.01f);
        guest.ScaleTo(1, 0.35f).Ease(Ease.BackOut);
        var moves = guest.GetBelow<Animator>()!;
        if (move.Length > 0) rules.After(0.4f + late, () => moves.Fire(move), every: 1.1f);
        return guest;
    }
}
