namespace Game.Core.Services;

/// <summary>Links that open the app at a certain place.</summary>
public static class DeepLinkService
{
    public static Transition? Transition { get; private set; }

    public static void Init() => Log.Info("DeepLinkService: subscribe to deep links");
}
