namespace Game.Application.Services;

/// <summary>Asks parents for a review in the store that the app came from. A desktop has no such store.</summary>
public sealed class RateUsService : ComponentService
{
    public void RateUs() => RateUsStore();
    public void RateUsStore() => Log.Info("RTUS RateUsStore: there is no store");

    /// <summary>The page of this app in its store.</summary>
    public static void OpenStorePage() => Log.Info("RTUS OpenStorePage: there is no store");
}
