/*
 * Computes notes and drum hits sample by sample, from sines and filtered noise, with no
 * recordings. Tune looks a recipe up in one of the two tables, by instrument name or by beat sign,
 * calls it and adds the returned mono samples to the wave, where volume and place are applied.
 * Pitch is in hertz, length in seconds. The recipes keep no state between calls; chance comes from
 * the caller's Random, so the order of calls decides which noise a note gets. Each recipe finishes
 * in Ends, which fades its edges in place.
 */
namespace Studio.Sound;

/// <summary>
/// Instruments as sums: each gives one note as samples. The family is one toy orchestra, wood, strings and little bells, so that all that is heard belongs together.
/// </summary>
static class Instruments
{
    const int Rate = Wave.Rate;

    /// <summary>
    /// Struck instruments ignore the asked length and ring for their own time; the others follow
    /// it. The marimba rings 1.1 s at 330 Hz and about 0.86 s at 660 Hz. Tune indexes by the name
    /// in the tune file, so an unknown name throws.
    /// </summary>
    public static readonly Dictionary<string, Func<double, double, Random, float[]>> All = new()
    {
        ["marimba"] = (pitch, _, chance) => Struck(pitch, 1.1 * Math.Pow(330 / pitch, 0.35), chance, (1, 1, 1), (3.98, 0.28, 0.28), (9.6, 0.1, 0.1)),
        ["bells"] = (pitch, _, chance) => Struck(pitch, 1.9, chance, (1, 1, 1), (2.76, 0.45, 0.6), (5.4, 0.25, 0.35), (8.9, 0.1, 0.2)),
        ["musicbox"] = (pitch, _, chance) => Struck(pitch, 1.4, chance, (1, 1, 1), (2.002, 0.3, 0.7), (3.01, 0.16, 0.4), (6.3, 0.08, 0.12)),
        ["ukulele"] = (pitch, length, chance) => Plucked(pitch, Math.Max(0.7, length * 1.5), 0.55, chance),
        ["bass"] = (pitch, length, chance) => Plucked(pitch, Math.Max(0.45, length * 1.15), 0.18, chance, 1.5),
        ["flute"] = Flute,
        ["pad"] = Pad,
        ["clarinet"] = (pitch, length, _) => Blown(pitch, length, n => n % 2 == 1 ? 1.0 / (n * n * 0.8 + 0.2) : 0.04 / n),
        ["tuba"] = (pitch, length, _) => Blown(pitch, length, n => 1.2 / (n * n * 0.5 + 0.5)),
        ["howl"] = (pitch, length, _) => Cries.Howl(pitch, length),
        ["accordion"] = (pitch, length, _) => Blown(pitch, length, n => 0.8 / Math.Pow(n, 1.5), 1.004),
    };

    /// <summary>Wood or metal under a mallet: partials (ratio, strength, share of the ring) that fade each in its own time.</summary>
    static float[] Struck(double pitch, double ring, Random chance, params (double Ratio, double Strength, double Share)[] partials)
    {
        // A partial with share 1 is down to e^-4.6, about 1%, after ring seconds; the extra 0.6
        // lets it sink below 0.1% before the array ends. A share above 1 would be cut off louder.
        var note = new float[(int)(ring * 1.6 * Rate)];
        foreach (var (ratio, strength, share) in partials)
        {
            // Partials too high for the sample rate would fold back as false tones. The bells' 8.9
            // partial drops out above about 1573 Hz.
            if (pitch * ratio > 14000) continue;
            var (step, fade) = (Math.Tau * pitch * ratio / Rate, Math.Exp(-4.6 / (ring * share * Rate)));
            var level = strength * 0.5;
            for (var i = 0; i < note.Length; i++, level *= fade) note[i] += (float)(Math.Sin(i * step) * level);
        }
        // The knock of the mallet.
        float dull = 0;
        // The knock lasts 12.5 ms and is written without a bounds check, so the note must be at
        // least that long.
        for (var i = 0; i < Rate / 80; i++)
        {
            dull += ((float)chance.NextDouble() - 0.5f - dull) * 0.35f;
            note[i] += dull * 0.5f * (1 - i / (Rate / 80f));
        }
        return Ends(note, 0.0006, 0.02);
    }

