using Game.Edu.Catalogue;
using Game.Edu.Data;
using Game.Edu.Elements;
using Game.Edu.Flow;
using Game.Edu.Layouts;
using Game.Flow.Models;

namespace Game.Tests.Edu.Flow;

public class TapRulesTests : GameTest
{
    /// <summary>A board on which the test ends each reaction itself.</summary>
    sealed class Board : Component, IEduTapCorrectGameView
    {
        public Action<EduGameElement> Tap = null!;
        public List<EduGameElement> Things = [];
        public Action? RightIsSeen, WrongIsSeen;
        public int Rounds;

        public void Init(string? back, Action? initComplete, Action<EduGameElement> onClick, IReadOnlyDictionary<string, Template> loadedContent, EduTapCorrectGameController controller)
        {
            Tap = onClick;
            After(0, initComplete!);
        }

        public void InitRound(List<EduGameElement> items, IReadOnlyDictionary<string, Template> loadedContent, List<EduGameElement>? targets, bool clearContent, bool showRoundCompleteWindow) => (Things, Rounds) = (items, Rounds + 1);
        public void RightReaction(EduGameElement element, Action? onComplete, bool clearAfter) => RightIsSeen = onComplete;
        public void WrongReaction(EduGameElement element, Action? onComplete) => WrongIsSeen = onComplete;
        public void TryToShowRoundCompleteWindow(Action? onComplete) => onComplete!();
        public void InitStaticHints(bool enable, Action? onIntroWaitComplete) { }
        public void InitDynamicHints(bool enable) { }
        public void InteractionActiveSelf(bool activeSelf) { }
        public void PauseHints(bool pause) { }
        public void StopHints() { }
        public void Stop() { }
    }

    [Fact]
    public void A_right_answer_is_seen_to_its_end_although_a_wrong_one_before_it_ends_meanwhile()
    {
        EduElements.ListAll();
        EduGameMockDataBuilder.InitMockData();
        var exercise = LocalBlocks.Load("amount6to10.check")!.eduGameModel!;
        Board board = null!;
        Template.List(EduResourceLoader.GetLayoutKey(exercise.GetLayoutName()), () =>
        {
            var place = new SceneObject("Board");
            board = place.Add<Board>();
            return place;
        });
        new SceneObject("Rules").Add<EduTapCorrectGameController>().InitData(exercise);
        Steps(10);

        board.Tap(board.Things.Find(thing => thing.balance is not { isCorrectAnswer: true })!);
        board.Tap(board.Things.Find(thing => thing.balance is { isCorrectAnswer: true })!);
        board.WrongIsSeen!();
        Steps(10);
        Assert.Equal(1, board.Rounds);
        board.RightIsSeen!();
        Steps(10);
        Assert.Equal(2, board.Rounds);
    }
}
