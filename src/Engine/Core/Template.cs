namespace Engine.Core;

/// <summary>A thing that can be made again and again. It is run anew each time, not copied.</summary>
public sealed class Template(string name, Func<SceneObject> build)
{
    static readonly Dictionary<string, Template> Listed = new(StringComparer.Ordinal);

    public string Name { get; } = name;

    /// <summary>
    /// Builds the thing with the place its builder gave it, puts it under the parent and wakes it before returning.
    /// When its builder fails, that is told and an empty object takes its place.
    /// </summary>
    public SceneObject Create(SceneObject? parent = null)
    {
        try
        {
            return Lives.Build(() =>
            {
                var made = build();
                if (parent is not null) made.MoveUnder(parent, keepWorld: false);
                return made;
            });
        }
        catch (Exception e)
        {
            Log.Failure($"Template {Name}", e);
            return new SceneObject(Name, parent);
        }
    }

    /// <summary>Makes copies of an object that stands in a scene.</summary>
    public static Template Of(SceneObject live) => new(live.Name, () => live.Clone());

    /// <summary>Makes it known to <see cref="Named"/>.</summary>
    public static Template List(string name, Func<SceneObject> build) => Listed[name] = new Template(name, build);

    public static Template? Named(string name) => Listed.GetValueOrDefault(name);
}
