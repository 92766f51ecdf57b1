namespace Game.DevTools.Trials;

/// <summary>Opens the second scene of the list beside this one, and tells the log how that goes.</summary>
public sealed class AutoLoader : Component
{
    public override void OnWake() => Log.Info("AutoLoader Awake");
    public override void OnStart() => StartRoutine(Begin());

    static IEnumerator<Wait> Begin()
    {
        Log.Info("AutoLoader Start");
        Log.Info("AutoLoader StartBuild");
        if (Scenes.Names.ElementAtOrDefault(1) is not { } name)
        {
            Log.Info("AutoLoader Scene not found");
            yield break;
        }
        Log.Info($"AutoLoader Try Load , {Describe(name)}");
        yield return Wait.For(Scenes.Open(name));
        Log.Info($"AutoLoader Load Complete, {Describe(name)}");
    }

    static string Describe(string name) => $"scene name : {name} , scene path : {name} , scene valid : {Scenes.Names.Contains(name)}";
}
