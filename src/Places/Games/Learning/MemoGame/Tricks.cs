using Game.Play.Kit;

namespace Places.Games.Learning.MemoGame;

/// <summary>What two pictures do when they have found each other. They leave their cards for it and come back.</summary>
static class Tricks
{
    const float Seconds = 1.8f;

    /// <summary>Where a picture is at a share of the time: away from its card, how large, how far turned.</summary>
    /// <param name="to">From its card to the other one.</param>
    /// <param name="side">1 for the first picture, -1 for the second one.</param>
    delegate (Vector2 Away, float Size, float Turn) Trick(float share, Vector2 to, int side);

    static readonly (string Sound, Trick Does)[] All =
    [
        // They jump over each other, sit on the wrong card for a moment and go home.
        (Sounds.Boing_1, (t, to, side) => (to * There(t) + Across(to) * (MathF.Sin(There(t) * MathF.PI) * 0.45f), 1 + 0.15f * MathF.Sin(There(t) * MathF.PI), There(t) * 360 * side)),
        (Sounds.SlideUp, (t, _, side) => (default, 1 + 0.75f * Bow(t), MathF.Sin(t * 30) * 6 * side * Bow(t))),
        (Sounds.Sparkle, (t, _, side) => (new(0, 0.1f * Bow(t)), t is > 0.25f and < 0.6f ? 0 : t < 0.25f ? 1 - t * 4 : MathF.Min(1, Ease.BackOut.At((t - 0.6f) / 0.4f)), t * 360 * side)),
        (Sounds.WheelSpin, (t, _, side) => (new(0, MathF.Abs(MathF.Sin(t * MathF.PI * 3)) * 0.14f), 1, Ease.QuadBoth.At(t) * 1080 * side)),
        // They meet in the middle and whirl around each other.
        (Sounds.Whoosh_1, (t, to, side) => (to * (0.5f * Bow(t)) - Round(to, t) * (0.3f * Bow(t)), 1, t * 720)),
        (Sounds.Squeak_1, (t, _, side) => (new(MathF.Sin(t * MathF.PI * 6) * 0.1f * side, MathF.Abs(MathF.Sin(t * MathF.PI * 6)) * 0.08f), 1, MathF.Sin(t * MathF.PI * 6) * 16)),
        (Sounds.Deflate, (t, _, side) => (new Vector2(MathF.Sin(t * MathF.Tau * 2) * 0.3f, MathF.Sin(t * MathF.Tau * 3) * 0.16f) * Bow(t) * side, 1 + 0.3f * Bow(t), MathF.Sin(t * 20) * 40 * Bow(t))),
    ];

    /// <summary>All of them in turn.</summary>
    static int next;

    public static void Next(MemoGameCard one, MemoGameCard other)
    {
        var (sound, does) = All[next++ % All.Length];
        var way = (other.Object.Position - one.Object.Position).Flat();
        one.Object.PlayOnce(sound!);
        Play(one, way, 1);
        Play(other, -way, -1);

        void Play(MemoGameCard card, Vector2 to, int side)
        {
            var picture = card.Sprite.Object;
            var home = picture.LocalPosition;
            picture.Value(0, 1, Seconds, share =>
            {
                var (away, size, turn) = does(share, to, side);
                // Before all other cards.
                (picture.LocalPosition, picture.LocalScale, picture.LocalAngles) = (home + away.Deep(share is > 0 and < 1 ? -1 : 0), new(size), new(0, 0, turn));
            }).Ease(Ease.Linear);
        }
    }

    /// <summary>From 0 to 1 and back.</summary>
    static float Bow(float share) => MathF.Sin(share * MathF.PI);
    /// <summary>There in the first third of the time, and home in the last one.</summary>
    static float There(float share) => Ease.SineBoth.At(Calc.Clamp01(share < 0.5f ? share * 3 : (1 - share) * 3));
    static Vector2 Across(Vector2 way) => Vector2.Normalize(new(-way.Y, way.X));
    static Vector2 Round(Vector2 way, float share)
    {
        var (sin, cos) = MathF.SinCos(share * MathF.Tau * 2);
        var ahead = Vector2.Normalize(way);
        return ahead * cos + new Vector2(-ahead.Y, ahead.X) * sin;
    }
}
