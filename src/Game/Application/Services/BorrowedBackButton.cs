namespace Game.Application.Services;

/// <summary>
/// The back button while a game has it, for an end of its own: <c>back = new(CloseTheLid)</c>, then <c>back.Take()</c> and <c>back.GiveBack()</c>. When several have it, the
/// last one hears the press, and after him the one before. Whoever gives it back twice, or late, takes it from nobody else.
/// </summary>
public sealed class BorrowedBackButton(Action clicked)
{
    Action Clicked => clicked;
    /// <summary>True where the press leaves the place. Otherwise it only goes back a step, and the button shows no house.</summary>
    public bool LeadsHome { get; init; }

    static BackButtonService? Service => ServiceLocator.Resolve<BackButtonService>();

    public void Take()
    {
        if (Service is not { } button) return;
        button.Borrowers.Remove(this);
        button.Borrowers.Add(this);
        button.ShowBackBtnSecondary(true, clicked);
    }

    public void GiveBack()
    {
        if (Service is not { } button) return;
        var before = button.Borrowers.LastOrDefault();
        button.Borrowers.Remove(this);
        if (before == this) button.ShowBackBtnSecondary(button.Borrowers.Count > 0, button.Borrowers.LastOrDefault()?.Clicked);
    }
}
