using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;
using Microsoft.ML.OnnxRuntime;

namespace Studio.Voices;

/// <summary>A speech model: sounds go in, samples come out. Several lines can be spoken at the same time.</summary>
sealed class EnglishSpeaker(string folder) : ISpeaker
{
    const int Style = 256, Frame = Spoken.Rate / 200, Millisecond = Spoken.Rate / 1000;
    /// <summary>In seconds: the model counts in such steps, and what it says is heard three of them before the time it tells.</summary>
    const double Step = 0.025, Early = 3 * Step;
    /// <summary>Sounds that have no voice of their own.</summary>
    const string Voiceless = "ptkfθsʃʧh";
    const string Lengths = "/encoder/Clip_output_0", Pitch = "/encoder/Reshape_output_0", BentPitch = "/encoder/Reshape_output_B";

    readonly EnglishWords words = new(folder);
    readonly Dictionary<char, long> numbers = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, "letters.json"))).RootElement.GetProperty("vocab").EnumerateObject()
        .ToDictionary(letter => letter.Name[0], letter => letter.Value.GetInt64());
    // Many lines at once use the cores better than many threads for one line.
    readonly Lazy<InferenceSession> model = new(() => new(Open(Path.Combine(folder, "model.onnx")), new SessionOptions { IntraOpNumThreads = 1 }));

    public string Read(Clip clip) => clip.Sounds.Length > 0 ? clip.Sounds + "." : words.Sounds(clip.Text);

    public string Show(string reading) => reading;

    public Spoken Say(Manner manner, string reading)
    {
        var sounds = reading.Where(numbers.ContainsKey).ToArray();
        // A pause stands at either end.
        long[] tokens = [0, .. sounds.Select(s => numbers[s]), 0];
        using var wanted = new RunOptions();
        using var input = OrtValue.CreateTensorValueFromMemory(tokens, [1, tokens.Length]);
        using var style = OrtValue.CreateTensorValueFromMemory(StyleOf(manner.Speaker, sounds.Length), [1, Style]);
        using var speed = OrtValue.CreateTensorValueFromMemory([(float)(manner.Speed / manner.Throat)], [1]);
        using var bend = OrtValue.CreateTensorValueFromMemory([(float)(manner.Pitch / manner.Throat)], [1]);
        using var said = model.Value.Run(wanted, ["tokens", "style", "speed", "bend"], [input, style, speed, bend], ["audio", Lengths]);

        var lengths = said[1].GetTensorDataAsSpan<float>();
        var segments = new List<Segment>();
        var start = Math.Max(0, lengths[0] * Step - Early);
        var (from, to, word) = (start, start, 0);
        for (var i = 0; i < sounds.Length; i++)
        {
            to += lengths[i + 1] * Step;
            // The time of a stress mark belongs to the sound behind it.
            if (sounds[i] is 'ˈ' or 'ˌ') continue;
            if (sounds[i] == ' ' && char.IsLetter(sounds[i + 1])) word++;
            segments.Add(new(sounds[i], from, to, word));
            from = to;
        }
        var samples = said[0].GetTensorDataAsSpan<float>().ToArray();
        segments[0] = segments[0] with { Start = start = StartOfVoice(samples, segments[0]) };
        // Before a short line the model makes a noise, "uh". It reaches into a first sound that has no voice of its own.
        var first = (int)((start + (Voiceless.Contains(segments[0].Sound) ? 0.03 : 0)) * Spoken.Rate);
        const int soft = Spoken.Rate / 100;
        for (var i = 0; i < first + soft; i++) samples[i] *= Math.Max(0, i - first) / (float)soft;
        if (segments.FindLast(s => char.IsLetter(s.Sound)) is var last && (Voiceless + "z").Contains(last.Sound)) EndWithoutVoice(samples, (int)((last.Start + 0.05) * Spoken.Rate));
        return new(samples, segments);
    }

    /// <summary>
    /// Before a vowel the model may hiss: "I'm it" becomes "Simon". Such a line begins, in seconds, where its voice does. "The" begins with the tongue, just before.
    /// </summary>
    public static double StartOfVoice(float[] samples, Segment first)
    {
        if (first.Sound != 'ð' && !EnglishWords.Vowels.Contains(first.Sound)) return first.Start;
        var loudest = samples.Max(Math.Abs);
        var from = (int)(first.Start * Spoken.Rate);
        for (var at = from; at < from + Spoken.Rate / 10 && at + Frame + Millisecond < samples.Length; at += Frame)
        {
            var voice = Voice(samples, at);
            if (voice > loudest * 0.02 && voice > samples[at..(at + Frame)].Max(Math.Abs) * 0.25) return Math.Max(first.Start, (double)at / Spoken.Rate - (first.Sound == 'ð' ? 0.03 : 0));
        }
        return first.Start;
    }

    /// <summary>Behind a short line, too, the model makes a noise: "six-uh". Where the voice comes back after the last vowel, the line is over.</summary>
    public static void EndWithoutVoice(float[] samples, int from)
    {
        var (loudest, softest, back) = (0f, float.MaxValue, from);
        for (var at = 0; at + Frame + Millisecond < samples.Length; at += Frame)
        {
            var voice = Voice(samples, at);
            loudest = Math.Max(loudest, voice);
            if (at < from) continue;
            softest = Math.Min(softest, voice);
            // The "t" of "eight" is as loud, but over in a moment.
            if (voice < softest * 2 || voice < loudest * 0.05) back = at + Frame;
            else if (at - back >= 5 * Frame)
            {
                for (var i = back; i < samples.Length; i++) samples[i] *= Math.Max(0, 1 - (i - back) / (float)Frame);
                return;
            }
        }
    }

    /// <summary>How loud the voice is in a frame: the mean of a millisecond leaves little of anything else.</summary>
    static float Voice(float[] samples, int at)
    {
        var voice = 0f;
        for (var i = at; i < at + Frame; i++)
        {
            var mean = 0f;
            for (var j = 0; j < Millisecond; j++) mean += samples[i + j] / Millisecond;
            voice = Math.Max(voice, Math.Abs(mean));
        }
        return voice;
    }

    /// <summary>"af_heart 0.6 am_fenrir 0.4" is a mixture of two speakers. Each has a row of numbers for every length of a line.</summary>
    float[] StyleOf(string speakers, int length)
    {
        var style = new float[Style];
        foreach (var speaker in speakers.Split(' ').Chunk(2))
        {
            var rows = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(Path.Combine(folder, "voices", speaker[0] + ".bin")));
            for (var i = 0; i < Style; i++) style[i] += rows[length * Style + i] * float.Parse(speaker[1]);
        }
        return style;
    }

    /// <summary>
    /// The model neither tells how long its sounds are nor lets anybody bend the pitch. Both take a few bytes at the end of its file (protobuf, where a message may come
    /// in several parts): an output more, and a step that multiplies the pitch by an input "bend". Whoever reads the pitch reads the bent one.
    /// </summary>
    static byte[] Open(string file)
    {
        var pitch = Field(1, Text(Pitch));
        var bent = Field(1, Text(BentPitch));
        var multiply = Field(1, [.. pitch, .. Field(1, Text("bend")), .. Field(2, Text(BentPitch)), .. Field(4, Text("Mul"))]);
        byte[] oneFloat = [0x08, 1, .. Field(2, Field(1, [0x08, 1]))];
        var more = Field(7, [.. multiply, .. Field(11, [.. Field(1, Text("bend")), .. Field(2, Field(1, oneFloat))]), .. Field(12, Field(1, Text(Lengths)))]);

        var model = File.ReadAllBytes(file);
        for (var rest = model.AsSpan(); rest.IndexOf(pitch) is >= 0 and var at; rest = rest[(at + bent.Length)..]) bent.CopyTo(rest[at..]);
        return [.. model, .. more];

        static byte[] Text(string text) => Encoding.ASCII.GetBytes(text);

        static byte[] Field(int number, byte[] value)
        {
            var head = new List<byte> { (byte)(number << 3 | 2) };
            var size = value.Length;
            for (; size > 127; size >>= 7) head.Add((byte)(size & 127 | 128));
            return [.. head, (byte)size, .. value];
        }
    }
}
