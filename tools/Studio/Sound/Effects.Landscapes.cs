/*
 * Maps sound names to functions, so that a sound is computed when its function is called and not
 * when the table is made. The rounds go through Around, which lays timed voices into one looping
 * wave, and the single calls at the end of the table go through Mix. Every and By supply the
 * times, one in even steps and the other by seeded chance. Row melts a short phrase into one
 * array, so that a chirp or a coo can be placed like a single voice.
 */
namespace Studio.Sound;

/// <summary>What one hears outdoors and at home when nobody speaks: quiet rounds without a seam, mostly silence. And who answers a finger there.</summary>
static partial class Effects
{
    /// <summary>
    /// The first number given to Around is the length of the round, and the numbers in its voices
    /// are tuned to it. In SavannahLoop, Every(0.5, 8) gives 16 gusts, and the sine over i / 16
    /// lets them swell from 0.35 at the first to 1 at the ninth and sink again, so the last gust
    /// meets the first at nearly the same strength. If the round gets longer, the 16 has to grow
    /// with it.
    /// </summary>
    static Dictionary<string, Func<Wave>> Landscapes() => new()
    {
        ["CricketsLoop"] = () => Around(6, Every(0.62, 6, i => Chirp(4300, 4)).Concat(Every(0.75, 6, i => Chirp(3700, 3)).Select(c => (c.At + 0.3, Quiet(c.Voice, 0.5))))),
        // Drops and little whirls between stones.
        ["StreamLoop"] = () => Around(6, By(150, 6, 3, chance => Slide(380 + 700 * chance, 620 + 1300 * chance, 0.03 + 0.05 * (1 - chance), 0.12 + 0.2 * chance))),
        // Dry grass in the wind, and a dove.
        ["SavannahLoop"] = () => Around(8, Every(0.5, 8, i => Quiet(Air(2200 + i % 3 * 300, 3600, 0.7, 0.22), 0.35 + 0.65 * Math.Pow(Math.Sin(Math.PI * i / 16), 2))).Append((2.1, Coos(1.2))).Append((5.6, Coos(1.35)))),
        ["JungleLoop"] = () => Around(8, Every(0.16, 8, i => Quiet(Air(4600, 4200, 0.06, 0.2), i % 10 < 6 ? 1 : 0.2))
            .Concat([(0.8, Whoop(620, 3)), (4.2, Whoop(760, 4)), (6.4, Quiet(Whoop(500, 2), 0.6)), (2.6, Slide(2400, 3300, 0.12, 0.16, 2)), (2.78, Slide(3200, 2200, 0.2, 0.16, 2))])),
        ["FrogsLoop"] = () => Around(7, new[] { (0.3, 190.0), (0.75, 190), (1.9, 145), (3.1, 230), (3.45, 230), (4.6, 145), (5.5, 190), (6.1, 265) }.Select(f => (f.Item1, Purr(f.Item2, f.Item2 * 1.3, 0.2, 34, 0.4)))
            .Concat(By(9, 7, 6, chance => Slide(500 + 500 * chance, 1300 + 700 * chance, 0.05, 0.2)))),
        ["BeesLoop"] = () => Around(6, [(0, Hum(205, 2.6)), (2.2, Hum(236, 2.2)), (3.9, Hum(190, 2.4))]),
        ["ForestLoop"] = () => Around(8, [(0.5, Pecks(9)), (4.6, Pecks(7)), (2.4, Slide(2700, 3300, 0.09, 0.2)), (2.52, Slide(3200, 2500, 0.16, 0.2)), (3.2, Slide(2700, 3300, 0.09, 0.14)), (3.32, Slide(3200, 2500, 0.16, 0.14)), (6.4, Slide(2100, 2300, 0.3, 0.1)), (6.8, Slide(2500, 1900, 0.35, 0.1))]),
        // Wood that cracks.
        ["FireLoop"] = () => Around(6, By(70, 6, 5, chance => Air(1500 + 2500 * chance, 900 + 900 * chance, 0.008 + 0.02 * chance, 0.25 + 0.7 * chance * chance)).Concat(Every(0.5, 6, i => Air(190, 240, 0.6, 0.35)))),
        ["ClockLoop"] = () => Around(2, [(0, Knock(1500, 0.014)), (0.5, Quiet(Knock(1180, 0.014), 0.8)), (1, Knock(1500, 0.014)), (1.5, Quiet(Knock(1180, 0.014), 0.8))]),
        // A bicycle, steps, pigeons on a roof, and a clock tower far away.
        ["TownLoop"] = () => Around(8, [(0.6, Quiet(Bell(96, 0.3), 0.35)), (0.75, Quiet(Bell(96, 0.5), 0.35)), (2.2, Coos(0.8)), (3.4, Coos(0.8)), (5, Quiet(Bell(67, 1.6), 0.4)), (6.4, Quiet(Bell(64, 1.6), 0.4)), .. Every(0.42, 3, i => Quiet(Knock(i % 2 == 0 ? 420 : 380, 0.03), 0.3)).Select(s => (s.At + 3.9, s.Voice))]),
        ["GullsLoop"] = () => Around(8, [.. new[] { (0.4, 1.0), (0.85, 1), (1.25, 0.95), (4.3, 1.2), (4.7, 1.15), (6.6, 0.85) }.SelectMany(g => new[] { (g.Item1, Slide(1150 * g.Item2, 1650 * g.Item2, 0.1, 0.22, 3)), (g.Item1 + 0.09, Slide(1650 * g.Item2, 980 * g.Item2, 0.26, 0.24, 3)) })]),

        ["Foghorn"] = () => Mix(1.8, (0, Quiet(Note("tuba", 40, 1.1), 0.9)), (0, Quiet(Note("accordion", 47, 1.1), 0.4)), (0.05, Air(500, 300, 1.1, 0.2))),
        ["OwlHoot"] = () => Mix(1.2, (0, Quiet(Note("flute", 65, 0.14), 0.8)), (0.3, Quiet(Note("flute", 64, 0.1), 0.6)), (0.44, Quiet(Note("flute", 65, 0.42), 0.9))),
        ["Cuckoo"] = () => Mix(0.9, (0, Quiet(Note("flute", 79, 0.16), 0.9)), (0.3, Quiet(Note("flute", 75, 0.26), 0.9))),
        ["SnowSlides"] = () => Mix(0.9, (0, Air(2600, 900, 0.4, 0.5)), (0.3, Air(900, 250, 0.25, 0.9)), (0.34, Slide(150, 60, 0.16, 0.8)), (0.46, Quiet(Slide(130, 60, 0.14, 0.6), 0.6)))
    };

