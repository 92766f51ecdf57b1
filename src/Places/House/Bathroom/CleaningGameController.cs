using Game.Ui.Progress;

namespace Places.House.Bathroom;

public enum CleaningGameState { None, Soaping, SoapingComplete, Washing, JumpingOut, Toweling, Ending, Exit }

/// <summary>
/// One wash, from the soap to the towel. The washing graph has a row for each <see cref="CleaningGameState"/> and tells when it is over; this remembers how dirty he was,
/// in case the child breaks it off.
/// </summary>
public sealed class CleaningGameController : Component, IGraphCallback, IProgress
{
    readonly BorrowedBackButton back;
    int startDirt;
    float startDirtyLevel;
    bool cleaningComplete;

    public CharacterMaterialController CharacterMaterialController { get; set; } = null!;
    public SoapController Soap { get; set; } = null!;
    public ShowerController Shower { get; set; } = null!;
    public TowelController Towel { get; set; } = null!;
    public GraphOwner fsmOwner { get; set; } = null!;
    public InteractableObject Bath { get; set; } = null!;
    public ProgressBarRadial ProgressBar { get; set; } = null!;

    public CleaningGameState currentState { get; private set; }
    /// <summary>Raised once at the end of a wash, with true when he is clean.</summary>
    public Signal<bool> WashComplete { get; set; } = new();

    public CleaningGameController() => back = new(BackButtonClicked);

    bool Washes => currentState is not (CleaningGameState.None or CleaningGameState.Exit);

    public void StartGame()
    {
        startDirt = UserSettings.Instance.DirtStage.Value;
        if (startDirt > 0) CharacterMaterialController.DirtyLevel = 1;
        Shower.SetComplete(false);
        Soap.Restart();
        Shower.Restart();
        Towel.Restart();
        startDirtyLevel = Soap.StartDirt = CharacterMaterialController.DirtyLevel;
        CharacterMaterialController.WetLevel = 0;
        SendCommand(CleaningGameState.Soaping);
        back.Take();
        cleaningComplete = false;
    }

    public void SendCommand(CleaningGameState state, string? paramName = null, object? param = null)
    {
        currentState = state;
        fsmOwner.Board.Set(CommandGraph.ExternalCommand, $"{state}");
        if (!string.IsNullOrEmpty(paramName)) fsmOwner.Board.Set(paramName, param);
        fsmOwner.Restart();
    }

    public void OnCommandFinish(string callBackName, string? param = null)
    {
        if (!Enum.TryParse(callBackName, out CleaningGameState done)) return;
        switch (done)
        {
            case CleaningGameState.Soaping: SendCommand(CleaningGameState.SoapingComplete); break;
            case CleaningGameState.SoapingComplete: SendCommand(CleaningGameState.Washing); break;
            case CleaningGameState.Washing:
                Shower.SetComplete(true);
                SendCommand(CleaningGameState.JumpingOut);
                break;
            case CleaningGameState.JumpingOut:
                cleaningComplete = true;
                Shower.Stop();
                SendCommand(CleaningGameState.Toweling);
                break;
            case CleaningGameState.Toweling: SendCommand(CleaningGameState.Ending); break;
            case CleaningGameState.Ending: End(true); break;
        }
    }

    /// <summary>Who has jumped out of the tub is clean, dry or not. Otherwise the old dirt is back.</summary>
    public void End(bool complete)
    {
        back.GiveBack();
        ServiceLocator.Resolve<DirtService>()?.SetDirtStage(cleaningComplete ? 0 : startDirt, sendToServer: false);
        CharacterMaterialController.DirtyLevel = cleaningComplete ? 0 : startDirtyLevel;
        CharacterMaterialController.WetLevel = 0;
        CharacterMaterialController.RefreshTexture();
        SendCommand(CleaningGameState.Exit);
        WashComplete.Send(complete || cleaningComplete);
    }

    /// <summary>Everything is in its place again, also when the last wash ended because the room was left.</summary>
    public void PutAway() => SendCommand(CleaningGameState.Exit);

    public void BackButtonClicked() => End(false);

    public float GetProgress() => (Soap.GetProgress() + Shower.GetProgress() + Towel.GetProgress()) / 3;

    public override void OnFrame() => ProgressBar.SetProgress(GetProgress());

    /// <summary>He was taken away in the middle of it.</summary>
    public override void OnDisabled()
    {
        if (Washes) End(false);
        back.GiveBack();
    }
}
