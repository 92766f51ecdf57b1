using Game.Audio;
using Game.Parents;
using Game.Play;
using Places;

namespace Game.Tests.Games.Learning;

public sealed class ForeignLettersTests : BlockGameTest
{
    [Theory]
    [InlineData("LetterSound3Game")]
    [InlineData("LettersGame")]
    [InlineData("NumbersGameWithLetters")]
    [InlineData("QuizGame")]
    public void A_game_of_letters_begins_anew_when_parents_choose_another_language_and_goes_on_when_they_do_not(string name)
    {
        SceneList.Fill();
        SceneList.Open(name);
        Until(() => Scenes.All<GameBaseController>().Any(), 30);
        var begun = Scenes.All<GameBaseController>()[0];
        Steps(120);
        foreach (var language in new[] { Language.English, Language.Russian })
        {
            var parents = ServiceLocator.Resolve<ParentControlService>()!;
            parents.ShowParentPanel(false);
            Until(() => Scenes.Find("BackToGame") is not null, 5);
            Steps(30);
            ServiceLocator.Resolve<LocalizationService>()!.CurrentLanguage = language;
            Hands.Script.Tap(Scenes.Find("BackToGame")!);
            Until(() => !parents.IsActive, 5);
            Steps(300);
            Assert.Equal(language == Language.English, Scenes.All<GameBaseController>().Contains(begun));
        }
        Until(() => Scenes.All<GameBaseController>().Any(), 30);
        Assert.Equal(name, Director.CurrentBlock?.moduleName);
    }
}
