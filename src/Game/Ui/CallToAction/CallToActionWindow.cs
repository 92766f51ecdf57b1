using Game.Audio;
using Game.Effects;
using Game.Parents;

namespace Game.Ui.CallToAction;

/// <summary>One of the invitations, which take turns.</summary>
/// <param name="Sprite">The picture of the full game.</param>
/// <param name="Replics">What is said about it.</param>
public sealed record CallToActionWindowUnit(string Sprite, IReadOnlyList<string> Replics, SceneObject Button);

/// <summary>
/// Before a small curtain Zuri shows a picture of the full game and asks the child to fetch somebody big. The button leads parents to a page about it, but only
/// behind their gate. Small children don't look for the cross, so it also closes by itself.
/// </summary>
public sealed partial class CallToActionWindow : UIWindow
{
    const float SpeechPause = 3, BumpPause = 2, Patience = 30, CloseTime = 3;

    Action? onComplete;
    LevelBlock? block;
    CallToActionWindowUnit selectedUnit = null!;
    Routine? talk;
    Delayed? closing;
    int screenIndex, replicIndex;
    float time;
    bool isClosing;

    /// <summary>A parent has seen the page in this run.</summary>
    public bool URLWasOpened { get; private set; }

    static BackButtonService? BackButton => ServiceLocator.Resolve<BackButtonService>();

    /// <param name="onComplete">Called when it has closed, unless another block runs by then.</param>
    public void Show(Action onComplete)
    {
        Object.Active = true;
        Furnish();
        (this.onComplete, block, time, isClosing) = (onComplete, Director.CurrentBlock, 0, false);
        BackButton?.ShowBackBtnMain(false);

        selectedUnit = UnitsList[screenIndex];
        screenIndex = (screenIndex + 1) % UnitsList.Count;
        foreach (var unit in UnitsList) unit.Button.Active = unit == selectedUnit;
        selectedUnit.Button.GetBelow<Label>()!.Text = BuiltInTexts.Find("for_parents", LocalizationService.GetLocaleCode() == "ru");
        Sprite.Picture = Media.Find<Picture>(selectedUnit.Sprite);
        StartRoutine(BumpButton());

        Character.Object.Active = true;
        TimelineOpen.Play();
        foreach (var snapshot in snapshots) snapshot.Enter(0.5f);
        if (CommonSettings.Instance.MusicEnable.Value) MusicSource.Play();
        Statistics.SendEvent(StatEvent.OpenPaywall, "type", "callToAction");
    }

    IEnumerator<Wait> BumpButton()
    {
        while (true)
        {
            yield return Wait.Seconds(BumpPause);
            selectedUnit.Button.Get<BumpEffect>()!.Bump();
        }
    }

    void Opened()
    {
        if (!isClosing) talk = StartRoutine(Talk());
    }

    IEnumerator<Wait> Talk()
    {
        while (true)
        {
            yield return Wait.Seconds(SpeechPause);
            var lines = selectedUnit.Replics;
            Character.Say(ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(lines[replicIndex % lines.Count]));
            replicIndex = (replicIndex + 1) % lines.Count;
            yield return Wait.Until(() => !Character.Voice.Playing);
        }
    }

    public override void OnFrame()
    {
        if (block != Director.CurrentBlock)
        {
            SwitchOff();
            return;
        }
        if ((time += Clock.Delta) > Patience) Close();
    }

    public void DownloadButtonPressed()
    {
        selectedUnit.Button.Get<BumpEffect>()!.Bump();
        After(0.5f, () => ServiceLocator.Resolve<UIService>()?.GetWindow<UIParentPanel>()?.OpenParentGateHorizontalSpecial(OpenPage));
    }

    void OpenPage()
    {
        Statistics.SendEvent(StatEvent.PaywallClickEvent, new() { ["type"] = "moveToMainAppBtn", ["from"] = "callToAction", ["captha"] = "success" });
        URLWasOpened = true;
        var address = BuildParams.Instance.MainProductPage;
        Machine.Show(new(address.Length > 0 ? address : Path.Combine(App.MediaFolder, "Pages", "world", "index.html")));
    }

    public void Close()
    {
        if (isClosing) return;
        isClosing = true;
        talk?.Stop();
        Character.SayGoodbye();
        TimelineOpen.Stop();
        leavesFrom = scenery.LocalPosition.Y;
        TimelineClose.Play();
        closing = After(CloseTime, () =>
        {
            SwitchOff();
            SoundMoods.Normal.Enter(0.5f);
            BackButton?.ShowBackBtnMain(true);
            onComplete?.Invoke();
        });
    }

    void SwitchOff()
    {
        isClosing = true;
        closing?.Cancel();
        StopRoutines();
        Character.Hush();
        MusicSource.Stop();
        TimelineOpen.Stop();
        TimelineClose.Stop();
        Character.Object.Active = Object.Active = false;
    }
}
