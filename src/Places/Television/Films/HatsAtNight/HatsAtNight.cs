using Game.Animation;
using Game.Video;
using Places.Television.Films.Shared;

namespace Places.Television.Films.HatsAtNight;

/// <summary>Hats dance whenever Zimble turns his back.</summary>
public sealed partial class HatsAtNight : PuppetFilm
{
    const float Floor = -3.5f, Head = 2.3f, Crown = 3.55f, ZimbleX = -4.3f, ZimbleSize = 4.1f;
    /// <summary>How far he turns: he looks at the hats, at the child, or away from the hats.</summary>
    const float ToHats = 122, ToChild = 180, Away = 236;

    /// <summary>In this order they climb on top of each other, so that each face is seen.</summary>
    static readonly int[] Stack = [2, 3, 4, 0, 1];

    /// <summary>How much higher the next hat lies on this one is its thickness.</summary>
    sealed record Hat(SceneObject Thing, Beat Dance, PuppetFace Face, SceneObject Home, float Thick);

    Hat[] hats = null!;
    SceneObject[] stands = null!;
    Beat[] standDances = null!;
    PuppetFace[] woods = null!;
    SceneObject root = null!, zimble = null!;
    Dial side = null!;
    ParticleSource sparks = null!;

    protected override void Build()
    {
        Score(Sounds.HatsAtNightTune);
        Shine("#FFF0D2", "#7FA5B4");
        Show(Pictures.HatRoom, 0, 0.2f, -100);
        stands = [.. Enumerable.Range(0, 5).Select(i => Thing($"Stand {i + 1}", -1.65f + i * 1.85f, Floor))];
        standDances = [.. stands.Select(stand => Dancer(stand, 0.45f, 8))];
        woods = [.. standDances.Select((dance, i) =>
        {
            Show(Pictures.HatStand, 0, 0, 10, 1, dance.Object);
            var face = Face(dance.Object, 0, 2, 14, "#E8AE70", 0.42f, 0.5f, 0.42f, 0.4f);
            Appear(WoodAwake, face.Object);
            Vanish(56.2f, face.Object);
            return face;
        })];
        hats =
        [
            Put(0, Pictures.HatParty, "#AC70EE", 0.72f, 0.34f, 0.4f, 0.95f), Put(1, Pictures.HatCrown, "#FFDC6B", 0.62f, 0.42f, 0.5f, 0.62f), Put(2, Pictures.TopHat, "#6350B8", 1.15f, 0.5f, 0.6f, 1.45f),
            Put(3, Pictures.HatChef, "#F4F5FC", 1.12f, 0.46f, 0.56f, 1.75f), Put(4, Pictures.HatStraw, "#FBDE8E", 0.82f, 0.42f, 0.5f, 1.05f)
        ];

        root = Thing("Root", ZimbleX, Floor);
        zimble = Friend(CharacterNamesEnum.Zimble, 0, 0, 40, ZimbleSize, root);
        side = Dial(ToHats, turn => zimble.LocalAngles = new(0, turn, 0));
        sparks = Pieces(0, 0, 190, Pictures.LittleStar, "#FFF3B0 #FFFFFF #FF9EB8", (0.25f, 0.5f), 0.5f);

        Midnight();
        FirstDance();
        Tower();
        Test();
        Climb();
        Together();
        Stands();
        End(57);
    }

    Hat Put(int number, string picture, string skin, float eyesAt, float eyes, float apart, float thick)
    {
        var thing = Thing($"Hat {number + 1}", stands[number].LocalPosition.X, Floor + Head);
        thing.LocalScale = new(0.8f);
        var layer = 60 + Array.IndexOf(Stack, number) * 14;
        // Zimble is solid: the whole hat must be before him, not only its pictures.
        thing.Position = thing.Position with { Z = layer * -0.1f };
        var dance = Dancer(thing, 0.4f, 12);
        Show(picture, 0, 0, layer, 1, dance.Object);
        var face = Face(dance.Object, 0, eyesAt, layer + 2, skin, eyes, apart, 0.36f, 0.34f);
        return new(thing, dance, face, stands[number], thick * 0.8f);
    }
}
