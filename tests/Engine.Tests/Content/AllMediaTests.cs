using System.Xml.Linq;

namespace Engine.Tests.Content;

/// <summary>Reads every file in the real media folder, so that we find a broken one before a child does.</summary>
public sealed class AllMediaTests : WorldTest
{
    static IEnumerable<string> Files(string ending) => Directory.EnumerateFiles(App.MediaFolder, "*" + ending, SearchOption.AllDirectories);

    [Fact]
    public void Every_file_can_be_read_and_has_a_name_of_its_own() => Assert.Empty(Lines(() =>
    {
        _ = new Catalogue(App.MediaFolder);
        foreach (var folder in Directory.EnumerateDirectories(App.MediaFolder).Select(Path.GetFileName))
        {
            Media.Fetch(folder!);
            Steps(2);
            Media.Free(folder!);
        }
    }));

    [Fact]
    public void No_drawing_contains_text_or_needs_other_files() => Assert.Empty(
        from path in Files(".svg")
        from part in XDocument.Load(path).Descendants()
        // Text in a drawing would look different on each machine, because it uses the fonts that are installed there.
        where part.Name.LocalName is "text" or "foreignObject" or "image" or "script"
        select $"{path}: {part.Name.LocalName}");
}
