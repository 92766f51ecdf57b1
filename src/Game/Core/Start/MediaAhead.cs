namespace Game.Core.Start;

/// <summary>Loads the next scene's media while this scene still plays, so that nobody waits between them.</summary>
public sealed class MediaAhead : Component
{
    const float Delay = 0.8f;  // the first second belongs to the present scene

    bool _fetched;

    public IReadOnlyList<string> Folders { get; set; } = [];

    public override void OnStart() => After(Delay, () =>
    {
        _fetched = true;
        foreach (var folder in Folders) Media.Fetch(folder);
    });

    public override void OnDestroyed()
    {
        if (_fetched) foreach (var folder in Folders) Media.Free(folder);
    }
}
