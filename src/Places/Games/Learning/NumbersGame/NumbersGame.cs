using Game.Characters.Faces;
using Game.Characters.Props;
using Places.Games.Learning.Shared;
using Places.Garden.Berries;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Learning.NumbersGame;

/// <summary>
/// A gusty afternoon in the strawberry field. The wind has hung Vavo's strawberries on balloons. The child bursts those with the right number, and the strawberries drop into his mouth.
/// With letters it is dusk, and the balloons shine.
/// </summary>
/// <param name="dusk">For letters. A block that asks for letters gets it in any case.</param>
public sealed class NumbersGame(bool dusk) : GameScene
{
    const float Distance = 7.2f, Height = 0.95f, Tilt = 5;

    readonly bool dusk = dusk || Director.CurrentBlock?.gameModel?.data.OneOf("gameMode", NumbersGameMode.FixedNumber) == NumbersGameMode.FixedLetter;

    Gusts wind = null!;
    SceneObject ground = null!;
    HungryMouth mouth = null!;
    NumbersGameController rules = null!;

    protected override float HostAt => 0.15f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Vavo, 0.56f)];
    protected override Vector2 WalkArea => new(5.4f, 1.6f);
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Games/Learning/NumbersGame", "Games/Learning/Shared"];

    /// <summary>From farther away and from below: there is much sky for the balloons.</summary>
    protected override void Aim(Camera eye)
    {
        (eye.Object.Position, eye.Object.Angles) = (new(0, Height, -Distance), new(-Tilt, 0, 0));
        (eye.FieldOfView, eye.Backdrop) = (26, Backdrop.Sky);
    }

    protected override void PutPlace(GameBaseController game) => StrawberryField.Put(this, wind, dusk);

    protected override GameBaseController PutGame(SceneObject game)
    {
        wind = Put("Wind").Add<Gusts>();
        Put("Music").AddMusic(Sounds.Music_Field_1);
        (ground = Put("Ground")).Position = new(0, Strawberry.Tall / 2, 0);
        var (zimble, vavo) = (Friends[0], Friends[1]);
        mouth = vavo.Add<HungryMouth>();
        var looks = new BalloonLooks(wind, Eye, dusk ? Signs.Russian.Concat(Signs.English).Select(sign => sign.Text.ToLowerInvariant()) : [], dusk);
        var bunch = Put("Balloons").Add<Bunch>(b => (b.Eye, b.Wind, b.Dropped) = (Eye, wind, BalloonLooks.Loose(ground, falls: true)));
        looks.PutLost(Put("Lost balloons"));
        for (var i = 0; i < Bunch.Most; i++) bunch.Balloons.Add(looks.Put(bunch.Object, i));
        var bubble = NumbersGameNumberBubble.Put(Hud.Object, new(0.6f, 1.05f, 0), letters: dusk ? string.Concat(Signs.Russian.Concat(Signs.English).Select(sign => sign.Text.ToLowerInvariant())) : "");
        bubble.Get<FollowEffect>()!.Target = zimble;
        return rules = game.Add<NumbersGameController>(g =>
        {
            (g.ballons, g.character, g.bubble) = ([.. bunch.Balloons], vavo.Add<StrawberryEater>(), bubble.Get<NumbersGameNumberBubble>()!);
            (g.strawberryOriginal, g.startSound, g.RoundBegins) = (BalloonLooks.Loose(ground, falls: false), Media.Find<Sound>(Sounds.GustComes), bunch.Fly);
            (g.fixedNumberTree, g.fixedLetterTree, g.numbersLineTree, g.limitedNumberTree) = (Numbers(), Letters(), InOrder(), Any());
        });
    }

    // ---- what the friends say ----

    static readonly Role Zimble = Role.Of(CharacterNamesEnum.Zimble), Vavo = Role.Of(CharacterNamesEnum.Vavo);

    CommandGraph Numbers() => Table(Voices.NumbersGame_gone, Number);

    CommandGraph Letters() => Table(Voices.NumbersGame_dusk, Number);

    CommandGraph InOrder() => Table(Voices.NumbersGame_gone, () => [Zimble.Say(Voices.NumbersGame_order, GestureTypeEnum.TalkInterrupt1)])
        // They count along, however quick the child is.
        .On(RightReaction, Count).On(RightReaction2, Count)
        .On(ManyWrongReactions, () => [Sign(), Next()]).On(LongPause, () => [Sign(), Reminder.Of(Next())]);

    CommandGraph Any() => Table(Voices.NumbersGame_howMany, () => [Sign(), Vavo.SayNumber("taskNumber"), Zimble.Say(Voices.NumbersGame_any, GestureTypeEnum.TalkInterrupt1)])
        .On(LongPause, () => [Sign(), Reminder.Of(Zimble.Say(Voices.NumbersGame_any, GestureTypeEnum.TalkInterrupt1))]);

    static GraphNode[] Count() => [Zimble.SayNumber("taskNumber")];
    static GraphNode Next() =>
        new If(board => board.Get<int>("taskNumber") == 1, Zimble.Say(Voices.NumbersGame_order, GestureTypeEnum.TalkInterrupt1), new InTurn(Zimble.Say(Voices.NumbersGame_next), Zimble.SayNumber("taskNumber")));

    GraphNode Sign() => Act.Call(() => rules.ShowSign());

    GraphNode[] Number() => [Sign(), .. Names("taskMessage")];

    /// <summary>Small numbers have a line that tells how they look, and after a letter comes a word that begins with it.</summary>
    static GraphNode[] Names(string line) =>
        [Zimble.SayFrom(line), new While(new Ask(board => board.Get<string?>(line) is null or ""), Zimble.SayNumber("taskNumber")), Zimble.SayFrom("taskWord")];

    CommandGraph Table(string trouble, Func<GraphNode[]> task) => StandardRows.Of(Zimble)
        .On(StartGame, () => [Vavo.Say(trouble, GestureTypeEnum.HandBreeding), .. task()])
        .On(StartGameLate, () => [Sign(), Zimble.SayFrom("taskMessage4", GestureTypeEnum.TalkInterrupt1), Vavo.Gesture(GestureTypeEnum.StrokingBelly, waits: false)])
        .On(StartRound, () => [.. task(), Zimble.SayFrom("taskMessage3", GestureTypeEnum.TalkInterrupt1)])
        .On(RightReaction, () => [Zimble.SayFrom("taskMessage", GestureTypeEnum.JoyJumpWithClap)])
        .On(RightReaction2, () => [Zimble.Gesture(GestureTypeEnum.JoyJump)]).Meanwhile(RightReaction2, static _ => { })
        .On(WrongReaction, () => [Zimble.SayFrom("taskMessage")])
        .On(ManyWrongReactions, () => [Zimble.SayFrom("taskMessage"), Sign(), .. Names("taskMessage2")])
        .On(LongPause, () => [Sign(), Reminder.Of([Zimble.SayFrom("taskMessage", GestureTypeEnum.TalkInterrupt1), .. Names("taskMessage2")])]).Meanwhile(LongPause, static _ => { })
        .On(Complete, Full).On(Complete2, Full);

    GraphNode[] Full() =>
    [
        Act.Wait(1.2f), Vavo.TurnToChild(), Act.Call(mouth.Burp), Act.Wait(0.9f), Vavo.Say(Voices.NumbersGame_wind, GestureTypeEnum.GigleOneHand), Zimble.Say(Voices.NumbersGame_done, GestureTypeEnum.JoyJumpWithClap)
    ];
}
