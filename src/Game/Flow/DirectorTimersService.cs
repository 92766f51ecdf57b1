namespace Game.Flow;

/// <summary>What the friends do by themselves beside a video, each at its time.</summary>
[RuntimeService(Order = 9)]
public sealed class DirectorTimersService : IInitialisable
{
    /// <summary>The app is put aside.</summary>
    public bool pauseOn { get; set; }

    public void Initialize() { }
    public void Shutdown() { }
}
