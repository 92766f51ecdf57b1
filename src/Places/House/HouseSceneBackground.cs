namespace Places.House;

/// <summary>Clouds that drift past the house in a row. Each comes back from the left in another shape.</summary>
public sealed class HouseSceneBackground : Component
{
    const float End = 10, Begin = -20;

    public List<Picture> CloudSprites { get; } = [];
    /// <summary>The clouds.</summary>
    public List<SceneObject> Sprites { get; } = [];
    /// <summary>In each frame. How fast that is depends on the size of the row.</summary>
    public float speed { get; set; } = 0.0075f;

    public override void OnFrame()
    {
        foreach (var cloud in Sprites)
        {
            cloud.LocalPosition += new Vector3(speed, 0, 0);
            if (cloud.LocalPosition.X <= End) continue;
            cloud.LocalPosition = new(Begin, 0, 0);
            cloud.Get<Sprite>()!.Picture = World.Looks.Of(CloudSprites);
        }
    }
}
