namespace Game.Unplayed;

/// <summary>Clouds that drift to the right, and come back from the left.</summary>
public sealed class EduGamesMovingBackground : Component
{
    public List<SceneObject> Sprites { get; set; } = [];
    /// <summary>In each frame.</summary>
    public float speed { get; set; } = 0.003f;

    public override void OnFrame()
    {
        foreach (var cloud in Sprites)
        {
            var x = cloud.LocalPosition.X + speed;
            cloud.LocalPosition = cloud.LocalPosition with { X = x > 10 ? -20 : x };
        }
    }
}