    /// <summary>A string: noise that runs round and round and loses its edge.</summary>
    static float[] Plucked(double pitch, double length, double bright, Random chance, double body = 1)
    {
        var note = new float[(int)((length + 0.1) * Rate)];
        var period = Rate / pitch;
        var line = new double[(int)period + 2];
        double soft = 0;
        for (var i = 0; i < line.Length; i++)
        {
            soft += (chance.NextDouble() * 2 - 1 - soft) * bright;
            line[i] = soft;
        }
        // A constant offset would pass the averaging in the loop unhindered and outlast the tone,
        // so it is taken out before the noise is scaled to a peak of 1.
        var mean = line.Average();
        var strongest = line.Max(x => Math.Abs(x - mean));
        for (var i = 0; i < line.Length; i++) line[i] = (line[i] - mean) / strongest;
        // Between two samples of the loop lies the true pitch.
        var whole = (int)(period - 0.5);
        // The loop's delay must equal the period: averaging two neighbours gives half a sample,
        // the queue whole samples, the all-pass filter the rest. A period of 100.3 splits into 0.5
        // + 99 + 0.8, with pass = 0.2 / 1.8.
        var rest = period - 0.5 - whole;
        var (pass, sum) = ((1 - rest) / (1 + rest), 0.0);
        double lastIn = 0, lastOut = 0, boxA = 0;
        // Loss per round, chosen so that the string falls to a thousandth after length * 1.6 * the
        // clamped factor. That factor is 2 at 150 Hz and stops at 0.6 from 500 Hz up, so low
        // strings ring longer.
        var fade = Math.Pow(0.001, period / Rate / (length * 1.6 * Math.Clamp(300 / pitch, 0.6, 2.2)));
        var queue = new double[whole];
        for (var i = 0; i < whole; i++) queue[i] = line[i];
        double before = 0;
        for (int i = 0, at = 0; i < note.Length; i++, at = (at + 1) % whole)
        {
            // Read before the slot is overwritten below: it holds the sample from one round ago.
            var out_ = queue[at];
            var mellow = (out_ + before) * 0.5 * fade;
            before = out_;
            var tuned = pass * mellow + lastIn - pass * lastOut;
            (lastIn, lastOut) = (mellow, tuned);
            queue[at] = tuned;
            // The wooden belly answers most around 250 Hz.
            boxA += (out_ - boxA) * 0.06;
            // The belly colours only the output and isn't fed back, so it changes neither tuning
            // nor decay.
            sum = out_ * 0.6 + boxA * 0.8 * body;
            note[i] = (float)sum * 0.6f;
        }
        return Ends(note, 0.001, 0.08);
    }

    static float[] Flute(double pitch, double length, Random chance)
    {
        var note = new float[(int)((length + 0.12) * Rate)];
        double phase = 0, breath = 0, slow = 0;
        for (var i = 0; i < note.Length; i++)
        {
            var t = (double)i / Rate;
            // The vibrato waits 0.15 s and reaches full depth a third of a second later, so short
            // notes stay straight.
            var sway = Math.Sin(Math.Tau * 5.2 * t) * Math.Min(1, Math.Max(0, t - 0.15) * 3);
            // The phase is summed up because the pitch moves; pitch * t would jump. A note starts
            // 1.2% flat, 440 Hz at about 434.7, and slides up within a few hundredths of a second.
            phase += Math.Tau * pitch * (1 + 0.004 * sway - 0.012 * Math.Exp(-t * 40)) / Rate;
            var noise = chance.NextDouble() * 2 - 1;
            breath += (noise - breath) * Math.Min(0.9, pitch * 6 / Rate);
            // Taking slow from breath leaves a band of noise without rumble; it is strongest at
            // the attack.
            slow += (breath - slow) * 0.02;
            var swell = 0.85 + 0.15 * sway;
            note[i] = (float)((Math.Sin(phase) + 0.22 * Math.Sin(2 * phase) + 0.06 * Math.Sin(3 * phase) + (breath - slow) * (0.07 + 0.35 * Math.Exp(-t * 45))) * 0.42 * swell);
        }
        return Ends(note, 0.045, 0.1);
    }

    static float[] Pad(double pitch, double length, Random chance)
    {
        var note = new float[(int)((length + 0.8) * Rate)];
        // Three slightly detuned voices beat against each other, at 440 Hz up to about three times
        // a second.
        foreach (var detune in new[] { 0.9965, 1, 1.0036 })
        {
            var begin = chance.NextDouble() * Math.Tau;
            for (var n = 1; n <= 5; n++)
            {
                var (step, strength) = (Math.Tau * pitch * detune * n / Rate, 0.16 / (n * n));
                // Shifting overtone n by begin * n moves the whole voice in time and keeps its
                // wave shape.
                for (var i = 0; i < note.Length; i++) note[i] += (float)(Math.Sin(begin * n + i * step) * strength);
            }
        }
        return Ends(note, 0.35, 0.75);
    }

    /// <summary>
    /// strength gives the level of overtone n, counted from 1. A second above 0 is the frequency
    /// ratio of another reed: 1.004 beats 1.76 times a second at 440 Hz.
    /// </summary>
    static float[] Blown(double pitch, double length, Func<int, double> strength, double second = 0)
    {
        var note = new float[(int)((length + 0.06) * Rate)];
        for (var n = 1; n <= 11 && pitch * n < 9000; n++)
            foreach (var tune in second > 0 ? new[] { 1, second } : [1])
            {
                var (step, level) = (Math.Tau * pitch * tune * n / Rate, strength(n) * 0.4 / (second > 0 ? 1.6 : 1));
                for (var i = 0; i < note.Length; i++) note[i] += (float)(Math.Sin(i * step) * level);
            }
        return Ends(note, 0.025, 0.05);
    }

