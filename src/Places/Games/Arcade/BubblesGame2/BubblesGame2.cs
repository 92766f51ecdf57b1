using Game.Application.Start;
using Game.Characters.Friends;
using Game.Effects;
using Game.Script.Hints;
using Game.Script.Tasks;

namespace Places.Games.Arcade.BubblesGame2;

/// <summary>Lavender in the evening wind. The friends lie between the rows, and each finger of the child is a bee that blows soap bubbles.</summary>
public sealed class BubblesGame2 : FriendsScene
{
    int shown, flown = World.Looks.Int(0, 3);
    /// <summary>So often the child has been called since his last touch.</summary>
    int calls;
    bool asleep;
    DelayedHintCommand? hint;
    Evening evening = null!;
    BigBubble bubble = null!;
    BubblesGame2Controller rules = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sounds"];

    /// <summary>On a narrow screen four who lie side by side need more room.</summary>
    static float Wider => Math.Clamp(1.73f * Screen.Height / Screen.Width, 1, 1.3f);

    protected override void Aim(Camera eye)
    {
        base.Aim(eye);
        eye.FieldOfView *= Wider;
    }

    public override void Build()
    {
        var alone = PutStage();
        PutField();
        foreach (var (who, at, depth) in new[] { (CharacterNamesEnum.Vavo, 0.345f, 0.25f), (CharacterNamesEnum.Zuri, 0.59f, 0.05f), (CharacterNamesEnum.Zimble, 0.835f, 0), (CharacterNamesEnum.Red, 0.11f, 0.2f) })
        {
            var friend = PutFriend(who, at);
            friend.Position += new Vector3(0, 0, depth);
            Cast.Seat(friend, true);
        }
        var game = Put("Game");
        game.Add<Speaker>();
        bubble = Put("BigBubble").Add<BigBubble>(b => b.Sleeper = Friends[0]);
        var graph = PutGraph(Write().Plan, game);
        Put("Scene").Add<BubblesSceneController>(s => s.fsmOwner = graph);
        rules = game.Add<BubblesGame2Controller>(g => (g.camera, g.anchor, g.figure, g.fsmOwner) = (Eye, Put("Anchor", new Vector3(0, 1, -0.9f)), Figure(), graph));
        rules.Leaves = static figure => figure.Get<Bee>()!.LetGo();
        rules.Came += Lift;
        rules.Came += _ => calls = 0;
        rules.Late = () => evening.Share >= 0.85f;
        bubble.Landed += () =>
        {
            foreach (var friend in Friends.Skip(1)) friend.MoveBy(new(0, 0.22f, 0), 0.16f).Ease(Ease.SineBoth).Then(() => friend.MoveBy(new(0, -0.22f, 0), 0.16f).Ease(Ease.QuadIn));
        };
        TellsBedtime.Put(this, Friends[2]);
        if (alone) Put("Start").Add<StartsAlone>();
    }

    /// <summary>Whom the child touches gets a bubble around him, and flies.</summary>
    void Lift(Vector3 place)
    {
        if (!rules.HasBegun || bubble.Pop(place) || bubble.Flies) return;
        var at = Eye.ToView(place);
        float Far(SceneObject friend)
        {
            var way = Eye.ToView(friend.Position + new Vector3(0, 0.4f, 0)) - at;
            return new Vector2(way.X * Eye.Aspect, way.Y).Length();
        }
        if (Friends.MinBy(Far) is not { } friend || Far(friend) > 0.2f) return;
        bubble.Begin(friend);
        ParagraphsService.End(hint);
        rules.SendCommand("Fly");
    }

    void PutField()
    {
        evening = Put("Evening").Add<Evening>(e =>
        {
            e.Sky = Put("Sky").Add<Sky>();
            e.Sun = Put("Sun").Add<Light>(l => l.Object.Angles = new(24, 42, 0));
            e.Room = Put("Room").Add<Light>(l => l.Kind = LightKind.Room);
        });
        // It ends behind the front row, or it would cover those bushes on a narrow screen.
        evening.Lawn = Put("Lawn");
        evening.Lawn.Show("Ground", Forms.Ground(20, 5), new(0, -0.02f, 0.35f), "#8FD06A", ink: 0);
        Grass.Put(evening.Lawn, static (_, _) => -0.03f, 280);
        foreach (var tuft in evening.Lawn.Children.Where(static part => part.Position.Z > 0.36f).ToList()) tuft.Destroy();
        evening.Field.Add(TallBoard("Field", 8).AddSprite(Pictures.LavenderField, 0, -5.2f, -20));
        Row(6.1f, 9, -3.45f, 0.95f, -5);
        Row(3, 9, -5.8f, 0.72f, 20);
    }

