namespace Engine.Animation;

/// <summary>Clips that take the place of a plan's clips of the same name. One set can serve many animators.</summary>
public sealed class ClipSet
{
    readonly Dictionary<string, Clip> clips = new(StringComparer.Ordinal);

    public ClipSet(params ReadOnlySpan<Clip> clips)
    {
        foreach (var clip in clips) this.clips[clip.Name] = clip;
    }

    public Clip? Find(string name) => clips.GetValueOrDefault(name);

    /// <summary>The clips of both. Of two with the same name, this set's own counts.</summary>
    public ClipSet Over(ClipSet others) => new([.. others.clips.Values, .. clips.Values]);
}
