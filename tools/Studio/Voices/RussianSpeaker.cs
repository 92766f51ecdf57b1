/*
 * Speaks Russian through a native library and works out when each letter is heard. The public Say
 * prepares the text and the private one hands it to the library, which fills a Heard through the
 * static callbacks while it speaks. Share then divides the time of each word among its letters.
 * The engine starts with the first text, and all calls to it run under one lock. Show finds the
 * stress of a word by speaking it several times and comparing the samples.
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Studio.Voices;

/// <summary>The C library of the Russian speaker. It calls back with samples, and when a word begins and ends.</summary>
sealed unsafe partial class RussianSpeaker(string folder) : ISpeaker
{
    public const string Library = "libRHVoice.so.5";
    public static bool IsInstalled => NativeLibrary.TryLoad(Library, out _);

    /// <summary>0 until there is something to say.</summary>
    nint engine;
    /// <summary>
    /// These three are null until Wake has run, so they may only be called after the check of the
    /// engine in Say.
    /// </summary>
    delegate* unmanaged<nint, byte*, uint, int, Manners*, nint, nint> newMessage;
    delegate* unmanaged<nint, int> speak;
    delegate* unmanaged<nint, void> deleteMessage;
    readonly Lock one = new();
    /// <summary>
    /// Finding a stress takes one utterance and one more for each vowel, so the answers are kept.
    /// </summary>
    readonly ConcurrentDictionary<string, string> stressed = new();
    /// <summary>For what nobody listens to.</summary>
    readonly Manner quick = new("Anna", 1, 1, 3);

    /// <summary>
    /// Runs under the lock of Say. When the start fails, engine stays 0 and the next text tries
    /// again.
    /// </summary>
    void Wake()
    {
        var library = NativeLibrary.Load(Library);
        newMessage = (delegate* unmanaged<nint, byte*, uint, int, Manners*, nint, nint>)NativeLibrary.GetExport(library, "RHVoice_new_message");
        speak = (delegate* unmanaged<nint, int>)NativeLibrary.GetExport(library, "RHVoice_speak");
        deleteMessage = (delegate* unmanaged<nint, void>)NativeLibrary.GetExport(library, "RHVoice_delete_message");
        var newEngine = (delegate* unmanaged<Start*, nint>)NativeLibrary.GetExport(library, "RHVoice_new_tts_engine");
        var path = Marshal.StringToCoTaskMemUTF8(folder);
        var start = new Start { Data = path, Settings = path, Callbacks = new() { Rate = &OnRate, Speech = &OnSpeech, Word = &OnWord, WordEnd = &OnWordEnd } };
        engine = newEngine(&start);
        // Freed before the check, so that a failed start doesn't keep it.
        Marshal.FreeCoTaskMem(path);
        if (engine == 0) throw new InvalidOperationException($"The Russian speaker doesn't start in {folder}");
    }

    public string Read(Clip clip) => clip.Sounds.Length > 0 ? $"/{clip.Sounds}/" : RussianWords.Spell(clip.Text);

    /// <summary>With a "+" before each stressed vowel. The speaker doesn't tell where he puts the stress, but a word sounds the same when it is marked where he puts it anyway.</summary>
    public string Show(string reading) => RussianWords.Spelt().Replace(reading, match => stressed.GetOrAdd(match.Value, Stress));

    string Stress(string word)
    {
        var vowels = Enumerable.Range(0, word.Length).Where(i => "аеиоуыэюя".Contains(char.ToLowerInvariant(word[i]))).ToList();
        // One vowel leaves no choice, and "ё" carries the stress by itself. Cries in Latin letters
        // have no vowel of this list and come back unchanged too.
        if (vowels.Count < 2 || word.Contains('+') || word.Contains('ё')) return word;
        var usual = Say(quick, word, false).Samples;
        // A mark that changes no sample stands where the stress already was. Marks go in from the
        // back, because each one moves the letters behind it: "мама" has vowels at 1 and 3, and if
        // only the first matches, it becomes "м+ама".
        return vowels.FindAll(at => Say(quick, word.Insert(at, "+"), false).Samples.SequenceEqual(usual)).AsEnumerable().Reverse().Aggregate(word, (marked, at) => marked.Insert(at, "+"));
    }

    public Spoken Say(Manner manner, string reading)
    {
        // One cry makes the whole line marked text: "/m m m/" is sent as a phoneme element inside
        // speak.
        var inSounds = reading.Contains('/');
        var heard = Say(manner, inSounds ? $"<speak>{Sounds().Replace(reading, "<phoneme ph=\"$1\"/>")}</speak>" : reading, inSounds);
        // What stands between words has no time of its own.
        var times = heard.Words.FindAll(w => w.To > w.From);
        var words = RussianWords.Spelt().Matches(reading).Select(m => m.Value).ToList();
        // Words and times are paired by their place alone, so a different count would give words
        // the times of others.
        if (words.Count != times.Count) throw new InvalidOperationException($"{times.Count} words were heard in \"{reading}\"");
        return new([.. heard.Samples.Select(s => s / 32768f)], [.. times.Zip(words).SelectMany((w, i) => Share(w.Second, w.First.From, w.First.To, i))]);
    }

    /// <summary>The speaker tells no times of sounds. The letters of a word share its time, and a vowel gets twice as much.</summary>
    public static IEnumerable<Segment> Share(string word, double from, double to, int number)
    {
        // A cry has its sounds between blanks, and each goes by its first character. In other
        // words the signs "ь" and "ъ" get no time, nor does anything that isn't a letter, such as
        // "+".
        var letters = word[0] == '/' ? word.Trim('/').Split(' ').Select(sound => sound[0]).ToList() : [.. word.ToLowerInvariant().Where(l => char.IsLetter(l) && l is not ('ь' or 'ъ'))];
        // "мама" from 0 to 0.6 weighs 1 + 2 + 1 + 2 = 6, so "м" gets 0.1 and "а" 0.2 seconds.
        var part = (to - from) / letters.Sum(Weight);
        // Arguments are evaluated from left to right: the first from is the start, and the second
        // has already moved on to the end.
        foreach (var letter in letters) yield return new(letter, from, from += part * Weight(letter), number);

        static int Weight(char letter) => "аеёиоуыэюяaeiouy".Contains(letter) ? 2 : 1;
    }

    Heard Say(Manner manner, string text, bool marked)
    {
        var heard = new Heard();
        // The library can only carry a number to the callbacks. The handle is that number, and
        // keeps the object alive until it is freed below.
        var handle = GCHandle.Alloc(heard);
        var speaker = Marshal.StringToCoTaskMemUTF8(manner.Speaker);
        var bytes = System.Text.Encoding.UTF8.GetBytes(text);
        // Throat.Change later makes speed and pitch larger by the throat, so both are divided by
        // it here: a speed of 0.8848 with a throat of 1.12 is asked for as 0.79.
        var how = new Manners { Voice = speaker, TimesRate = manner.Speed / manner.Throat, TimesPitch = manner.Pitch / manner.Throat, TimesVolume = 1, Capitals = 0, Flags = 1 };
        try
        {
            lock (one)
                fixed (byte* first = bytes)
                {
                    // Checked inside the lock, so that two threads don't start two engines.
                    if (engine == 0) Wake();
                    var message = newMessage(engine, first, (uint)bytes.Length, marked ? 1 : 0, &how, GCHandle.ToIntPtr(handle));
                    if (message == 0 || speak(message) == 0) throw new InvalidOperationException($"The Russian speaker can't say \"{text}\"");
                    deleteMessage(message);
                }
        }
        finally
        {
            handle.Free();
            Marshal.FreeCoTaskMem(speaker);
        }
        return heard;
    }

    sealed class Heard
    {
        public List<short> Samples { get; } = [];
        public List<(double From, double To)> Words { get; } = [];
        /// <summary>
        /// The samples are the clock: after 12,000 of them it is 0.5 seconds. Word times are right
        /// only because samples and word events arrive in order.
        /// </summary>
        public double Now => (double)Samples.Count / Spoken.Rate;
        public static Heard Of(nint handle) => (Heard)GCHandle.FromIntPtr(handle).Target!;
    }

    /// <summary>
    /// Agrees to no other rate, since times are counted in samples of this one.
    /// </summary>
    [UnmanagedCallersOnly]
    static int OnRate(int rate, nint heard) => rate == Spoken.Rate ? 1 : 0;

    [UnmanagedCallersOnly]
    static int OnSpeech(short* samples, uint count, nint heard)
    {
        Heard.Of(heard).Samples.AddRange(new ReadOnlySpan<short>(samples, (int)count));
        return 1;
    }

    [UnmanagedCallersOnly]
    static int OnWord(uint at, uint length, nint heard)
    {
        var all = Heard.Of(heard);
        // The end stays 0 until OnWordEnd sets it, which needs this entry to be there. A word that
        // takes no time is dropped in Say.
        all.Words.Add((all.Now, 0));
        return 1;
    }

    [UnmanagedCallersOnly]
    static int OnWordEnd(uint at, uint length, nint heard)
    {
        var all = Heard.Of(heard);
        all.Words[^1] = (all.Words[^1].From, all.Now);
        return 1;
    }

    // The library's structures, field by field: what we leave empty has a number or a pointer of the same size.

    struct Callbacks
    {
        /// <summary>
        /// The order and size of fields are the contract with the library: moving one shifts all
        /// behind it.
        /// </summary>
        public delegate* unmanaged<int, nint, int> Rate;
        public delegate* unmanaged<short*, uint, nint, int> Speech;
        public nint Mark;
        public delegate* unmanaged<uint, uint, nint, int> Word, WordEnd;
        public nint Sentence, SentenceEnd, Audio, Done;
    }

    struct Start
    {
        public nint Data, Settings, Resources;
        public Callbacks Callbacks;
        public uint Options;
    }

    struct Manners
    {
        public nint Voice;
        /// <summary>
        /// Only the factors are set; the first three stay 0.
        /// </summary>
        public double Rate, Pitch, Volume, TimesRate, TimesPitch, TimesVolume;
        public int Marks;
        public nint MarkList;
        public int Capitals, Flags;
    }

    /// <summary>
    /// Takes as little as it can, so that two cries in a line don't become one.
    /// </summary>
    [GeneratedRegex("/(.*?)/")]
    private static partial Regex Sounds();
}
