namespace Places.House.Bathroom;

/// <summary>The back button while a game has it. Whoever gives it back twice, or late, takes it from nobody else.</summary>
sealed class BorrowedBackButton(Action clicked)
{
    bool mine;

    static BackButtonService? Service => ServiceLocator.Resolve<BackButtonService>();

    public void Take()
    {
        mine = true;
        Service?.ShowBackBtnSecondary(true, clicked);
    }

    public void GiveBack()
    {
        if (!mine) return;
        mine = false;
        Service?.ShowBackBtnSecondary(false, null);
    }
}
