using System.Globalization;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Studio.Sound;

namespace Studio.Voices;

/// <summary>A table of lines with its clips. Two files beside them: Spoken.tsv knows which clips are the machine's, Lips.tsv how the mouth moves.</summary>
static class Folder
{
    const int AtOnce = 24;

    public static async Task<int> Speak(string table)
    {
        var folder = Path.GetDirectoryName(table)!;
        var (spokenFile, lipsFile) = (Path.Combine(folder, "Spoken.tsv"), Path.Combine(folder, "Lips.tsv"));
        var (spoken, lips) = (ReadPairs(spokenFile), ReadPairs(lipsFile));
        var clips = Clip.Read(table);
        if (clips.GroupBy(c => c.Name).FirstOrDefault(g => g.Count() > 1) is { } twice) throw new FormatException($"{table}: {twice.Key} stands there twice");

        string File_(string name) => Path.Combine(folder, name + ".ogg");
        string Print(string name) => File.Exists(File_(name)) ? Convert.ToHexString(MD5.HashData(File.ReadAllBytes(File_(name))))[..8] : "";
        // Somebody has put his own recording in the place of ours: from now on it is his, and the mouth listens to its loudness.
        foreach (var theirs in spoken.Where(s => Print(s.Key) is { Length: > 0 } print && !s.Value.EndsWith(print)).Select(s => s.Key).ToArray())
        {
            spoken.Remove(theirs);
            lips.Remove(theirs);
        }
        foreach (var old in spoken.Keys.Except(clips.Select(c => c.Name)).ToArray())
        {
            File.Delete(File_(old));
            spoken.Remove(old);
            lips.Remove(old);
        }
        var wanted = clips.Where(c => !File.Exists(File_(c.Name)) || spoken.TryGetValue(c.Name, out var ours) && !ours.StartsWith(Manner.Key(c))).ToList();
        Console.WriteLine($"{Path.GetFileName(folder)}: {clips.Count} clips, {wanted.Count} to speak");
        var failed = 0;
        var work = Directory.CreateTempSubdirectory("voices");
        // Each language by itself: the speakers' helpers have the same names and would take each other's place.
        var turns = wanted.GroupBy(c => c.Language).SelectMany(g => g.Chunk(AtOnce));
        await Parallel.ForEachAsync(turns, new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount - 2) }, async (some, _) =>
        {
            var room = work.CreateSubdirectory(some[0].Name).FullName;
            try { await Synthesise(some, room); }
            catch (InvalidOperationException e) { Console.Error.WriteLine(e.Message[..Math.Min(300, e.Message.Length)]); }
            foreach (var (clip, i) in some.Select((c, i) => (c, i)))
                try
                {
                    var mouth = await Finish(clip, Path.Combine(room, $"{i}"), File_(clip.Name));
                    lock (spoken) (spoken[clip.Name], lips[clip.Name]) = ($"{Manner.Key(clip)} {Print(clip.Name)}", mouth);
                }
                catch (Exception e) when (e is InvalidOperationException or IOException)
                {
                    Console.Error.WriteLine($"{clip.Name}: {e.Message}");
                    Interlocked.Increment(ref failed);
                }
        });
        work.Delete(true);
        WritePairs(spokenFile, spoken);
        WritePairs(lipsFile, lips);
        return failed;
    }

    /// <summary>Many lines in one go: loading the speaker takes longer than a sentence.</summary>
    static async Task Synthesise(Clip[] clips, string room)
    {
        var script = new StringBuilder("""
            (define (en)
              (voice_cmu_us_slt_arctic_hts)
              (set! hts_engine_params (cons '("-r" 0.75) hts_engine_params)))  ; slower: small children listen
            (define (ru) (voice_msu_ru_nsh_clunits))
            (define (teach word sounds stress)  ; a word that stands alone keeps its sounds: "z" would become "s" at its end
              (set! postlex_rules_hooks nil)
              (lex.add.entry (list word nil (list (list sounds stress)))))
            (define (say language line wav sounds known)
              (eval (list language))
              (if known (teach line known (if (eq? language 'en) 1 0)))  ; without stress the Russian speaker holds a sound evenly
              (set! u (eval (list 'Utterance 'Text line)))
              (utt.synth u)
              (utt.save.wave u wav 'riff)
              (let ((file (fopen sounds "w")))
                (mapcar (lambda (s) (format file "%s %s %s %s %s\n" (item.feat s "end") (item.name s) (item.feat s "R:SylStructure.parent.stress")
                  (item.feat s "R:SylStructure.parent.parent.R:Token.parent.punc") (item.feat s "R:SylStructure.parent.parent.name"))) (utt.relation.items u 'Segment))
                (fclose file)))

            """);
        for (var i = 0; i < clips.Length; i++)
            script.AppendLine(CultureInfo.InvariantCulture, $"(say '{clips[i].Language} \"{Words.Spell(clips[i])}\" \"{room}/{i}.wav\" \"{room}/{i}.sounds\" '({clips[i].Sounds}))");
        var file = Path.Combine(room, "say.scm");
        await File.WriteAllTextAsync(file, script.ToString());
        await Tools.Run("festival", "-b", file);
    }

    /// <summary>From the speaker's reading to the character's line. The answer is how the mouth moves.</summary>
    static async Task<string> Finish(Clip clip, string raw, string ogg)
    {
        var (manner, sounds) = (Manner.Of(clip), Segment.Read(raw + ".sounds"));
        var said = string.Join(' ', sounds.Where(s => !s.Silent).Select(s => s.Sound));
        if (clip.Sounds.Length > 0 && clip.Sounds != said) throw new InvalidOperationException($"says \"{said}\", not \"{clip.Sounds}\"");
        var kept = Segment.Keep(sounds, clip.Text);
        var (mouth, from, to) = Lips.Read(kept, manner.Slowness);
        // Where another piece follows, the voice must not fade.
        var fade = kept[^1].Cut ? "0.012" : "0.06";
        string N(double value) => value.ToString(CultureInfo.InvariantCulture);
        await Tools.Run("praat", "--run", Path.Combine(AppContext.BaseDirectory, "Voices/shape.praat"), raw + ".wav", raw + ".shaped.wav",
            N(manner.Throat), N(manner.Pitch), N(manner.Range), N(manner.Slowness), Melody.Of(sounds, clip.Language == "ru"));
        await Tools.Run("sox", ["-R", raw + ".shaped.wav", raw + ".clear.wav", "pad", "0", "0.2", "trim", N(from), $"={N(to)}",
            .. $"gain -12 highpass 90 bass -3 250 treble +4 4000 equalizer 2800 1.2q +2 compand 0.01,0.12 -60,-60,-30,-18,0,-4 0 -60 0.05 fade t 0.005 -0 {fade}".Split(' ')]);
        Even(raw + ".clear.wav");
        await Tools.Run("sox", "-R", raw + ".clear.wav", "-C", "3", ogg);
        return mouth;
    }

    /// <summary>All lines equally loud, in a file with one channel of 16 bits.</summary>
    static void Even(string wav)
    {
        var file = File.ReadAllBytes(wav);
        var data = MemoryMarshal.Cast<byte, short>(file.AsSpan(file.AsSpan().IndexOf("data"u8) + 8));
        var samples = new float[data.Length];
        for (var i = 0; i < data.Length; i++) samples[i] = data[i] / 32768f;
        var gain = Loudness.Line / Math.Max(1e-4, Loudness.Of(BitConverter.ToInt32(file, 24), samples));
        for (var i = 0; i < data.Length; i++) data[i] = (short)(Loudness.Bend(samples[i] * gain) * 32767);
        File.WriteAllBytes(wav, file);
    }

    static SortedDictionary<string, string> ReadPairs(string file) => new(
        File.Exists(file) ? File.ReadLines(file).Select(l => l.Split('\t')).Where(c => c.Length == 2).ToDictionary(c => c[0], c => c[1]) : [], StringComparer.Ordinal);

    static void WritePairs(string file, SortedDictionary<string, string> pairs) =>
        File.WriteAllLines(file, pairs.Select(p => $"{p.Key}\t{p.Value}"));
}
