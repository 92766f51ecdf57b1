namespace Game.Edu.Places;

/// <summary>How an animal gets to its seat: heavy ones jump in, quick ones run past it.</summary>
static class Arrival
{
    /// <summary>Seconds, as many as its slot takes for the way.</summary>
    const float Time = 1;

    /// <summary>Where it is at a share of the way, beside its slot, and how far it has turned.</summary>
    delegate (float Right, float Up, float Turn) Way(float share);

    static readonly Dictionary<string, (Way Way, string Begins, string Lands)> Kinds = new(StringComparer.Ordinal)
    {
        ["Animals/Hippo"] = (share => (0, 2.6f * Calc.Arc(share), 0), Sounds.Jump, Sounds.Thud_2),
        ["Animals/Ostrich"] = (share => (0, 1.5f * Calc.Arc(share), -360 * share), Sounds.Boing_2, Sounds.Land),
        ["Animals/Gazelle"] = (share => (0, 0.9f * MathF.Abs(MathF.Sin(share * 3 * MathF.PI)), 0), Sounds.Boing_1, Sounds.Step_2),
        ["Animals/Cheetah"] = (share => (2.6f * Calc.Arc(share), 0, -14 * MathF.Sin(share * MathF.Tau)), Sounds.Whoosh_2, Sounds.Squeak_2),
        ["Animals/Hyena"] = (share => (0, 0.5f * Calc.Arc(share), -720 * share), Sounds.Giggle_1, Sounds.Land)
    };

    public static void Put(SceneObject item, string? kind)
    {
        if (!Kinds.TryGetValue(kind ?? "", out var arrives)) return;
        var (shown, voice) = (item.Shown(), item.Get<Speaker>() ?? item.Add<Speaker>());
        voice.PlayOnce(Media.Find<Sound>(arrives.Begins), 0.6f);
        shown.Value(0, 1, Time, share =>
        {
            var (right, up, turn) = arrives.Way(share);
            (shown.LocalPosition, shown.LocalAngles) = (new(right, up, 0), new(0, 0, turn));
        }).Ease(Ease.Linear).Then(() =>
        {
            shown.Punch(new Vector3(0.2f, -0.24f, 0), 0.6f);
            voice.PlayOnce(Media.Find<Sound>(arrives.Lands), 0.6f);
        });
    }

    /// <summary>It stands in its slot again.</summary>
    public static void End(SceneObject item)
    {
        var shown = item.Shown();
        shown.StopMotion();
        (shown.LocalPosition, shown.LocalAngles) = (default, default);
    }
}
