using Places.Games.Arcade.FlyHeroGame.Air;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>What one hears when somebody flies against it.</summary>
public sealed class Outcry : Component, IFlyHeroGameObstacle
{
    public IReadOnlyList<string> Sounds { get; set; } = [];

    public void CharacterCollide(SceneObject character)
    {
        Object.Children[0].Punch(0.25f, 0.6f);
        if (Sounds.Count > 0) Object.PlayOnce(World.Looks.Of(Sounds));
    }
}
