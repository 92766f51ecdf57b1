namespace Places.Games.Puzzles.TargetGame;

public sealed class TargetGameBalloonFactory : Component
{
    public SceneObject parent { get; set; } = null!;
    /// <summary>The middle one.</summary>
    public Template defaulBalloonPref { get; set; } = null!;
    public Template smallBalloonPref { get; set; } = null!;
    public IReadOnlyList<Template> bigBalloonPrefs { get; set; } = [];
    public IReadOnlyList<Color> smallBalloonColors { get; set; } = [];

    public SceneObject GetBalloon(TargetGameBalloonType balloonType)
    {
        if (balloonType == TargetGameBalloonType.Big) return GetRandomBigBalloon();
        if (balloonType != TargetGameBalloonType.Small) return defaulBalloonPref.Create(parent);
        var balloon = smallBalloonPref.Create(parent);
        balloon.GetBelow<Model>()!.Own().Color = smallBalloonColors[GetColorIndex()];
        return balloon;
    }

    public SceneObject GetRandomBigBalloon() => World.Looks.Of(bigBalloonPrefs).Create(parent);
    public int GetColorIndex() => World.Looks.Int(0, smallBalloonColors.Count);
}
