namespace Game.Flow.States.Bundles;

/// <summary>
/// Where content comes from that isn't asked for by its file: everything lies under a label, a single thing under its own name. All answers may take
/// a while, so that the same game can play from a disk or from far away.
/// </summary>
public interface IContentSource
{
    /// <summary>How many bytes are still to come; fails for an unknown label.</summary>
    ContentRequest<long> Size(string label);
    /// <summary>Brings all under a label to this machine, but loads nothing yet.</summary>
    ContentRequest<bool> Fetch(string label);
    /// <summary>All things of one type under a label, or the one of that name.</summary>
    ContentRequest<IReadOnlyList<T>> Load<T>(string labelOrName) where T : class;
    /// <summary>Opens the scene under this label beside the others.</summary>
    ContentRequest<bool> OpenScene(string label);
}

public static class ContentBundles
{
    public static IContentSource Source { get; set; } = new LocalContent();
}