    /// <summary>
    /// Voices may run past the end: the last savannah gust starts at 7.5 and lasts 0.7 in a round
    /// of 8. That is why both Add and InRoom are told of the loop. Level comes last, so that it
    /// acts on the voices and the room together.
    /// </summary>
    static Wave Around(double seconds, IEnumerable<(double At, float[] Voice)> voices)
    {
        var wave = new Wave(seconds);
        foreach (var (at, voice) in voices) wave.Add(voice, at, loop: true);
        return wave.InRoom(0.2, 1.2, loop: true).Level(0.4);
    }

    /// <summary>
    /// The count is rounded down, and voice gets the index, not the time. Every(0.62, 6) gives 9
    /// voices, the last at 4.96, so the pause across the seam is longer than the others unless step
    /// divides until. The sequence is lazy: going through it twice computes the voices twice.
    /// </summary>
    static IEnumerable<(double At, float[] Voice)> Every(double step, double until, Func<int, float[]> voice) => Enumerable.Range(0, (int)(until / step)).Select(i => (i * step, voice(i)));

    /// <summary>So many, at any time.</summary>
    static IEnumerable<(double At, float[] Voice)> By(int count, double seconds, int seed, Func<double, float[]> voice)
    {
        var chance = new Random(seed);
        // Each voice takes two draws, first its time, then the number from 0 up to 1 that shapes
        // it. ToList makes them once, so that a second pass can't draw new ones.
        return Enumerable.Range(0, count).Select(_ => (chance.NextDouble() * seconds, voice(chance.NextDouble()))).ToList();
    }

    /// <summary>Several voices as one.</summary>
    static float[] Row(double seconds, IEnumerable<(double At, float[] Voice)> voices)
    {
        // The length is that of the whole phrase, pauses included, and must hold the last voice.
        // No voice gets a side here, and just the left channel is handed on.
        var wave = new Wave(seconds);
        foreach (var (at, voice) in voices) wave.Add(voice, at);
        return wave.Left;
    }

    static float[] Chirp(double pitch, int times) => Row(0.2, Enumerable.Range(0, times).Select(i => (i * 0.04, Slide(pitch, pitch * 0.99, 0.026, 0.2))));
    /// <summary>
    /// Each whoop starts at the same pitch and climbs higher than the one before: from 620 to 930,
    /// then 1004, then 1079. Five fit into the 1.2 seconds.
    /// </summary>
    static float[] Whoop(double pitch, int times) => Row(1.2, Enumerable.Range(0, times).Select(i => (i * 0.22, Slide(pitch, pitch * (1.5 + i * 0.12), 0.13, 0.22, 2))));
    /// <summary>
    /// Loudness falls by 0.03 a peck, so the ninth has 0.26. It would drop below zero from the
    /// eighteenth on.
    /// </summary>
    static float[] Pecks(int times) => Row(0.8, Enumerable.Range(0, times).Select(i => (i * 0.06, Quiet(Knock(820, 0.025), 0.5 - i * 0.03))));
    static float[] Coos(double up) => Row(1.1, [(0, Slide(330 * up, 410 * up, 0.16, 0.18, 2)), (0.2, Slide(420 * up, 350 * up, 0.34, 0.22, 2)), (0.62, Slide(340 * up, 320 * up, 0.16, 0.14, 2))]);

    /// <summary>Flies past.</summary>
    static float[] Hum(double pitch, double seconds)
    {
        var voice = Slide(pitch, pitch * 0.9, seconds, 0.4, 7);
        // The squared sine starts at zero, is full in the middle and ends close to zero, with half
        // the strength at a quarter of the way. So the voice can begin and end inside a round
        // without a click.
        for (var i = 0; i < voice.Length; i++) voice[i] *= (float)Math.Pow(Math.Sin(Math.PI * i / voice.Length), 2);
        return voice;
    }
}
