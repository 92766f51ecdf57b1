using Game.Characters.Commands.Speaking;
using Game.Effects;
using Game.Script.Hints;
using Game.Script.Tasks;

namespace Places.Games.Arcade.BubblesGame2;

// What the friends say and do, and what the hand shows.
public sealed partial class BubblesGame2
{
    int shown, flown = World.Looks.Int(0, 3);
    /// <summary>So often the child has been called since his last touch.</summary>
    int calls;
    bool asleep;
    DelayedHintCommand? hint;

    CommandGraph Write()
    {
        var (zimble, zuri, vavo, red) = (Role.Of(CharacterNamesEnum.Zimble), Role.Of(CharacterNamesEnum.Zuri), Role.Of(CharacterNamesEnum.Vavo), Role.Of(CharacterNamesEnum.Red));
        var (sun, house) = (Put("Sunset", new Vector3(-4, 2.4f, 5)), Put("House", new Vector3(1.6f, 1.6f, 6)));
        var table = new CommandGraph { Opening = () => new InitSceneTask() }
            .On("StartGame", () =>
            [
                Lie(vavo, SitDownTypeEnum.LayLeft), Lie(zuri, SitDownTypeEnum.LayLeft2), Lie(zimble, SitDownTypeEnum.LayRight), Lie(red, SitDownTypeEnum.Left),
                Act.Once(zuri.Say(Voices.Bubbles_smell)), zuri.Say(Voices.Bubbles_task)
            ])
            // Somebody beckons, and to who does nothing at all the hand shows how a bee flies. If that doesn't help either, a grown-up may, but Zimble doesn't nag.
            .On("SayHelp", () => [red.Wave(), new If(_ => calls++ % 4 == 1, zimble.SayFrom(BubblesGame2Controller.HelpReplic)), new While(new Ask(_ => rules.Fingers == 0), new InTurn(Act.Call(ShowFlight)))])
            .On("LookAround", () => [zimble.LookAt(sun), vavo.LookAt(house), zuri.LookAt(sun), Act.Wait(2.5f), zimble.LookAt(zimble.Name), vavo.LookAt(vavo.Name), zuri.LookAt(zuri.Name)]);
        table.On("Night", () =>
        [
            Act.Call(FallAsleep),
            new AtOnce(Sleeps(vavo), Sleeps(zimble), new InTurn(Act.Wait(2), Sleeps(zuri)), new InTurn(Act.Wait(4), Sleeps(red))),
            Act.Call(BlowFromNoses), Act.Wait(6), Act.Call(Dream), Act.Wait(24)
        ]);
        table.On("Fly", Flying);
        Func<GraphNode[]>[] pastimes =
        [
            () => [Remark(vavo, Voices.Bubbles_cushion)], Flight, () => [Remark(zimble, Voices.Bubbles_nose), zuri.Laugh()], Flight, () => [Remark(zuri, Voices.Bubbles_count)],
            () => [new AtOnce(vavo.Laugh(), zimble.Laugh())], Flight, () => [Remark(zimble, Voices.Bubbles_quiet)]
        ];
        for (var i = 0; i < pastimes.Length; i++) table.On($"Idle{i}", pastimes[i]);
        return table;

        // The night comes again and again. Only whom the child has woken lies down once more.
        GraphNode Sleeps(Role who) => new If(board => !board.Get<SceneObject>(who.Name)!.Get<CharacterAnimationController>()!.Animator.Flag(AnimatorNames.IsSleeping), who.FallAsleep());
        GraphNode Tells(Role who, string line) => new While(new Ask(_ => !asleep && bubble.Passenger.Name == who.Name), new InTurn(who.Say(line)));
        GraphNode Remark(Role who, string line) => Reminder.NotAgain(who.Say(line));
        GraphTask Lie(Role who, SitDownTypeEnum how) => who.Does(new CharacterTaskSitStart(how, immediate: true));
        // Sometimes a bubble comes by itself.
        GraphNode[] Flight() => [Act.Call(() => Fly(NextFlier())), .. Flying()];

        // Vavo tells that he has tried. Sleepers say nothing.
        GraphNode[] Flying() =>
        [
            Act.WaitUntil(() => !bubble.Flies), Tells(vavo, Voices.Bubbles_heavy),
            new While(new Ask(_ => !asleep && bubble.Passenger != bubble.Sleeper && !bubble.Popped), Remark(vavo, Voices.Bubbles_myNose)),
            new While(new Ask(_ => !asleep), new InTurn(new AtOnce(vavo.Laugh(), zuri.Laugh())))
        ];
    }

    void Fly(SceneObject friend)
    {
        // A bubble that would come by itself stays away while another one flies.
        if (bubble.Flies) return;
        bubble.Begin(friend);
        if (friend.Name switch { "Zimble" => Voices.Bubbles_flyingZimble, "Zuri" => Voices.Bubbles_flyingZuri, "Red" => Voices.Bubbles_flying, _ => null } is { } line)
            bubble.StartRoutine(Tell(friend, line));
    }

    /// <summary>Whoever flies tells how it is, as soon as nobody giggles. It is no row of the table: those wait until the child lets go of the friends, and many tap all the time.</summary>
    IEnumerator<Wait> Tell(SceneObject friend, string line)
    {
        yield return Wait.Seconds(1.5f);
        yield return Wait.Until(() => !bubble.Flies || !CharactersService.SomebodySpeaks);
        if (!bubble.Flies || asleep || friend.Get<CharacterAnimationController>()!.HasJustSaid(line)) yield break;
        // Important enough to go on when the child touches somebody else meanwhile, who would like to fly, too.
        _ = new CharacterCommandSpeak(friend.Get<CharacterBehaviorController>()!, line, showSubtitles: false, priority: 50);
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

    /// <summary>By turns; another one begins each evening.</summary>
    SceneObject NextFlier() => fliers[flown++ % fliers.Length];

    /// <summary>A bubble from somebody's nose gets so big that it takes a sleeper along.</summary>
    void Dream()
    {
        bubble.Begin(NextFlier());
        rules.Object.PlayOnce(Sounds.Snore, 0.6f);
    }

    /// <summary>It stays night. The hand shows the way home from time to time; a row of the table would wait for a child who keeps touching the sleepers.</summary>
    void FallAsleep()
    {
        if (asleep) return;
        asleep = true;
        rules.After(30, ShowWayHome, every: 40);
    }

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
        var friend = fliers[^(1 + shown++ / 2 % fliers.Length)];
        hint = shown % 2 == 1
            ? new DragHintCommand(0, Eye.FromView(new(0.3f, 0.6f, Depth)), Eye.FromView(new(0.7f, 0.7f, Depth)))
            : new HintCommand(0, friend.Position + new Vector3(0, 0.4f, -0.5f), true);
        var shows = hint;
        ParagraphsService.Run(shows);
        rules.After(4, () => ParagraphsService.End(shows));
    }
}
