using Engine.Timelines;

namespace Game.Unplayed;

/// <summary>Shows the first moment of a cut scene when it is built, so that it starts without a delay later, and writes how long that took.</summary>
public sealed class TimelinePrepareHelper : Component
{
    public override void OnWake()
    {
        var began = System.Diagnostics.Stopwatch.GetTimestamp();
        if (Object.Get<Timeline>() is { } scene) scene.Position = 0;
        Log.Info($"{(int)System.Diagnostics.Stopwatch.GetElapsedTime(began).TotalMilliseconds} !!!!!!!!");
    }
}