    /// <summary>A row of bushes, each of which sways in a time of its own.</summary>
    void Row(float distance, int bushes, float y, float size, int order)
    {
        var board = TallBoard("Row", distance);
        for (var i = 0; i < bushes; i++)
        {
            var x = ((i + 0.5f) / bushes - 0.5f) * 23;
            var picture = board.AddSprite(Pictures.LavenderBush, x, y + 0.2f * MathF.Sin(i * 2.3f), order);
            evening.Field.Add(picture);
            var bush = picture.Object;
            bush.LocalScale = new(size + 0.08f * MathF.Sin(i * 4.1f));
            bush.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (2.6f, 0.012f, 2.4f + 0.7f * MathF.Sin(i * 1.7f)));
        }
    }

    /// <summary>The finger holds her ring, out of which the wind takes the bubbles.</summary>
    SceneObject Figure()
    {
        var bee = Put("Bee");
        bee.Active = false;
        var look = new SceneObject("Look", bee) { LocalScale = new(0.17f) };
        look.Add<Breathing>(b => (b.Float, b.Rock, b.Depth, b.Seconds) = (0.12f, 6, 0, 0.8f));
        foreach (var (x, angle) in new[] { (-2.1f, 24f), (-1.75f, -8f) })
        {
            var wing = look.AddSprite(Pictures.SoapBeeWing, x, 0.42f, 39).Object;
            wing.LocalAngles = new(0, 0, angle);
            wing.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (30, 0.1f, 0.11f));
        }
        look.AddSprite(Pictures.SoapBee, 0, 0, 40);
        bee.Add<Bee>();
        bee.Add<ParticleSource>(p =>
        {
            Recipes.Bubbles(p);
            (p.Rate, p.Life, p.Size, p.Order) = (7, (2.5f, 5), (0.06f, 0.26f), 38);
            (p.Shape, p.Speed, p.Pull, p.Sway) = (EmitShape.Fan(120, 0.03f), (0.2f, 0.7f), new(0.28f, 0.14f, 0), 0.12f);
        });
        return bee;
    }

    CommandGraph Write()
    {
        var (zimble, zuri, vavo, red) = (Role.Of(CharacterNamesEnum.Zimble), Role.Of(CharacterNamesEnum.Zuri), Role.Of(CharacterNamesEnum.Vavo), Role.Of(CharacterNamesEnum.Red));
        var (sun, house) = (Put("Sunset", new Vector3(-4, 2.4f, 5)), Put("House", new Vector3(1.6f, 1.6f, 6)));
        var table = new CommandGraph { Opening = () => new InitSceneTask() }
            .On("StartGame", () =>
            [
                Lie(vavo, SitDownTypeEnum.LayLeft), Lie(zuri, SitDownTypeEnum.LayLeft2), Lie(zimble, SitDownTypeEnum.LayRight), Lie(red, SitDownTypeEnum.Left),
                zuri.Say(Voices.Bubbles_smell), zuri.Say(Voices.Bubbles_task)
            ])
            // Somebody beckons, and to who does nothing at all the hand shows how a bee flies. If that doesn't help either, a grown-up may, but Zimble doesn't nag.
            .On("SayHelp", () => [red.Wave(), new If(_ => calls++ % 4 == 1, zimble.SayFrom(BubblesGame2Controller.HelpReplic)), new While(new Ask(_ => rules.Fingers == 0), new InTurn(Act.Call(ShowFlight)))])
            .On("LookAround", () => [zimble.LookAt(sun), vavo.LookAt(house), zuri.LookAt(sun), Act.Wait(2.5f), zimble.LookAt(zimble.Name), vavo.LookAt(vavo.Name), zuri.LookAt(zuri.Name)]);
        table.On("Night", () =>
        [
            Act.Call(() => asleep = true),
            new AtOnce(Sleeps(vavo, 0), Sleeps(zimble, 2), new InTurn(Act.Wait(2), Sleeps(zuri, 1)), new InTurn(Act.Wait(4), Sleeps(red, 3))),
            Act.Call(BlowFromNoses), Act.Wait(6), Act.Call(Dream), Act.Wait(19), Act.Call(ShowWayHome), Act.Wait(5)
        ]);
        table.On("Fly", Flying);
        Func<GraphNode[]>[] pastimes =
        [
            () => [vavo.Say(Voices.Bubbles_cushion)], Flight, () => [zimble.Say(Voices.Bubbles_nose), zuri.Laugh()], Flight, () => [zuri.Say(Voices.Bubbles_count)],
            () => [new AtOnce(vavo.Laugh(), zimble.Laugh())], Flight, () => [zimble.Say(Voices.Bubbles_quiet)]
        ];
        for (var i = 0; i < pastimes.Length; i++) table.On($"Idle{i}", pastimes[i]);
        return table;

        // The night comes again and again. Only whom the child has woken lies down once more.
        GraphNode Sleeps(Role who, int friend) => new If(_ => !Friends[friend].Get<CharacterAnimationController>()!.Animator.Flag(AnimatorNames.IsSleeping), who.FallAsleep());
        GraphNode Tells(Role who, int friend, string line) => new While(new Ask(_ => !asleep && bubble.Passenger == Friends[friend]), new InTurn(who.Say(line)));
        GraphTask Lie(Role who, SitDownTypeEnum how) => who.Does(new CharacterTaskSitStart(how, immediate: true));
        // Sometimes a bubble comes by itself.
        GraphNode[] Flight() => [Act.Call(() => bubble.Begin(NextFlier())), .. Flying()];

        // Whoever flies tells how it is, and Vavo that he has tried. Sleepers say nothing.
        GraphNode[] Flying() =>
        [
            Act.Wait(1.5f), Tells(zimble, 2, Voices.Bubbles_flyingZimble), Tells(zuri, 1, Voices.Bubbles_flyingZuri), Tells(red, 3, Voices.Bubbles_flying),
            Act.WaitUntil(() => !bubble.Flies), Tells(vavo, 0, Voices.Bubbles_heavy),
            new While(new Ask(_ => !asleep && bubble.Passenger != Friends[0] && !bubble.Popped), new InTurn(vavo.Say(Voices.Bubbles_myNose))),
            new While(new Ask(_ => !asleep), new InTurn(new AtOnce(vavo.Laugh(), zuri.Laugh())))
        ];
    }

    /// <summary>Who sleeps here blows bubbles, too.</summary>
    void BlowFromNoses()
    {
        foreach (var friend in Friends)
        {
            var head = friend.Get<CharacterPivot>()!.Head!;
            if (head.Find("NoseBubbles") is not null) continue;
            var nose = new SceneObject("NoseBubbles", head) { Position = head.Position + new Vector3(0, 0.12f, -0.35f) };
            nose.Add<ParticleSource>(p =>
            {
                Recipes.Bubbles(p);
                (p.Rate, p.Life, p.Size, p.Order) = (0.4f, (3, 6), (0.14f, 0.34f), 38);
                (p.Shape, p.Speed, p.Pull, p.Sway) = (EmitShape.Fan(60, 0.02f), (0.05f, 0.2f), new(0.05f, 0.12f, 0), 0.1f);
            });
        }
    }

    /// <summary>All but Vavo, by turns; another one begins each evening.</summary>
    SceneObject NextFlier() => Friends[1 + flown++ % 3];

    /// <summary>A bubble from somebody's nose gets so big that it takes a sleeper along.</summary>
    void Dream()
    {
        bubble.Begin(NextFlier());
        rules.Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(Sounds.Snore), 0.6f);
    }

    /// <summary>All are asleep: whoever does nothing any more may go home.</summary>
    void ShowWayHome()
    {
        if (rules.Fingers > 0) return;
        var hint = new HintCommandWayHome(0);
        ParagraphsService.Run(hint);
        rules.After(4, () => ParagraphsService.End(hint));
    }

    void ShowFlight()
    {
        // By turns: a bee flies, and whoever is touched flies, too.
        var friend = Friends[3 - shown++ / 2 % 3];
        hint = shown % 2 == 1
            ? new DragHintCommand(0, Eye.FromView(new(0.3f, 0.6f, Depth)), Eye.FromView(new(0.7f, 0.7f, Depth)))
            : new HintCommand(0, friend.Position + new Vector3(0, 0.4f, -0.5f), true);
        var shows = hint;
        ParagraphsService.Run(shows);
        rules.After(4, () => ParagraphsService.End(shows));
    }
}

/// <summary>The scene of the bubbles is like any other with a graph.</summary>
public sealed class BubblesSceneController : ScenarioSceneController;
