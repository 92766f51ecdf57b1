namespace Places.Games.Learning.LettersGame;

/// <summary>A friend's shadow on painted snow, where there is no ground that could take a real one.</summary>
public sealed class SnowShadow : Component
{
    public SceneObject Friend { get; set; } = null!;

    public override void OnLateFrame()
    {
        var height = MathF.Max(0, Friend.Position.Y);
        Object.Position = Friend.Position with { Y = 0.01f };
        Object.Get<Sprite>()!.Tint = Color.Of("#5E86C4").Fade(0.75f / (1 + height * 3));
    }
}
