using Game.Flow.States.Bundles;

namespace Game.Tests.Flow;

/// <summary>Content from far away: it comes when the test says so.</summary>
sealed class Slow : IContentSource
{
    readonly IContentSource near = new LocalContent();

    public string? Missing { get; init; }
    public Dictionary<string, long> Sizes { get; } = [];
    public Dictionary<string, ContentRequest<bool>> Fetches { get; } = [];

    public ContentRequest<long> Size(string label)
    {
        if (label == Missing) return new ContentRequest<long>().Fail("it is gone");
        var asked = Clock.Frame;
        return new(request =>
        {
            if (Clock.Frame > asked) request.Complete(Sizes.GetValueOrDefault(label));
            return 0;
        });
    }

    public ContentRequest<bool> Fetch(string label) => Sizes.ContainsKey(label) ? Fetches[label] = new() : near.Fetch(label);
    public ContentRequest<IReadOnlyList<T>> Load<T>(string labelOrName) where T : class => near.Load<T>(labelOrName);
    public ContentRequest<bool> OpenScene(string label) => near.OpenScene(label);
}
