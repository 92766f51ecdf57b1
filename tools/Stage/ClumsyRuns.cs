using System.Diagnostics;
using System.Globalization;
using System.Text;
using Game.Core.Data;
using Game.Flow;
using Game.Play;

namespace Stage;

/// <summary>Lets small hands play a game many times, and tells how it went. Several processes share the work.</summary>
static class ClumsyRuns
{
    /// <summary>Begins the lines by which a process reports to the one that has started it.</summary>
    const string Mark = "played ";

    sealed class Round
    {
        public string hand = "";
        public ulong seed;
        public bool ended;
        public bool clean;
        public double seconds;
        /// <summary>The most seconds in which nobody spoke to the child, and no hand showed him anything.</summary>
        public double alone;
        /// <summary>The game's own record; empty for scenes that keep none.</summary>
        public Dictionary<string, object?> record = [];
    }

    public static int Play(string name, Options options)
    {
        string[] hands = options.Text("--clumsy") is { } one ? [one] : options.Has("--wrong") ? ["slow", "dreamy", "sure"] : ["slow", "dreamy"];
        var rounds = hands.SelectMany(_ => Enumerable.Range(0, (int)options.Number("--seeds", 20)), (hand, i) => (Hand: hand, Seed: options.Seed + (ulong)i)).ToList();
        if (options.Text("--share")?.Split('/') is [var part, var parts])
        {
            for (var i = int.Parse(part); i < rounds.Count; i += int.Parse(parts)) Console.WriteLine(Mark + Json.Write(Play(name, rounds[i].Hand, rounds[i].Seed, options)));
            return 0;
        }
        var jobs = Math.Clamp((int)options.Number("--jobs", Environment.ProcessorCount / 2), 1, rounds.Count);
        var played = Enumerable.Range(0, jobs).Select(job => Start($"{job}/{jobs}")).ToList().SelectMany(Hear).ToList();
        Console.WriteLine(Table(name, hands, played));
        foreach (var round in played.Where(round => !round.ended || !round.clean))
            Console.Error.WriteLine($"{(round.ended ? "With errors" : "Never ended")}: ./stage run {name} --clumsy {round.hand}{(Errs(round.hand, options) ? " --wrong" : "")}{(options.Has("--cuddles") ? " --cuddles" : "")} --seed {round.seed} --seconds {round.seconds:0}");
        return played.Count == rounds.Count && played.TrueForAll(round => round.ended && round.clean) ? 0 : 1;
    }

    /// <summary>Among others, only the sure hand errs on purpose.</summary>
    static bool Errs(string hand, Options options) => options.Has("--wrong") && (hand == "sure" || options.Has("--clumsy"));

    static Round Play(string name, string hand, ulong seed, Options options)
    {
        Player.Begin(options);
        Runs.Begin(name, seed);
        HandsFile.PutChild(hand, Errs(hand, options), seed);
        if (options.Has("--cuddles")) Cuddler.Put(seed);
        var (begun, block) = (Clock.RealNow, Director.CurrentBlock);
        var game = Scenes.All<GameBaseController>().FirstOrDefault();
        bool Over() => Director.GameIsOver || Director.CurrentBlock != block;
        var ear = new Ear(prints: false);
        while (!Over() && Clock.RealNow - begun < options.Number("--seconds", 600))
        {
            World.Step();
            ear.Listen();
        }
        var round = new Round { hand = hand, seed = seed, ended = Over(), seconds = Clock.RealNow - begun, alone = ear.Alone };
        if (game?.GetOutputParameters() is { } record) round.record = Flat((Dictionary<string, object?>)Json.Parse(Json.Write(record))!);
        round.clean = Runs.End(name) == 0;
        return round;
    }

    /// <summary>What a game counts in each of its rounds is added up.</summary>
    static Dictionary<string, object?> Flat(Dictionary<string, object?> record)
    {
        foreach (var part in (record.GetValueOrDefault("rounds") as IEnumerable<object?> ?? []).OfType<Dictionary<string, object?>>())
            foreach (var (key, value) in part)
                if (Number(value) is { } number && typeof(GameOutputParametersBase).GetField(key) is null) record[key] = (Number(record.GetValueOrDefault(key)) ?? 0) + number;
        return record;
    }

    // ---- several processes ----

    static Process Start(string share)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        // The program itself, when it is started by "dotnet Stage.dll".
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet") start.ArgumentList.Add(typeof(ClumsyRuns).Assembly.Location);
        foreach (var argument in Environment.GetCommandLineArgs().Skip(1).Append("--share").Append(share)) start.ArgumentList.Add(argument);
        var process = Process.Start(start)!;
        // Whoever works on this machine meanwhile goes first.
        process.PriorityClass = ProcessPriorityClass.BelowNormal;
        return process;
    }

    static List<Round> Hear(Process process)
    {
        using (process)
        {
            var rounds = new List<Round>();
            while (process.StandardOutput.ReadLine() is { } line)
                if (line.StartsWith(Mark, StringComparison.Ordinal)) rounds.Add(Json.Read<Round>(line[Mark.Length..])!);
            process.WaitForExit();
            return rounds;
        }
    }

    // ---- what they did ----

    /// <summary>A column for each hand. Numbers are the average, the least and the most.</summary>
    static string Table(string name, string[] hands, List<Round> played)
    {
        var text = new StringBuilder();
        Row(name, hand => hand);
        Row("ended", hand => Share(hand, round => round.ended));
        if (played.Exists(round => round.record.Count > 0)) Row("won", hand => Share(hand, round => round.record.GetValueOrDefault(nameof(GameOutputParametersBase.success)) is true));
        Row("seconds", hand => Spread(hand, round => round.seconds));
        Row("left alone for", hand => Spread(hand, round => round.alone));
        var own = played.SelectMany(round => round.record.Keys).Distinct().Where(key => typeof(GameOutputParametersBase).GetField(key) is null);
        foreach (var key in own.Prepend(nameof(GameOutputParametersBase.starsResult)))
            if (played.Exists(round => Number(round, key) is not null)) Row(key, hand => Spread(hand, round => Number(round, key)));
        return text.ToString().TrimEnd();

        void Row(string title, Func<string, string> cell) => text.AppendLine($"{title,-24}{string.Join("", hands.Select(hand => cell(hand).PadRight(25)))}".TrimEnd());
        IEnumerable<Round> Of(string hand) => played.Where(round => round.hand == hand);
        string Share(string hand, Func<Round, bool> holds) => $"{Of(hand).Count(holds)} of {Of(hand).Count()}";
        string Spread(string hand, Func<Round, double?> value) => Of(hand).Select(value).OfType<double>().ToList() is { Count: > 0 } all
            ? string.Create(CultureInfo.InvariantCulture, $"{all.Average():0.#}  ({all.Min():0.#} to {all.Max():0.#})") : "";
    }

    static double? Number(Round round, string key) => Number(round.record.GetValueOrDefault(key));
    static double? Number(object? value) => value switch { long whole => whole, double real => real, _ => null };
}
