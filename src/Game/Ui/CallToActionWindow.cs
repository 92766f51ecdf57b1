namespace Game.Ui;

/// <summary>Invites parents to our other game. It has nothing to show yet and closes at once.</summary>
public sealed class CallToActionWindow : UIWindow
{
    public void Show(Action onComplete)
    {
        Object.Active = false;
        onComplete();
    }
}
