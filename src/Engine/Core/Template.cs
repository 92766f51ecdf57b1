namespace Engine.Core;

/// <summary>A thing that can be made many times. Each time its builder runs anew; nothing is copied.</summary>
public sealed class Template(string name, Func<SceneObject> build)
{
    static readonly Dictionary<string, Template> Listed = new(StringComparer.Ordinal);

    public string Name { get; } = name;

    /// <summary>
    /// Builds the thing at the place that its builder gives it, puts it under the parent and wakes it before returning.
    /// When the builder fails, that is logged, and the result is an empty object.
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

    /// <summary>Creates a template that <see cref="Named"/> can find.</summary>
    public static Template List(string name, Func<SceneObject> build) => Listed[name] = new Template(name, build);

    public static Template? Named(string name) => Listed.GetValueOrDefault(name);
}
