/*
 * Plants a row of pictures along a joined road, from the level ground of the start to 60 beyond
 * the finish line. Plant walks along x, asks the road for the place and slope, and takes the next
 * entry from the table of the skin. Each thing gets a trigger box and a Springy, which
 * SwayingSweet pokes when another trigger touches it.
 */
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.GrumboAppRace.Road;

/// <summary>What grows and stands beside the road: sweets by day, the things of a fair at dusk. They sway when a truck passes, and bend under a finger.</summary>
static class Roadside
{
    /// <summary>
    /// Lower than the ground's -20, so that the road covers the feet, which are sunk by 0.14.
    /// </summary>
    const int Order = -40;

    static readonly (string Picture, string Sound, float Size)[] Sweets =
    [
        (Pictures.LollyPink, Sounds.Boing_1, 1), (Pictures.GumGreen, Sounds.Squeak_1, 1), (Pictures.CupcakeMint, Sounds.Bubble_1, 1), (Pictures.CandyCane, Sounds.Flower_3, 1),
        (Pictures.LollyBlue, Sounds.Boing_2, 1), (Pictures.GumRed, Sounds.Squeak_2, 1), (Pictures.CookieHouse, Sounds.Knock_1, 1), (Pictures.LollyLemon, Sounds.Boing_3, 1),
        (Pictures.GumViolet, Sounds.Bubble_2, 1), (Pictures.CupcakeBerry, Sounds.Bubble_3, 1),
    ];

    static readonly (string Picture, string Sound, float Size)[] Fair =
    [
        (Pictures.LampPost, Sounds.Flower_3, 0.9f), (Pictures.CandyFloss, Sounds.Bubble_1, 0.8f), (Pictures.BalloonBunch, Sounds.Squeak_1, 0.9f), (Pictures.LampPost, Sounds.Flower_1, 0.9f),
        (Pictures.PopcornCart, Sounds.Boing_1, 0.8f), (Pictures.BalloonBunch, Sounds.Squeak_2, 0.8f),
    ];

    /// <summary>Houses and carts need level ground.</summary>
    static readonly string[] Wide = [Pictures.CookieHouse, Pictures.PopcornCart];

    /// <summary>
    /// Needs the joined road with its finish controller, because Finish is float.MaxValue until
    /// then and the loop runs up to it.
    /// </summary>
    public static void Plant(Grumbo_roadGenerator road, Grumbo_trackSkin skin)
    {
        var kinds = skin == Grumbo_trackSkin.Lunapark ? Fair : Sweets;
        var i = 0;
        for (var x = road.Road[0].StartPoint.X + 32; x < road.Finish + 60; x += World.Looks.Float(5, 13))
        {
            var place = road.At(x, out var slope);
            // The index moves on even if the thing is then left out: a CookieHouse on a slope of
            // 12 leaves a gap, and the next place gets LollyLemon.
            var (picture, sound, size) = kinds[i++ % kinds.Length];
            if (Wide.Contains(picture) && MathF.Abs(slope) > 9) continue;
            var thing = new SceneObject(picture, road.trackParent) { Position = place - new Vector3(0, 0.14f, 0), Angles = new(0, 0, slope * 0.5f), LocalScale = new(size * World.Looks.Float(0.75f, 1.15f)) };
            thing.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), Order));
            thing.Add<FlatBox>(b => b.Trigger = true);
            thing.Add<Springy>(s => s.Sound = Media.Find<Sound>(sound));
            thing.Add<SwayingSweet>();
        }
    }
}
