namespace Studio.Sound;

// A brush full of paint, a finger of light, and a camera. Both hum a middle c, and the game plays them higher for other colours.
static partial class Effects
{
    const double MiddleC = 261.5;

    /// <summary>Somebody hums while he paints, and the hairs of the brush whisper.</summary>
    static Wave PaintHum()
    {
        var wave = Hum(2, n => n switch { 1 => 1, 2 => 0.55, 3 => 0.3, 4 => 0.1, 5 => 0.06, _ => 0 });
        for (var i = 0; i < 24; i++) wave.Add(Air(1500 + i * 7 % 5 * 160, 1300 + i * 5 % 7 * 130, 0.2, 0.2 + i % 3 * 0.05), i / 12.0, loop: true);
        return wave.InRoom(0.12, 0.6, loop: true).Level(0.5);
    }

    /// <summary>A wet finger goes round the rim of a glass.</summary>
    static Wave LightHum() => Hum(4, n => n switch { 2 => 1, 4 => 0.16, 6 => 0.1, 1 => 0.1, _ => 0 }).InRoom(0.7, 1, loop: true).Level(0.5);

    /// <summary>Three voices that drift apart a little and meet again. All make whole waves, so that the end meets the beginning.</summary>
    static Wave Hum(int seconds, Func<int, double> strength)
    {
        var voice = new float[seconds * Rate];
        var rounds = (int)(MiddleC * seconds);
        for (var i = 0; i < voice.Length; i++)
        {
            var (t, sum) = (i / (double)voice.Length, 0.0);
            for (var apart = -1; apart <= 1; apart++)
                for (var n = 1; n <= 6; n++) if (strength(n) is > 0 and var loud) sum += loud * Math.Sin(Math.Tau * (rounds + apart) * n * t + n * apart);
            voice[i] = (float)(sum * 0.2);
        }
        var wave = new Wave(seconds);
        wave.Add(voice, 0, loop: true);
        return wave;
    }

    /// <summary>A full brush comes down.</summary>
    static Wave PaintTouch(double up) => Mix(0.26, (0, Slide(240 * up, 130 * up, 0.07, 0.6)), (0.01, Air(900 * up, 2300 * up, 0.12, 0.55)), (0.05, Slide(420 * up, 900 * up, 0.05, 0.3)));
    static Wave PaintBlob(double up) => Mix(0.3, (0, Slide(170 * up, 420 * up, 0.07, 0.9)), (0.05, Air(1800, 900, 0.06, 0.3)), (0.08, Slide(380 * up, 620 * up, 0.05, 0.35)));
    static Wave LightTouch(int key) => Mix(1.6, (0, Quiet(Note("bells", key, 1.2), 0.5)), (0.06, Quiet(Note("musicbox", key + 7, 0.8), 0.3)), (0.13, Quiet(Note("bells", key + 12, 0.8), 0.2)));

    /// <summary>A pigeon says that this is a good colour.</summary>
    static Wave Coo(double up) => Mix(1, (0, Purr(210 * up, 260 * up, 0.16, 22, 0.6)), (0.2, Purr(270 * up, 330 * up, 0.2, 24, 0.9)), (0.42, Purr(320 * up, 215 * up, 0.34, 22, 0.8)));

    /// <summary>The shutter, and the wheel that winds on the film.</summary>
    static Wave Shutter() => Mix(0.75, [(0, Knock(1900, 0.012)), (0, Air(3800, 2600, 0.03, 0.8)), (0.09, Knock(1300, 0.02)), (0.09, Air(2800, 1700, 0.04, 0.6)), .. Ticks(9, 0.032, 1.03).Select(t => (t.At + 0.26, t.Voice))]);
}
