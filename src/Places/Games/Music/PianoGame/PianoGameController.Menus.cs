using Game.Input.Pads;

namespace Places.Games.Music.PianoGame;

// Pads: what the child wants to play, and which song.
public sealed partial class PianoGameController
{
    /// <summary>In the group of the replay.</summary>
    const int PlayIndex = 0;

    BorrowedBackButton back = null!;
    /// <summary>Small hands often tap twice. So many seconds after the first tap another one doesn't take the songs away again.</summary>
    const float Twice = 1.5f;

    double shownAt;
    bool menuIsShown, melodiesPadsShown, longIntro1 = true, longIntro2 = true;

    public PadGroupController PlayStopPad { get; set; } = null!;
    public PadGroupController MainMenuPad { get; set; } = null!;
    public PadGroupController MelodiesPad { get; set; } = null!;
    public PadController MelodyButton { get; set; } = null!;
    public PadController FreePlayButton { get; set; } = null!;
    public int melodyModeButtonIndex { get; set; }
    public int freeModeButtonIndex { get; set; } = 1;
    public PadController[] MelodyButtons => MelodiesPad.padControllers;

    public override void OnWake()
    {
        base.OnWake();
        back = new(BackButtonClicked);
    }

    void InitMenus()
    {
        foreach (var pad in MelodyButtons) pad.OnPadClicked += OnMelodyButton;
        MelodyButton.OnPadClicked += OnMelodyModeButton;
        FreePlayButton.OnPadClicked += OnFreePlayModeButton;
        ServiceLocator.Resolve<InputService>()!.OnEmptyMouseUp += OnClickOutside;
    }

    /// <summary>Opens the menu with the one thing that the child isn't doing: a song, or playing freely. A second press closes it.</summary>
    public void ShowMainMenu()
    {
        if (stopped) return;
        // The release of its button is no touch of empty space, which would close the menu again.
        ServiceLocator.Resolve<InputService>()?.GUIMouseUp();
        ShowPiano();
        timeFromLastKey = 0;
        if (menuIsShown)
        {
            HideMainMenu();
            if (!IsLearning) HideMelodies();
            return;
        }
        menuIsShown = true;
        MainMenuPad.ShowByIndex(IsLearning ? freeModeButtonIndex : melodyModeButtonIndex);
        // Nobody can speak and blow a flute. She explains it when it is opened again.
        if (gameState == PianoGameState.TeachingMelody) return;
        if (IsLearning && longIntro2)
        {
            longIntro2 = false;
            SendCommand(CharacterGameCommand.SayHelp3);
        }
        else if (!IsLearning && longIntro1)
        {
            longIntro1 = false;
            SendCommand(CharacterGameCommand.SayHelp2);
        }
    }

    void HideMainMenu()
    {
        if (!menuIsShown) return;
        menuIsShown = false;
        foreach (var pad in MainMenuPad.padControllers) if (pad.skin.Object.Active) pad.Move(PadMoveType.ZoomOut, 0);
    }

    void ShowMelodies()
    {
        if (melodiesPadsShown) return;
        (melodiesPadsShown, shownAt) = (true, Clock.Now);
        MelodiesPad.ShowAll(PadGroupAnimationType.Line);
    }

    void HideMelodies()
    {
        if (!melodiesPadsShown) return;
        melodiesPadsShown = false;
        MelodiesPad.HideAll(PadGroupAnimationType.Line);
    }

    /// <summary>Who touches the teacher chooses a song. In the middle of one she shows the next key.</summary>
    void OnCharacterInteract(InputType type, InteractableObject sender)
    {
        if (stopped) return;
        ResetTimers();
        if (type != InputType.MouseUp || gameState == PianoGameState.TeachingMelody) return;
        if (gameState == PianoGameState.Melody) ShowGesture(true);
        else if (Clock.Now - shownAt < Twice) return;
        else if (melodiesPadsShown) HideMelodies();
        else
        {
            HideHand();
            ShowMelodies();
            SendCommand(CharacterGameCommand.SayHelp3);
        }
    }

    void OnClickOutside()
    {
        if (!menuIsShown || stopped) return;
        HideMainMenu();
        if (IsLearning) ShowMelodies();
        else HideMelodies();
    }

    void OnMelodyModeButton(PadController pad)
    {
        timeFromLastKey = 0;
        if (gameState != PianoGameState.FreePlay || stopped) return;
        HideHand();
        HideMainMenu();
        ShowMelodies();
        if (!isBeingInterrupted) SendCommand(CharacterGameCommand.SayHelp3);
    }

    void OnFreePlayModeButton(PadController pad)
    {
        timeFromLastKey = 0;
        if (!IsLearning || stopped) return;
        HideMainMenu();
        HideMelodies();
        EndMelody();
        if (!isBeingInterrupted) SendCommand(CharacterGameCommand.SayHelp4);
    }

    /// <summary>The child has played enough.</summary>
    public void OnVideoButton()
    {
        if (stopped) return;
        HideMainMenu();
        player.Stop();
        if (IsLearning) EndMelody();
        SendCommand(CharacterGameCommand.FinishGame);
    }

    void OnMelodyButton(PadController pad)
    {
        if (stopped) return;
        player.Stop();
        EndMelody();
        ResetTimers();
        HideMainMenu();
        // His own song can wait until this one is over.
        if (!isHGL) PlayStopPad.HideByIndex(PlayIndex);
        SendCommand(CharacterGameCommand.Idle);
        PlayMelody(pad.Object.Get<MelodyButtonController>()!.melodiesWithTeachingList);
        pad.Animate(PadAnimationType.Right, 0, 1);
        foreach (var other in MelodyButtons) other.Object.Get<BumpEffect>()!.Bump(other == pad ? 1.2f : 1);
        back.Take();
    }

    void BackButtonClicked()
    {
        EndMelody();
        HideMainMenu();
        HideMelodies();
    }
}
