using Game.Effects;
using Places.Games.Arcade.FlyHeroGame.Air;
using Places.Games.Arcade.FlyHeroGame.Flight;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>All that one meets in the steam: stars in soap bubbles, balloons, and those who want to be alone in their bath.</summary>
static class BathFolk
{
    static readonly Template Star = FlyingThings.Prize("Star", Pictures.SaunaStar, 0.3f);

    /// <summary>The words for them in the text of the sky.</summary>
    public static IReadOnlyDictionary<string, Template> Kinds { get; } = new Dictionary<string, Template>(StringComparer.Ordinal)
    {
        ["star"] = Star,
        ["big"] = FlyingThings.Prize("Big", Pictures.SaunaStarBig, 0.42f, star => star.superPrize = true),
        ["soap"] = FlyingThings.Prize("Soap", Pictures.SaunaSoap, 0.42f, soap => (soap.buff, soap.superPrize) = (FlyHeroGameBuff.Speed, true)),
        ["sponge"] = FlyingThings.Prize("Sponge", Pictures.SaunaSponge, 0.42f, sponge => (sponge.buff, sponge.superPrize) = (FlyHeroGameBuff.Magnet, true)),
        ["balloon"] = new("Balloon", () =>
        {
            var balloon = FlyingThings.Thing("Balloon", Pictures.SaunaBalloon, 2);
            balloon.Add<BallShape>(b => (b.Radius, b.Pickable) = (0.46f, false));
            balloon.Add<FlyHeroGameObstacle>(o => o.IsAirObstacle = true);
            balloon.Add<LeakyBalloon>();
            return balloon;
        }),
        ["pig"] = new("Pig", () =>
        {
            // It looks to the right, and its picture to the child.
            var pig = new SceneObject("Pig") { Angles = new(0, 90, 0) };
            pig.Add<BallShape>(b => (b.Radius, b.Pickable) = (0.6f, false));
            pig.Add<FlyHeroGamePig>(p => p.speed = 3.6f);
            pig.Add<BathRobe>();
            return pig;
        }),
        ["steam"] = new("Steam", () =>
        {
            var steam = FlyingThings.Thing("Steam", Pictures.SaunaSteam, 3);
            steam.Add<BoxShape>(b => (b.Size, b.Pickable) = (new(1.2f, 0.6f, 1), false));
            steam.Add<Body>(FlyingThings.Floating);
            steam.Add<FlyHeroGameCloud>();
            steam.Add<Outcry>(o => o.Sounds = [Sounds.Yawn]);
            return steam;
        }),
        ["duck"] = new("Duck", () =>
        {
            var duck = FlyingThings.Thing("Duck", Pictures.SaunaDuck, 1);
            duck.Add<BallShape>(b => (b.Radius, b.Pickable) = (0.4f, false));
            duck.Add<Body>(FlyingThings.Floating);
            duck.Add<FlyHeroGamePushableObject>();
            duck.Add<Outcry>(o => o.Sounds = [Sounds.Quack_1, Sounds.Quack_2]);
            return duck;
        }),
        ["bubble"] = new("Bubble", () =>
        {
            var bubble = FlyingThings.Thing("Bubble", Pictures.SoapBubble, 1);
            bubble.Children[0].Get<Sprite>()!.DrawnSize = new(2.2f, 2.2f);
            bubble.Add<BallShape>(b => (b.Radius, b.Pickable) = (0.6f, false));
            bubble.Add<FlyHeroGameDestroyable>(d => (d.removeEffect, d.timeout) = (Bursts.Tap, 0.15f));
            bubble.Add<Outcry>(o => o.Sounds = [Sounds.BalloonRub_1]);
            return bubble;
        }),
        ["toy"] = new("Toy", () => new SceneObject("Toy").Add<FlyHeroGameRandomObject>(t => t.templates = [Kinds!["duck"], Kinds["bubble"]]).Object),
        ["basket"] = FlyingThings.Chest(Pictures.SaunaBasket, Pictures.SaunaBasketLid, Star)
    };
}
