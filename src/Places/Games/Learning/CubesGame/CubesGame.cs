using Places.Games.Learning.Shared;
using static Game.Script.CharacterGameCommand;
using static Places.Games.Learning.CubesGame.AdditionGameController;

namespace Places.Games.Learning.CubesGame;

/// <summary>Sunrise on a big leaf. Caterpillars hold on to each other, or a part of one hides, and Vavo holds his breath so as not to blow them away.</summary>
public sealed class CubesGame : GameScene
{
    AdditionGameController rules = null!;
    HeldBreath breath = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Vavo;
    protected override float HostAt => Screen.Width < 1700 ? 0.08f : 0.1f;

    protected override void PutPlace(GameBaseController game) => DewyMeadow.Put(this, TallBoard("Meadow", 18));

    protected override GameBaseController PutGame(SceneObject game)
    {
        breath = Friends[0].Add<HeldBreath>(b => b.Slipped += () => rules.Blow());
        Friends[0].Add<PaintedShadow>(s => s.Order = 1);
        // Who is carried to the leaf hangs before it, and behind the caterpillars.
        Board("Leaf", 7.5f).AddSprite(Pictures.BigLeaf, 1.62f, 0.05f, 0);
        var parent = new SceneObject("Tasks", Hud.Object).Add<Box>();
        (parent.AnchorMin, parent.AnchorMax, parent.Anchored) = (new(0.5f, 0), new(0.5f, 0), Vector2.Zero);
        var field = parent.Object.AddImage(Pictures.AnswerSlot);
        field.Filling = Filling.Sliced;
        var digits = new Dictionary<int, Picture>();
        return rules = game.Add<AdditionGameController>(g =>
        {
            (g.TasksParent, g.AnswerField) = (parent.Object, field.Box);
            (g.Plus, g.Minus, g.Equal) = (Sign("+"), Sign("−"), Sign("="));
            g.NumberImage = number => digits.TryGetValue(number, out var known) ? known : digits[number] = Paint($"{number}", 0.74f);
            (g.TakeSound, g.FallSound) = (Media.Find<Sound>(Sounds.Squeak_2), Media.Find<Sound>(Sounds.Land));
            (g.CorrectSound, g.WrongSound) = (Media.Find<Sound>(Sounds.Right), Media.Find<Sound>(Sounds.Wrong));
        });

        SceneObject Sign(string sign) => new SceneObject(sign, parent.Object).Add<Image>(i => (i.Picture, i.TakesTouches) = (Paint(sign, 0.95f), false)).Object;
    }

    /// <summary>As the child writes them.</summary>
    static Picture Paint(string text, float size) => ToyLetters.Paint(text, size, Color.White, Color.Of("#2F5B2A"), Media.Find<Font>(Fonts.Letters));

    protected override void Write(CommandGraph table, Role vavo)
    {
        table
            .On(StartGame, () => [StandardRows.Story(vavo.Say(Voices.CubesGame_breath, GestureTypeEnum.HandNearMouthR))])
            .On(StartGame2, () => [StandardRows.Story(vavo.Say(Voices.CubesGame_hide, GestureTypeEnum.HandNearMouthR))])
            .On(SayHelp, () => [vavo.Say(Voices.CubesGame_together, GestureTypeEnum.PointFingerLeftFar)])
            .On(SayHelp2, () => [vavo.Say(Voices.CubesGame_under, GestureTypeEnum.PointFingerLeftFar)])
            .On(SayTask, () => [.. Task(Voices.CubesGame_plus), vavo.Say(Voices.CubesGame_which, GestureTypeEnum.TalkInterrupt1)])
            .On(SayTask2, () => [.. Task(Voices.CubesGame_minus), vavo.Say(Voices.CubesGame_which, GestureTypeEnum.TalkInterrupt1)])
            .On(RightReaction, () => Solved(Voices.CubesGame_plus))
            .On(RightReaction2, () => Solved(Voices.CubesGame_minus))
            .On(WrongReaction, () => [vavo.SayFrom(Misfit, GestureTypeEnum.HeadSideways)])
            .On(FinishGame, () =>
            [
                Act.Once(vavo.Say(Voices.CubesGame_breathe, GestureTypeEnum.HandsToSides), Act.Call(breath.LetGo), Act.Call(rules.BecomeButterflies)),
                vavo.Say(Voices.CubesGame_butterflies, GestureTypeEnum.WavingHands), Act.Wait(1.5f)
            ])
            .Needs(RightReaction, RightReaction2, SayHelp, SayHelp2);

        GraphNode[] Task(string sign) => [vavo.SayNumber(First), vavo.Say(sign), vavo.SayNumber(Second)];
        GraphNode[] Solved(string sign) => [vavo.Gesture(GestureTypeEnum.WavingHands, waits: false), .. Task(sign), vavo.Say(Voices.CubesGame_makes), vavo.SayNumber(Result)];
    }
}