    /// <summary>Soft edges, so that nothing clicks.</summary>
    public static float[] Ends(float[] note, double attack, double release, int rate = Rate)
    {
        // At least one attack sample avoids dividing by zero; a release longer than the note is
        // cut to its length. With attack 0.001 at rate 48000, a is 48 and sample 24 is halved.
        var (a, r) = (Math.Max(1, (int)(attack * rate)), Math.Min(note.Length, (int)(release * rate)));
        for (var i = 0; i < a && i < note.Length; i++) note[i] *= (float)(0.5 - 0.5 * Math.Cos(Math.PI * i / a));
        for (var i = 0; i < r; i++) note[^(i + 1)] *= (float)(0.5 - 0.5 * Math.Cos(Math.PI * i / r));
        return note;
    }
}

/// <summary>Everything that is beaten, shaken and brushed.</summary>
static class Drums
{
    const int Rate = Wave.Rate;

    /// <summary>
    /// Signs are case-sensitive. Tune skips a sign that isn't here, which is how "-" becomes a
    /// rest.
    /// </summary>
    public static readonly Dictionary<char, Func<Random, float[]>> All = new()
    {
        ['k'] = _ => Skin(150, 48, 0.28),                                  // a soft big drum
        ['t'] = _ => Skin(260, 150, 0.2),                                  // a small one
        ['s'] = c => Brush(c, 0.09, 0.18, 0.5),                            // shaker
        ['S'] = c => Brush(c, 0.16, 0.18, 0.9),                            // shaker, accented
        ['c'] = Clap,
        ['w'] = _ => Wood(820), ['W'] = _ => Wood(1100),                   // wood blocks
        ['i'] = _ => Wood(4200, 0.5, 2.6),                                 // triangle
    };

    static float[] Skin(double from, double to, double length)
    {
        var hit = new float[(int)(length * 1.4 * Rate)];
        double phase = 0;
        for (var i = 0; i < hit.Length; i++)
        {
            var t = (double)i / Rate;
            // The pitch drops from from towards to: the big drum starts at 150 Hz and is near 85
            // Hz after 26 ms.
            phase += Math.Tau * (to + (from - to) * Math.Exp(-t * 38)) / Rate;
            hit[i] = (float)(Math.Sin(phase) * Math.Exp(-t * 4.6 / length) * 0.95);
        }
        return Instruments.Ends(hit, 0.001, 0.02);
    }

    static float[] Brush(Random chance, double length, double bright, double level)
    {
        var hit = new float[(int)(length * Rate)];
        double low = 0, last = 0;
        for (var i = 0; i < hit.Length; i++)
        {
            var noise = chance.NextDouble() * 2 - 1;
            low += (noise - low) * 0.55;
            // Subtract before last moves on: the difference is the high-pass. bright must stay
            // below 1, or the doubled factor makes this filter run away.
            var high = low - last;
            last += (low - last) * bright * 2;
            var t = i / (double)hit.Length;
            // The power pulls the peak forward to about a fifth of the length, 19 ms for the plain
            // shaker.
            hit[i] = (float)(high * Math.Sin(Math.PI * Math.Pow(t, 0.45)) * level * 0.55);
        }
        return Instruments.Ends(hit, 0.002, 0.01);
    }

    static float[] Clap(Random chance)
    {
        var hit = new float[(int)(0.2 * Rate)];
        double band = 0, speed = 0;
        for (var i = 0; i < hit.Length; i++)
        {
            var t = (double)i / Rate;
            // Hands never meet quite together.
            var hands = Math.Exp(-t * 260) + (t > 0.011 ? Math.Exp(-(t - 0.011) * 260) : 0) + (t > 0.021 ? Math.Exp(-(t - 0.021) * 38) : 0);
            // A damped spring driven by noise: band pulls back, 0.22 brakes. The factors act per
            // sample, so another Rate would shift the clap's tone.
            speed += ((chance.NextDouble() * 2 - 1) * hands - band) * 0.16 - speed * 0.22;
            band += speed * 0.16;
            hit[i] = (float)(speed * 1.6);
        }
        return Instruments.Ends(hit, 0.0005, 0.02);
    }

    static float[] Wood(double pitch, double length = 0.07, double second = 1.47)
    {
        var hit = new float[(int)(length * 2 * Rate)];
        for (var i = 0; i < hit.Length; i++)
        {
            var t = (double)i / Rate;
            // second is a ratio to pitch: the triangle's 2.6 puts its upper tone at 10920 Hz.
            hit[i] = (float)((Math.Sin(Math.Tau * pitch * t) + 0.5 * Math.Sin(Math.Tau * pitch * second * t)) * Math.Exp(-t * 4.6 / length) * 0.4);
        }
        return Instruments.Ends(hit, 0.0005, 0.01);
    }
}
