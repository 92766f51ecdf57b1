using Game.Characters.Faces;
using Game.Script.Tasks;
using Places.Garden.Bombs;
using Places.Garden.Props;

namespace Places.Stories.PaintBalls;

/// <summary>Balls of paint want to burst. Each leaves a flower on the white fence and a splash on Zimble, and all colours together make brown.</summary>
public sealed class PaintBalls : StoryScene
{
    const float FenceBehind = 1.5f;

    static readonly (float At, float Y, string Color)[] Balls = [(0.25f, 0.75f, "#FF5C7A"), (0.37f, 1.5f, "#FFB92E"), (0.64f, 1.5f, "#4CB8F7"), (0.75f, 0.75f, "#5CCB6B"), (0.9f, 1.35f, "#A678F2")];

    BombsGameController bombs = null!;
    SceneObject fence = null!, zimblesPlace = null!, zurisPlace = null!, vavosPlace = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Stories/PaintBalls"];

    protected override void PutSet()
    {
        Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#5C86DE"), Color.Of("#FFC58F"), Color.Of("#FFE9A6")) { SunPlace = new(-9, 7), SunSize = 3.4f, Sun = Color.Of("#FFF3B8"), Cloud = Color.Of("#FFE3C2") });
        Put("Sunlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.2f, 1, 0.72f), new(26, 48, 0)));
        var meadow = Put("Meadow");
        Outdoors.Land(meadow);
        foreach (var thing in meadow.Children.ToArray()) if (thing.Name == "Tree") thing.Answers(Sounds.Rustle);
        foreach (var cloud in meadow.Find("Clouds")!.Children) cloud.Answers(Sounds.Whoosh_1);
        fence = Put("Fence");
        fence.Position = new(0, -0.03f, FenceBehind);
        WhiteFence.Put(fence, Eye.HeightAt(Depth + FenceBehind) * Screen.Width / Screen.Height);

        PutFriend(CharacterNamesEnum.Zimble, 0.5f);
        PutFriend(CharacterNamesEnum.Zuri, 0.1f);
        PutFriend(CharacterNamesEnum.Vavo, 1.25f);
        (zimblesPlace, zurisPlace, vavosPlace) = (Mark("Zimble's place", 0.5f, 0), Mark("Zuri's place", 0.1f, 0), Mark("Vavo's place", 0.74f, 0));
        PutBalls();
    }

    void PutBalls()
    {
        var all = Put("Paint balls");
        all.Add<Speaker>();
        bombs = all.Add<BombsGameController>(b => b.destroySounds = [.. Balls.Select(_ => Media.Find<Sound>(Sounds.Giggle_3)!)]);
        foreach (var (at, y, color) in Balls)
        {
            bombs.places.Add(Mark("Ball's place", at, -0.1f));
            bombs.places[^1].Position += new Vector3(0, y, 0);
            var ball = Put("Paint ball", all);
            (ball.Position, ball.Active) = (Spot(-0.15f) + new Vector3(0, 1.9f, -0.1f), false);
            var (bomb, paint, number) = (PaintBall.Put(ball, Color.Of(color)), Color.Of(color), bombs.bombs.Count);
            bombs.bombs.Add(bomb);
            bomb.OnDestroy += () => Splash(ball, paint, number);
        }
    }

    /// <summary>Seen from the camera the flower is behind the ball.</summary>
    void Splash(SceneObject ball, Color paint, int number)
    {
        var speaker = bombs.Object.Get<Speaker>()!;
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Pop_1));
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Splash));
        WhiteFence.Bloom(fence, ball.Position.X * (Depth + FenceBehind) / (Depth + ball.Position.Z), paint, number);
        GetDirty(Math.Min(bombs.bombsDestroyed + 1, 4));
    }

    void GetDirty(int stage)
    {
        Mud.AtLeast(stage, FriendOf(Zimble));
        // That is where he says the second one got him.
        if (stage > 1) Mud.OnNose(FriendOf(Zimble));
    }

    bool AllBurst => bombs.bombsDestroyed == Balls.Length;

    protected override void Tell()
    {
        Act("A white fence", () => [Pause(0.6f), Zimble.Say(Voices.PaintBalls_white, GestureTypeEnum.DontKnow)]);
        Play("Paint balls", [.. bombs.bombs.Select(bomb => bomb.Object)],
            wish: () =>
            [
                Zuri.Say(Voices.PaintBalls_balls, GestureTypeEnum.CallForAction), Zuri.Say(Voices.PaintBalls_tap, GestureTypeEnum.JoyJump),
                .. new[] { Voices.PaintBalls_flower, Voices.PaintBalls_nose, Voices.PaintBalls_tickles, Voices.PaintBalls_ear }.Select(Comment)
            ],
            game: Bursting,
            otherwise: () => [Zuri.Say(Voices.PaintBalls_wait), new InitActivatedObjectTask(bombs.Object, 1), Pause(2)]);
        Act("All colours together", () =>
        [
            Then(() => GetDirty(4)), Together(Home(Zimble, zimblesPlace), Home(Zuri, zurisPlace)), Zuri.Say(Voices.PaintBalls_blooms, GestureTypeEnum.JoyJumpWithClap),
            Near(Zimble), Zimble.Feel(EmotionTypeEnum.Shock), Zimble.Say(Voices.PaintBalls_brown, GestureTypeEnum.HandsToSides), Far(), Zuri.Say(Voices.PaintBalls_mixed, GestureTypeEnum.LaughLoud)
        ]);
        Act("Chocolate", () =>
        [
            Vavo.Run(vavosPlace), Vavo.Turn(Zimble), Near(Zimble, Vavo), Vavo.Gesture(GestureTypeEnum.Sniff), Vavo.Say(Voices.PaintBalls_chocolate, GestureTypeEnum.StrokingBelly),
            Zimble.Say(Voices.PaintBalls_bath, GestureTypeEnum.WavingHands), Far(), Zimble.Run(zurisPlace), Together(Zimble.Leave(), Zuri.Laugh())
        ]);
    }

    /// <summary>The last one can burst at any time, so it is waited for before they fly. Who begins anew may have burst them all already.</summary>
    GraphNode Bursting()
    {
        var machine = new StateMachine();
        var flies = machine.State("balls", Pause(0.5f), new InitActivatedObjectTask(bombs.Object), new Again(new InTurn(Pause(6), Then(bombs.ShowHint))));
        var done = machine.State("done", Pause(1.4f));
        done.EndsAll = true;
        flies.To(done, new OnBombsGameCount(bombs.Object, Balls.Length)).To(done, _ => AllBurst);
        return machine;
    }

    /// <summary>Zimble says something to each splash, and doesn't keep the child from the next one.</summary>
    GraphNode Comment(string line, int number) => new InTurn(Engine.Graphs.Act.WaitUntil(() => bombs.bombsDestroyed > number), Zimble.Say(line));
}
