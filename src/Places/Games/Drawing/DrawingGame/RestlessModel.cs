namespace Places.Games.Drawing.DrawingGame;

/// <summary>Vavo on his stool.</summary>
public sealed class RestlessModel : Component
{
    public SceneObject Vavo { get; set; } = null!;

    public GraphTask Admire() => Act.Wait(0.1f);
}
