namespace Places.Garden.Props;

/// <summary>Shows a bubble a moment after the scene has begun.</summary>
public sealed class BubbleEnabler : Component
{
    public SceneObject? bubble { get; set; }

    public override void OnStart() => After(1, () => bubble.Alive()?.Active = true);
}
