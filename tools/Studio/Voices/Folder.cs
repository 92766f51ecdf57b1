using System.Security.Cryptography;

namespace Studio.Voices;

/// <summary>A table of lines with its clips. Two files beside them: Spoken.tsv knows which clips are the machine's, Lips.tsv how the mouth moves.</summary>
sealed class Folder
{
    /// <summary>Stands in Spoken.tsv while a clip is being written. If it still stands there at the next start, the clip is half a clip.</summary>
    const string Unfinished = "unfinished";

    readonly string folder;
    readonly IReadOnlyDictionary<string, ISpeaker> speakers;
    readonly List<Clip> clips;
    readonly SortedDictionary<string, string> spoken, lips;
    readonly Lock files = new();

    public Folder(string table, IReadOnlyDictionary<string, ISpeaker> speakers)
    {
        (folder, this.speakers) = (Path.GetDirectoryName(table)!, speakers);
        (clips, spoken, lips) = (Clip.Read(table), Read("Spoken.tsv"), Read("Lips.tsv"));
        if (clips.GroupBy(c => c.Name).FirstOrDefault(g => g.Count() > 1) is { } twice) throw new FormatException($"{table}: {twice.Key} stands there twice");
    }

    /// <summary>Speaks what is new or has changed, and gives back how many clips went wrong. After an interruption it goes on where it stopped.</summary>
    public static async Task<int> Speak(List<Folder> folders)
    {
        var wanted = folders.SelectMany(f => f.Wanted().Select(clip => (Folder: f, Clip: clip))).ToList();
        var (done, failed) = (0, 0);
        if (wanted.Exists(next => next.Clip.Language == "ru") && Speakers.Missing("ru") is { } missing)
        {
            failed = wanted.RemoveAll(next => next.Clip.Language == "ru");
            Console.Error.WriteLine($"{failed} Russian clips wait for their speaker. {missing}");
        }
        Console.WriteLine($"{wanted.Count} clips to speak");
        await Parallel.ForEachAsync(wanted, async (next, _) =>
        {
            try { await next.Folder.Speak(next.Clip); }
            catch (Exception e) when (e is InvalidOperationException or IOException)
            {
                Console.Error.WriteLine($"{next.Clip.Name}: {e.Message}");
                Interlocked.Increment(ref failed);
            }
            if (Interlocked.Increment(ref done) % 100 == 0) Console.WriteLine($"{done} of {wanted.Count}");
        });
        return failed;
    }

    /// <summary>What is new or has changed. Half a clip, and one without a line, is thrown away.</summary>
    public List<Clip> Wanted()
    {
        foreach (var name in spoken.Keys.ToList())
        {
            var lost = spoken[name] == Unfinished || clips.TrueForAll(c => c.Name != name);
            if (lost) File.Delete(Ogg(name));
            // Or somebody has put his own recording in the place of ours: from now on it is his, and the mouth listens to its loudness.
            else if (!File.Exists(Ogg(name)) || spoken[name].EndsWith(Print(name))) continue;
            spoken.Remove(name);
            lips.Remove(name);
        }
        Write();
        return Readable.FindAll(c => !File.Exists(Ogg(c.Name)) || spoken.TryGetValue(c.Name, out var ours) && !ours.StartsWith(Key(c)));
    }

    async Task Speak(Clip clip)
    {
        var manner = Manner.Of(clip);
        var said = speakers[clip.Language].Say(manner, speakers[clip.Language].Read(clip)).Through(manner.Throat);
        var (mouth, from, to) = Lips.Read(said, clip.Piece, clip.GoesOn);
        Note(Unfinished, "");
        // Where another piece follows, the voice must not fade.
        var fade = clip.Piece.Last < said.Sounds[^1].Word ? 0.012 : 0.06;
        await Recording.Write(said.Samples[(int)(from * Spoken.Rate)..Math.Min(said.Samples.Length, (int)(to * Spoken.Rate))], polish: clip.Language == "ru", fade, Ogg(clip.Name));
        Note($"{Key(clip)} {Print(clip.Name)}", mouth);

        void Note(string print, string shapes)
        {
            lock (files)
            {
                (spoken[clip.Name], lips[clip.Name]) = (print, shapes);
                Write();
            }
        }
    }

    public void ShowWords()
    {
        foreach (var clip in Readable) Console.WriteLine($"{clip.Name}\t{speakers[clip.Language].Show(speakers[clip.Language].Read(clip))}");
    }

    /// <summary>Names each clip that is more than a few hundredths of a second longer or shorter than the speakers' own list says, or has other sounds.</summary>
    public void ShowLengths(Dictionary<string, string[]> list)
    {
        foreach (var clip in clips)
        {
            if (!list.TryGetValue(clip.Name, out var told)) Console.WriteLine($"{clip.Name}: not in the list");
            else if (!File.Exists(Ogg(clip.Name))) Console.WriteLine($"{clip.Name}: no clip");
            else
            {
                var (length, wanted) = (Length(File.ReadAllBytes(Ogg(clip.Name))), double.Parse(told[1]));
                if (Math.Abs(length - wanted) > 0.03) Console.WriteLine($"{clip.Name}: {length:0.00} s, not {wanted:0.00}");
                if (told.Length > 2 && speakers.TryGetValue(clip.Language, out var speaker) && speaker.Read(clip) is var sounds && sounds != told[2]) Console.WriteLine($"{clip.Name}: {sounds} not {told[2]}");
            }
        }

        // The last page of an Ogg file knows the number of its samples.
        static double Length(byte[] ogg) => (double)BitConverter.ToInt64(ogg, ogg.AsSpan().LastIndexOf("OggS"u8) + 6) / Spoken.Rate;
    }

    List<Clip> Readable => clips.FindAll(c => speakers.ContainsKey(c.Language));
    string Ogg(string name) => Path.Combine(folder, name + ".ogg");
    string Print(string name) => Convert.ToHexString(MD5.HashData(File.ReadAllBytes(Ogg(name))))[..8];
    string Key(Clip clip) => Manner.Key(clip, speakers[clip.Language].Read(clip));

    SortedDictionary<string, string> Read(string name) => new(
        File.Exists(Path.Combine(folder, name)) ? File.ReadLines(Path.Combine(folder, name)).Select(l => l.Split('\t')).ToDictionary(c => c[0], c => c[1]) : [], StringComparer.Ordinal);

    void Write()
    {
        foreach (var (name, pairs) in new[] { ("Spoken.tsv", spoken), ("Lips.tsv", lips) })
        {
            // Never half a file: without its row a clip would count as somebody's own recording.
            var file = Path.Combine(folder, name);
            File.WriteAllLines(file + ".new", pairs.Select(p => $"{p.Key}\t{p.Value}"));
            File.Move(file + ".new", file, overwrite: true);
        }
    }
}
