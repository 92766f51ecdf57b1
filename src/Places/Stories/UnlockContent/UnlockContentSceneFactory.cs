namespace Places.Stories.UnlockContent;

/// <summary>Hands out the boxes that the scene has prepared, one after the other.</summary>
public sealed class UnlockContentSceneFactory : Component
{
    int enumerator;

    public UnlockContentSceneBox[] boxes { get; set; } = [];

    public UnlockContentSceneBox GetBox() => boxes[enumerator++];
}
