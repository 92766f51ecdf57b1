using Game.Application.Start;
using Game.Script.Tasks;
using static Game.Script.CharacterGameCommand;

namespace Places.Stories.UnlockContent;

/// <summary>A clearing where it rains parcels. Each one moves like what is in it, and what comes out is the way to the next game or story.</summary>
public sealed class UnlockContent : FriendsScene
{
    /// <summary>What the boxes and their pictures need, in the measures of the clearing: from the left edge to the right one.</summary>
    const float Left = -1.45f, Right = 1.8f;

    static readonly Role Zimble = Role.Of(CharacterNamesEnum.Zimble);

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sets", "Stories/UnlockContent"];

    public override void Build()
    {
        var alone = PutStage();
        var scene = Put("Scene");
        ParcelWood.PutLight(this);
        scene.Add<ScenarioSceneBackgroundChanger>(b =>
        {
            (b.handleSetEnvironmentType, b.whiteSkyOn, b.grassGroundOn) = (true, false, true);
            (b.ambient, b.grassGround) = (Put("Wood"), Put("Lawn"));
            ParcelWood.Put(b.ambient);
            ParcelWood.PutLawn(b.grassGround);
            (b.whiteSky, b.whiteGround, b.house) = (GameSets.PutLater(this, "WhiteSky", all => WhiteSpace.Wall(all, night: false)), Put("WhiteGround"), GameSets.PutLater(this, "House", all => Outdoors.House(all, night: false)));
            WhiteSpace.Floor(b.whiteGround, night: false);
            // The house brings a lawn of its own, which would shine through the one of the clearing.
            b.house.Position = new(0, -0.04f, 0);
            b.RefreshBackground();
        });

        var host = PutFriend(CharacterNamesEnum.Zimble, 0.1f);
        var clearing = Put("Clearing");
        var (from, to) = (host.Position.X + 0.28f, Spot(1).X);
        var size = MathF.Min(1, (to - from) / (Right - Left));
        (clearing.LocalScale, clearing.Position) = (new(size), new((from + to - (Left + Right) * size) / 2, -size, 13 * size));

        scene.Add<UnlockContentSceneFactory>(f => f.boxes = [.. Enumerable.Range(0, UnlockContentSceneControl.MostBoxes).Select(i => GiftBox.Create(clearing, i))]);
        UnlockContentSceneControl rules = null!;
        var graph = PutGraph(Table(() => rules.BoxesWait).Plan, scene);
        rules = scene.Add<UnlockContentSceneControl>(s =>
        {
            (s.fsmOwner, s.boxesIdleFX) = (graph, scene.Add<Speaker>(w => (w.Sound, w.Loop, w.Volume) = (Media.Find<Sound>(Sounds.BoxesWait), true, 0.35f)));
        });
        TellsBedtime.Put(this, host);
        Put("Bedtime").Add<Bedtime>(b =>
        {
            b.Friend = host.Get<CharacterBehaviorController>()!;
            // Or he would still ask whether they shall play.
            b.Hush = () => graph.End();
        });
        EmptyTapController.Put(this);
        if (alone) Put("Start").Add<StartsAlone>();
    }

    /// <summary>What Zimble says and does.</summary>
    static CommandGraph Table(Func<bool> boxesWait) => new CommandGraph { Opening = () => new InitSceneTask() }
        .On(StartGame, () =>
        [
            // First, so that the boxes also come when a child keeps the host from speaking. They need three seconds.
            new InitActivatedObjectTask(Param.Named<SceneObject?>(CommandGraph.CallbackObject)),
            // Who touches him later doesn't let him foretell what already lies there.
            new If(_ => !boxesWait(), new InTurn
            (
                Numbered("startReplicPartId", Zimble.Say(Voices.Surprise_up, GestureTypeEnum.TalkInterrupt1), Zimble.Say(Voices.Surprise_feelers), Zimble.Say(Voices.Surprise_cloud), Zimble.Say(Voices.Surprise_umbrella)),
                Zimble.Say(Voices.Init_UnlockContent_Adventures_Zimble_ura_korobochkopa, GestureTypeEnum.JoyJumpWithClap)
            ) { GoesOn = true }),
            Numbered("introType", Act.Wait(0), Zimble.Say(Voices.Surprise_inside)),
            Act.WaitUntil(boxesWait),
            Zimble.SayFrom("endReplicPart1"), Zimble.SayFrom("endReplicPart2", GestureTypeEnum.WavingHands)
        ])
        .On(PickObject, () =>
        [
            Zimble.SayFrom("reactionClipName", GestureTypeEnum.JoyJump), Act.Wait(0.6f),
            Numbered("poigraemOn", Act.Wait(0), Zimble.Say(Voices.Init_UnlockContent_Games_Zimble_poigraem), Zimble.Say(Voices.Init_UnlockContent_Games_Zimble_poigraem_2))
        ])
        .On(LongPauseHint, () => [new TargetHintTask(Param.Named<SceneObject?>("HintTarget")), Zimble.LookAt("HintTarget"), Reminder.Of(Zimble.SayFrom("hintClipName", GestureTypeEnum.TalkInterrupt1))])
        .On(Complete, () => [Zimble.SayFrom("gameName", GestureTypeEnum.JoyJumpWithClap)])
        .On(GoHome, () => [Zimble.Greet(), Zimble.Say(Voices.Surprise_none, GestureTypeEnum.WavingHand)]);

    /// <summary>The step whose number stands on the blackboard, from 0.</summary>
    static GraphNode Numbered(string variable, params GraphNode[] steps) =>
        new InTurn([.. steps.Select((step, i) => new While(new Ask(board => board.Get<int>(variable) == i), step))]) { GoesOn = true };
}
