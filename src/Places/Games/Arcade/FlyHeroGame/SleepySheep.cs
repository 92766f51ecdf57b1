using Places.Games.Arcade.FlyHeroGame.Air;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>A sheep that sleeps in the air like a stone. Whoever bumps into it hears "baa", and it sleeps on.</summary>
public sealed class SleepySheep : Component, IFlyHeroGameObstacle
{
    const float Awake = 0.9f;

    SceneObject asleep = null!, says = null!;

    public override void OnWake()
    {
        (asleep, says) = (Look(Pictures.NightSheep), Look(Pictures.NightSheepBaa));
        says.Active = false;

        SceneObject Look(string picture)
        {
            var look = Object.AddSprite(picture, 0, 0, 11).Object;
            look.LocalScale = new(Scenery.Pixel);
            look.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (4, 0.05f, 3));
            return look;
        }
    }

    public void CharacterCollide(SceneObject character)
    {
        character.GetBelow<TeapotLid>()?.Hop();
        if (says.Active) return;
        (asleep.Active, says.Active) = (false, true);
        says.Punch(0.25f, 0.6f);
        After(Awake, () => (asleep.Active, says.Active) = (true, false));
    }
}
