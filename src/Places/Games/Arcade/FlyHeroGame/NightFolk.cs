using Places.Games.Arcade.FlyHeroGame.Air;
using Places.Games.Arcade.FlyHeroGame.Flight;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>All that drifts through the night between the cups: stars, and sheep that are fast asleep.</summary>
static class NightFolk
{
    static readonly Template Star = FlyingThings.Prize("Star", Pictures.NightStar, 0.36f);

    /// <summary>The words for them in the text of the sky.</summary>
    public static IReadOnlyDictionary<string, Template> Kinds { get; } = new Dictionary<string, Template>(StringComparer.Ordinal)
    {
        ["star"] = Star,
        ["big"] = FlyingThings.Prize("Big", Pictures.NightStarBig, 0.5f, star => star.superPrize = true),
        ["sugar"] = FlyingThings.Prize("Sugar", Pictures.NightSugar, 0.5f, sugar => (sugar.buff, sugar.superPrize) = (FlyHeroGameBuff.Speed, true)),
        ["honey"] = FlyingThings.Prize("Honey", Pictures.NightHoney, 0.5f, honey => (honey.buff, honey.superPrize) = (FlyHeroGameBuff.Magnet, true)),
        ["sheep"] = new("Asteroid", () =>
        {
            var sheep = new SceneObject("Asteroid");
            sheep.Add<Body>(FlyingThings.Floating);
            Part("AsteroidFleece", 0.16f, 0.05f, 0.56f);
            Part("AsteroidHead", -0.3f, -0.1f, 0.36f);
            sheep.Add<FlyHeroGamePushableProxyObjectsOwner>();
            sheep.Add<FlyHeroGamePushableObject>();
            sheep.Add<SleepySheep>();
            return sheep;

            void Part(string name, float x, float y, float radius) => new SceneObject(name, sheep) { LocalPosition = new(x, y, 0) }.Add<BallShape>(b => (b.Radius, b.Pickable) = (radius, false));
        }),
        ["cloud"] = new("Cloud", () =>
        {
            var cloud = FlyingThings.Thing("Cloud", Pictures.NightCloud, 3);
            cloud.Add<BoxShape>(b => (b.Size, b.Pickable) = (new(1.2f, 0.6f, 1), false));
            cloud.Add<Body>(FlyingThings.Floating);
            cloud.Add<FlyHeroGameCloud>();
            cloud.Add<Outcry>(o => o.Sounds = [Sounds.Yawn]);
            return cloud;
        }),
        ["pot"] = FlyingThings.Chest(Pictures.NightBowl, Pictures.NightBowlLid, Star)
    };
}
