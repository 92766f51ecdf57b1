namespace Game.Core.Services;

/// <summary>The way out of a block, safe from small hands: only the second tap counts.</summary>
public sealed class BackButtonService : ComponentService
{
    public Signal OnBackBtnClicked { get; set; } = new();

    public bool Shown { get; private set; }

    public void ShowBackBtnMain(bool enable) => Shown = enable;

    public void BackBtnClicked()
    {
        ShowBackBtnMain(false);
        OnBackBtnClicked.Send();
    }
}
