namespace Game.Flow.States.Bundles;

/// <summary>The content that came with the game: nothing is left to fetch, and names are only looked up, never made into a path.</summary>
sealed class LocalContent : IContentSource
{
    public ContentRequest<long> Size(string label) => IsKnown(label) ? new ContentRequest<long>().Complete(0) : Unknown<long>(label);

    public ContentRequest<bool> Fetch(string label) => IsKnown(label) ? new ContentRequest<bool>().Complete(true) : Unknown<bool>(label);

    public ContentRequest<IReadOnlyList<T>> Load<T>(string labelOrName) where T : class
    {
        if (ContentCatalogueData.Find(labelOrName) is not { } entry)
            return Media.TryFind<T>(labelOrName, out var single) ? new ContentRequest<IReadOnlyList<T>>().Complete([single]) : Unknown<IReadOnlyList<T>>(labelOrName);
        var loads = entry.folders.Select(folder => (folder, loading: Media.Fetch(folder))).ToArray();
        return new(request =>
        {
            if (!loads.All(l => l.loading.Done)) return loads.Average(l => l.loading.Progress);
            var names = typeof(T) == typeof(Template) ? entry.templates : entry.folders.SelectMany(Media.Names<T>);
            request.Complete([.. names.Select(Media.Find<T>).OfType<T>()]);
            // The receiver keeps them alive from now on.
            foreach (var folder in entry.folders) Media.Free(folder);
            return 1;
        });
    }

    public ContentRequest<bool> OpenScene(string label)
    {
        if (StateSettingsData.GetStateDataByName(label) is not { Scene.sceneName: { Length: > 0 } name }) return Unknown<bool>(label);
        var loading = Scenes.Open(name);
        return new(request =>
        {
            if (loading.Error is { } error) request.Fail(error);
            else if (loading.Done) request.Complete(true);
            return loading.Progress;
        });
    }

    static bool IsKnown(string label) => StateSettingsData.GetStateDataByName(label) is not null || ContentCatalogueData.Find(label) is not null;

    static ContentRequest<T> Unknown<T>(string label) => new ContentRequest<T>().Fail($"The catalogue has no \"{label}\"");
}
