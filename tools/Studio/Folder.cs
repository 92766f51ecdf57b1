/*
 * Speaks the lines of a table into .ogg clips beside it and gives back how many failed. Speak
 * deletes noted clips that have left the table, picks the ones to make, and sends them in chunks
 * through Synthesise, where festival writes a wav and a label file for each, and Finish, where
 * praat shapes the voice and sox trims and encodes it. The chunks run in parallel and share both
 * dictionaries, which they change only under a lock. Spoken.tsv and Lips.tsv are written once,
 * when all chunks are through.
 */
using System.Globalization;
using System.Text;

namespace Studio;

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
        // The name is both the file's name and the key in the two side files, so two clips of one
        // name would overwrite each other.
        if (clips.GroupBy(c => c.Name).FirstOrDefault(g => g.Count() > 1) is { } twice) throw new FormatException($"{table}: {twice.Key} stands there twice");

        string File_(string name) => Path.Combine(folder, name + ".ogg");
        // Except is lazy, so ToArray must finish it before the loop removes keys. Only clips noted
        // in Spoken.tsv are deleted; any other .ogg stays.
        foreach (var old in spoken.Keys.Except(clips.Select(c => c.Name)).ToArray())
        {
            File.Delete(File_(old));
            spoken.Remove(old);
            lips.Remove(old);
        }
        // "&&" binds before "||": a clip is made if its file is missing, or if it is noted with
        // another key. A file without a note is left as it is.
        var wanted = clips.Where(c => !File.Exists(File_(c.Name)) || spoken.TryGetValue(c.Name, out var key) && key != Manner.Of(c).Key(c)).ToList();
        Console.WriteLine($"{Path.GetFileName(folder)}: {clips.Count} clips, {wanted.Count} to speak");
        var failed = 0;
        var work = Directory.CreateTempSubdirectory("voices");
        await Parallel.ForEachAsync(wanted.Chunk(AtOnce), new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount - 2) }, async (some, _) =>
        {
            // Names are unique and each clip is in one chunk, so no two chunks share a room.
            var room = work.CreateSubdirectory(some[0].Name).FullName;
            // A failed batch is only reported here; its clips are still tried one by one below.
            try { await Synthesise(some, room); }
            catch (InvalidOperationException e) { Console.Error.WriteLine(e.Message); }
            foreach (var (clip, i) in some.Select((c, i) => (c, i)))
                try
                {
                    var (mouth, from, to) = Lips.Read(Path.Combine(room, $"{i}.lab"), Manner.Of(clip).Slowness);
                    await Finish(clip, Path.Combine(room, $"{i}.wav"), from, to, File_(clip.Name));
                    // Noted only after Finish, so a clip that failed keeps its old key and is
                    // wanted again next time.
                    lock (spoken) (spoken[clip.Name], lips[clip.Name]) = (Manner.Of(clip).Key(clip), mouth);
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
            (define (say voice line wav lab)
              (eval (list voice))
              (set! u (eval (list 'Utterance 'Text line)))
              (utt.synth u)
              (utt.save.wave u wav 'riff)
              (utt.save.segs u lab))

            """);
        for (var i = 0; i < clips.Length; i++)
        {
            var voice = clips[i].Language == "ru" ? "voice_msu_ru_nsh_clunits" : "voice_cmu_us_slt_arctic_hts";
            // Either character would end or bend the quoted string in the Scheme script.
            var text = clips[i].Text.Replace("\\", "").Replace("\"", "");
            script.AppendLine(CultureInfo.InvariantCulture, $"(say '{voice} \"{text}\" \"{room}/{i}.wav\" \"{room}/{i}.lab\")");
        }
        var file = Path.Combine(room, "say.scm");
        await File.WriteAllTextAsync(file, script.ToString());
        await Tools.Run("festival", "-b", file);
    }

    static async Task Finish(Clip clip, string wav, double from, double to, string ogg)
    {
        var manner = Manner.Of(clip);
        var shaped = wav + ".shaped.wav";
        string N(double value) => value.ToString(CultureInfo.InvariantCulture);
        await Tools.Run("praat", "--run", Path.Combine(AppContext.BaseDirectory, "shape.praat"), wav, shaped, N(manner.Throat), N(manner.Pitch), N(manner.Range), N(manner.Slowness));
        // "=" makes the second trim position count from the start of the sound, not from the first
        // cut.
        await Tools.Run("sox", [shaped, "-C", "3", ogg, "trim", N(from), $"={N(to)}", .. "rate 24k gain -n -14 highpass 90 bass -4 250 treble +4 4000 equalizer 2800 1.2q +2 compand 0.01,0.12 -60,-60,-30,-18,0,-4 0 -60 0.05 gain -n -3 fade t 0.005 -0 0.02".Split(' ')]);
    }

    /// <summary>
    /// A missing file gives an empty table and rows without exactly two cells are dropped, but a
    /// doubled key throws.
    /// </summary>
    static SortedDictionary<string, string> ReadPairs(string file) => new(
        File.Exists(file) ? File.ReadLines(file).Select(l => l.Split('\t')).Where(c => c.Length == 2).ToDictionary(c => c[0], c => c[1]) : [], StringComparer.Ordinal);

    static void WritePairs(string file, SortedDictionary<string, string> pairs) =>
        File.WriteAllLines(file, pairs.Select(p => $"{p.Key}\t{p.Value}"));
}
