using System.Xml.Linq;

namespace Engine.Tests.Content;

/// <summary>Walks every file of the real media folder, so that a broken one is found here and not by a child.</summary>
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
    public void No_drawing_holds_text_or_looks_outside() => Assert.Empty(
        from path in Files(".svg")
        from part in XDocument.Load(path).Descendants()
        // Text would look different on each machine, for it takes the machine's own fonts.
        where part.Name.LocalName is "text" or "foreignObject" or "image" or "script"
        select $"{path}: {part.Name.LocalName}");
}
