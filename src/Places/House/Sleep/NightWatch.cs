using Game.Ui;

namespace Places.House.Sleep;

/// <summary>As the curtain opens Zimble says good night. Then this waits for the morning: when the Director says so, the friends get up and the game goes on.</summary>
sealed class NightWatch : Component
{
    const float Stretching = 2.5f;
    bool morning;

    public override void OnStart()
    {
        StartRoutine(SayGoodNight());

        static IEnumerator<Wait> SayGoodNight()
        {
            while (LoadingScreenService.IsVisible) yield return Wait.Frame;
            // After a game or a story nobody has told the child yet why it is night.
            var director = ServiceLocator.Resolve<Director>();
            if (director is { wakingUpOnCurrentScene: true }) yield break;
            var line = director is { SaidGoodNight: false } ? Voices.Common_SleepWarningInstant_Zimble_pora_spat_spokojnoj : Voices.Emotion_Sleep_Zimble_spokojnoj_nochi;
            Scenes.All<Sleeper>().First(friend => friend.Object.Name == nameof(CharacterNamesEnum.Zimble)).Say(line);
        }
    }

    public override void OnFrame()
    {
        if (!morning && !LoadingScreenService.IsVisible && ServiceLocator.Resolve<Director>() is { wakingUpOnCurrentScene: true } director) GetUp(director);
    }

    void GetUp(Director director)
    {
        morning = true;
        foreach (var friend in Scenes.All<Sleeper>()) friend.GetUp();
        After(Stretching, () => director.ExitCurrentBlock(new() { success = true, param = "wakeUp" }));
    }
}
