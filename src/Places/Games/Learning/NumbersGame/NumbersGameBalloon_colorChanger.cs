namespace Places.Games.Learning.NumbersGame;

/// <summary>Gives a balloon that only decorates one of several skins.</summary>
public sealed class NumbersGameBalloon_colorChanger : Component
{
    public IReadOnlyList<Material> skins { get; set; } = [];

    public override void OnStart() => Object.Get<Model>()!.Material = World.Looks.Of(skins);
}
