using Game.Effects;
using Places.Games.Arcade.FlyHeroGame.Air;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>What the things in any sky are made of.</summary>
static class FlyingThings
{
    const int Order = 10;

    static readonly AnimatorPlan Lid = AnimatorPlan.Answers("Basket", new Clip("Open", 0.7f)
        .Key(0, Pose.Rest).Key(0.12f, "Self squash.16").Key(0.26f, "Lid z96, Self squash-.12", Ease.QuadOut).Event(0.22f, "Open").Key(0.4f, "Lid z84, Self squash.05").Key(0.7f, "Lid z90"));

    /// <summary>It hangs in the air until somebody pushes it, and then drifts away.</summary>
    public static void Floating(Body body)
    {
        body.Kind = BodyKind.Kinematic;
        body.Gravity = false;
        body.Drag = 1.2f;
        body.Bounce = 0.8f;
        body.LockedMoves = Axes.Z;
        body.LockedTurns = Axes.X | Axes.Y;
    }

    /// <param name="before">How many others it covers.</param>
    public static SceneObject Thing(string name, string picture, int before = 0)
    {
        var thing = new SceneObject(name);
        var look = thing.AddSprite(picture, 0, 0, Order + before).Object;
        look.LocalScale = new(Scenery.Pixel);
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

    /// <summary>Full of stars. Its lid is on a hinge.</summary>
    public static Template Chest(string picture, string lidPicture, Template star) => new(picture, () =>
    {
        var chest = new SceneObject("Chest");
        chest.AddSprite(picture, 0, -0.5f, Order).Object.LocalScale = new(Scenery.Pixel);
        var lid = new SceneObject("Lid", chest) { LocalPosition = new(-0.6f, 0.38f, 0) };
        lid.AddSprite(lidPicture, 0, 0, Order + 1).Object.LocalScale = new(Scenery.Pixel);
        chest.Add<BoxShape>(b => (b.Trigger, b.Size, b.Pickable) = (true, new(1.2f, 1, 1), false));
        chest.Add<Animator>(a => a.Plan = Lid);
        chest.Add<FlyHeroGameTreasureChest>(c =>
        {
            (c.itemStartPosition, c.itemDefaultAimPosition) = (chest, new("Ahead", chest) { LocalPosition = new(3.4f, 0.3f, 0) });
            (c.items, c.openEffect) = ([star], Bursts.Stars);
        });
        return chest;
    });
}
