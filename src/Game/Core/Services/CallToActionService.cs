namespace Game.Core.Services;

/// <summary>When to recommend our other game.</summary>
[RuntimeService(Order = 5)]
public sealed class CallToActionService
{
    /// <summary>Shows the invitation when it is time for it, and then goes on. It never is yet.</summary>
    public void Init(Action onComplete) => onComplete();
}
