using Game.Effects;
using Places.Games.Arcade.FlyHeroGame.Air;
using Places.Games.Arcade.FlyHeroGame.Flight;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>All that one meets in the steam: stars in soap bubbles, balloons, and those who want to be alone in their bath.</summary>
static class BathFolk
{
    const int Order = 10;

    static readonly AnimatorPlan Lid = AnimatorPlan.Answers("Basket", new Clip("Open", 0.7f)
        .Key(0, Pose.Rest).Key(0.12f, "Self squash.16").Key(0.26f, "Lid z96, Self squash-.12", Ease.QuadOut).Event(0.22f, "Open").Key(0.4f, "Lid z84, Self squash.05").Key(0.7f, "Lid z90"));

    static readonly Template Star = Prize("Star", Pictures.SaunaStar, 0.36f);

    /// <summary>The words for them in the text of the sky.</summary>
    public static IReadOnlyDictionary<string, Template> Kinds { get; } = new Dictionary<string, Template>(StringComparer.Ordinal)
    {
        ["star"] = Star,
        ["big"] = Prize("Big", Pictures.SaunaStarBig, 0.5f, star => star.superPrize = true),
        ["soap"] = Prize("Soap", Pictures.SaunaSoap, 0.5f, soap => (soap.buff, soap.superPrize) = (FlyHeroGameBuff.Speed, true)),
        ["sponge"] = Prize("Sponge", Pictures.SaunaSponge, 0.5f, sponge => (sponge.buff, sponge.superPrize) = (FlyHeroGameBuff.Magnet, true)),
        ["balloon"] = new("Balloon", () =>
        {
            var balloon = Thing("Balloon", Pictures.SaunaBalloon, 2);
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
            pig.Add<FlyHeroGamePig>(p => p.speed = 5);
            pig.Add<BathRobe>();
            return pig;
        }),
        ["steam"] = new("Steam", () =>
        {
            var steam = Thing("Steam", Pictures.SaunaSteam, 3);
            steam.Add<BoxShape>(b => (b.Size, b.Pickable) = (new(1.2f, 0.6f, 1), false));
            steam.Add<Body>(Floating);
            steam.Add<FlyHeroGameCloud>();
            steam.Add<Outcry>(o => o.Sounds = [Sounds.Yawn]);
            return steam;
        }),
        ["duck"] = new("Duck", () =>
        {
            var duck = Thing("Duck", Pictures.SaunaDuck, 1);
            duck.Add<BallShape>(b => (b.Radius, b.Pickable) = (0.4f, false));
            duck.Add<Body>(Floating);
            duck.Add<FlyHeroGamePushableObject>();
            duck.Add<Outcry>(o => o.Sounds = [Sounds.Quack_1, Sounds.Quack_2]);
            return duck;
        }),
        ["basket"] = new("Basket", () =>
        {
            var basket = new SceneObject("Basket");
            basket.AddSprite(Pictures.SaunaBasket, 0, -0.5f, Order).Object.LocalScale = new(BathHouse.Pixel);
            var lid = new SceneObject("Lid", basket) { LocalPosition = new(-0.6f, 0.38f, 0) };
            lid.AddSprite(Pictures.SaunaBasketLid, 0, 0, Order + 1).Object.LocalScale = new(BathHouse.Pixel);
            basket.Add<BoxShape>(b => (b.Trigger, b.Size, b.Pickable) = (true, new(1.2f, 1, 1), false));
            basket.Add<Animator>(a => a.Plan = Lid);
            basket.Add<FlyHeroGameTreasureChest>(c =>
            {
                (c.itemStartPosition, c.itemDefaultAimPosition) = (basket, new("Above", basket) { LocalPosition = new(-0.2f, 0.9f, 0) });
                (c.items, c.openEffect) = ([Star], Bursts.Stars);
            });
            return basket;
        })
    };

    /// <summary>It hangs in the air until somebody pushes it, and then drifts away.</summary>
    public static void Floating(Body body) => (body.Kind, body.Gravity, body.Drag, body.Bounce, body.LockedMoves, body.LockedTurns) = (BodyKind.Kinematic, false, 1.2f, 0.8f, Axes.Z, Axes.X | Axes.Y);

    /// <param name="before">How many others it covers.</param>
    public static SceneObject Thing(string name, string picture, int before = 0)
    {
        var thing = new SceneObject(name);
        var look = thing.AddSprite(picture, 0, 0, Order + before).Object;
        look.LocalScale = new(BathHouse.Pixel);
        look.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (5, 0.025f, 2));
        return thing;
    }

    public static Template Prize(string name, string picture, float radius, Action<FlyHeroGameObstacle>? manner = null) => new(name, () =>
    {
        var prize = Thing(name, picture);
        prize.Add<BallShape>(b => (b.Trigger, b.Radius, b.Pickable) = (true, radius, false));
        prize.Add<FlyHeroGameObstacle>(o =>
        {
            (o.isPrize, o.magnetMultiplier, o.effectPlace, o.childToHide) = (true, 0.15f, prize, prize.Children[0]);
            (o.removeEffect, o.effectScale, o.bindEffectToSelf) = (Bursts.Tap, 0.6f, false);
            manner?.Invoke(o);
        });
        return prize;
    });
}
