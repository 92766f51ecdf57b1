using System.Globalization;
using System.Text.RegularExpressions;

namespace Stage;

/// <summary>The user has asked for something impossible. The message says what.</summary>
sealed class StageTrouble(string message) : Exception(message);

/// <summary>The command line: a command, names, and options that may come several times.</summary>
sealed class Options
{
    readonly List<(string Name, string Value)> given = [];

    public string Command { get; }
    public List<string> Names { get; } = [];

    public Options(string[] args)
    {
        Command = args.Length > 0 ? args[0] : "";
        for (var i = 1; i < args.Length; i++)
        {
            if (!args[i].StartsWith("--", StringComparison.Ordinal)) Names.Add(args[i]);
            else if (!IsKnown(args[i])) throw new StageTrouble($"There is no option {args[i]}; ./stage alone tells which there are");
            else if (args[i] is "--each" or "--log" or "--dev" or "--touch" or "--patient" or "--wrong" or "--cuddles" or "--russian" or "--film" or "--heard") given.Add((args[i], "yes"));
            else if (i + 1 < args.Length) given.Add((args[i], args[++i]));
            else throw new StageTrouble($"{args[i]} needs a value");
        }
    }

    /// <summary>"--share" is what clumsy tells its own helpers.</summary>
    static bool IsKnown(string option) => option == "--share" || Regex.IsMatch(Guide.Text, Regex.Escape(option) + @"\b");

    public bool Has(string name) => given.Exists(g => g.Name == name);
    public IEnumerable<string> All(string name) => given.Where(g => g.Name == name).Select(g => g.Value);
    public string? Text(string name) => All(name).LastOrDefault();

    public ulong Seed => (ulong)Number("--seed", 0);

    public double Number(string name, double otherwise) => Text(name) is not { } text ? otherwise
        : double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new StageTrouble($"{name} wants a number, not \"{text}\"");
}
