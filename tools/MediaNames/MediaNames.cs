using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

namespace MediaNames;

/// <summary>
/// Generates a constant for each file under media/, so that a misspelt name doesn't compile: <c>Pictures.Cloud</c> for media/Sky/Cloud.svg.
/// It reads a list of paths, which the build writes anew when a file was added or removed, and the tables of lines: a line has its name before it is spoken.
/// </summary>
[Generator]
public sealed class MediaNames : IIncrementalGenerator
{
    const string ListEnding = ".media", LinesEnding = "Lines.tsv", Folder = "/media/";

    static readonly Dictionary<string, string> Kinds = new()
    {
        [".svg"] = "Pictures", [".png"] = "Pictures", [".jpg"] = "Pictures",
        [".atlas"] = "Atlases", [".ogg"] = "Sounds", [".webp"] = "Films", [".font"] = "Fonts",
        [".txt"] = "Texts", [".json"] = "Texts", [".csv"] = "Texts", [".xml"] = "Texts", [".yaml"] = "Texts",
    };

    /// <summary>All recordings of one spoken line share a name: "Menu.Hello_.en", "Menu.Hello_.f.ru".</summary>
    static readonly Regex Spoken = new(@"^(.+)_\.(f\.)?[a-z]{2}$", RegexOptions.CultureInvariant);

    static readonly DiagnosticDescriptor Twins = new("MEDIA1", "Two media files of one name", "{0}", "Media", DiagnosticSeverity.Error, true);

    public void Initialize(IncrementalGeneratorInitializationContext context) => context.RegisterSourceOutput(
        context.AdditionalTextsProvider.Where(t => t.Path.EndsWith(ListEnding, StringComparison.Ordinal) || t.Path.EndsWith(LinesEnding, StringComparison.Ordinal))
            .Select((t, stop) => Paths(t.Path.Replace('\\', '/'), t.GetText(stop)?.ToString() ?? "")).Collect(),
        (output, lists) => Write(output, lists.SelectMany(list => list.Split('\n'))));

    /// <summary>One in each row. A line counts as the clip that will be spoken from it.</summary>
    static string Paths(string file, string text)
    {
        var rows = text.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
        if (file.EndsWith(ListEnding, StringComparison.Ordinal)) return string.Join("\n", rows);
        var folder = file.Substring(file.LastIndexOf(Folder, StringComparison.Ordinal) + Folder.Length).Replace(LinesEnding, "");
        return string.Join("\n", rows.Skip(1).Where(row => row[0] != '#').Select(row => $"{folder}{row.Split('\t')[0]}_.en.ogg"));
    }

    static void Write(SourceProductionContext output, IEnumerable<string> paths)
    {
        var files = paths.Select(p => Whole(p.Replace('\\', '/'))).Distinct().OrderBy(p => p, StringComparer.Ordinal);
        var code = new StringBuilder("namespace Game;\n");
        foreach (var kind in files.GroupBy(KindOf).Where(g => g.Key is not null).OrderBy(g => g.Key, StringComparer.Ordinal))
        {
            var taken = new Dictionary<string, string>(StringComparer.Ordinal);
            code.Append($"\n/// <summary>The names of all {kind.Key!.ToLowerInvariant()} under media/.</summary>\npublic static class {kind.Key}\n{{\n");
            foreach (var path in kind)
            {
                var name = NameOf(path);
                var spoken = Spoken.Match(name);
                if (spoken.Success) name = spoken.Groups[1].Value;
                var word = Word(name);
                if (taken.TryGetValue(word, out var twin))
                {
                    if (spoken.Success) continue;
                    output.ReportDiagnostic(Diagnostic.Create(Twins, null, $"media/{twin} and media/{path} have the same name: rename one"));
                    continue;
                }
                taken[word] = path;
                code.Append($"    /// <summary>media/{path.Replace("&", "&amp;").Replace("<", "&lt;")}</summary>\n    public const string {word} = {SymbolDisplay.FormatLiteral(name, true)};\n");
            }
            code.Append("}\n");
        }
        output.AddSource("MediaNames.g.cs", SourceText.From(code.ToString(), Encoding.UTF8));
    }

    /// <summary>A folder whose name has an ending counts as one thing, with all files in it: "Digits.atlas/1.svg" is "Digits.atlas".</summary>
    static string Whole(string path)
    {
        for (var slash = path.IndexOf('/'); slash >= 0; slash = path.IndexOf('/', slash + 1))
            if (path.LastIndexOf('.', slash) > path.LastIndexOf('/', slash - 1)) return path.Substring(0, slash);
        return path;
    }

    static string? KindOf(string path)
    {
        var dot = path.LastIndexOf('.');
        if (dot < 0 || !Kinds.TryGetValue(path.Substring(dot).ToLowerInvariant(), out var kind)) return null;
        return kind == "Sounds" && Spoken.IsMatch(NameOf(path)) ? "Voices" : kind;
    }

    static string NameOf(string path)
    {
        var name = path.Substring(path.LastIndexOf('/') + 1);
        return name.Substring(0, name.LastIndexOf('.'));
    }

    static string Word(string name)
    {
        var word = new StringBuilder(name);
        for (var i = 0; i < word.Length; i++) if (!SyntaxFacts.IsIdentifierPartCharacter(word[i])) word[i] = '_';
        if (word.Length == 0 || !SyntaxFacts.IsIdentifierStartCharacter(word[0])) word.Insert(0, '_');
        return SyntaxFacts.GetKeywordKind(word.ToString()) == SyntaxKind.None ? word.ToString() : "_" + word;
    }
}
