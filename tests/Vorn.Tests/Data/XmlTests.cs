using System.Text;
using System.Xml;
using Vorn.Data;
using Vorn.Logging;
using Vorn.Meta;

namespace Vorn.Tests.Data;

public class XmlTests : WorldTest
{
    static void WriteSample(IDataWriter writer)
    {
        writer.Begin("a", null, true);
        writer.Begin("b", typeof(int), false);
        writer.Write("5");
        writer.End("b", false);
        writer.End("a", true);
    }

    [Fact]
    public void Each_text_writer_has_its_layout()
    {
        var (lines, poor, stream) = (new StringBuilder(), new StringBuilder(), new StringWriter());
        WriteSample(new XmlDataWriter(lines, "\n"));
        WriteSample(new XmlPoorDataWriter(poor));
        WriteSample(new StreamDataWriter(stream, true));
        Assert.Equal("<a>\n\t<b type=\"Int32\">5</b>\n</a>\n", lines.ToString());
        Assert.Equal("<a><b type=\"Int32\">5</b></a>", poor.ToString());
        Assert.Equal(lines.ToString().Replace("\n", "\r\n"), stream.ToString());
    }

    [Fact]
    public void A_tree_is_read_as_it_was_written()
    {
        MetaService.Initialise();
        Logger.SetLogger(new EngineLogger());
        var document = new XmlDocument();
        var root = document.CreateElement("root");
        document.AppendChild(root);
        var writer = new XmlNodeDataWriter(root);
        WriteSample(writer);
        MappingUtility.WriteSimple(writer, "text", "1 < 2 & 3");

        var reader = new XmlNodeDataReader(root, "test");
        Assert.Equal("1 < 2 & 3", MappingUtility.ReadSimple(reader, "text"));
        Assert.Equal("", MappingUtility.ReadSimple(reader, "missing"));
        Assert.Equal(2, reader.GetChilds().Count());
        var b = reader.GetChild("a")!.GetChild("b")!;
        Assert.Equal(typeof(int), MappingUtility.GetRealType(b, null));
        Assert.Equal(typeof(float), MappingUtility.GetRealType(reader, typeof(float)));
        Assert.StartsWith("Unknown type , node :  <a>", Assert.Single(Lines(() => MappingUtility.GetRealType(reader, null))));
    }

    [Fact]
    public void Types_are_found_by_short_or_full_name()
    {
        MetaService.Initialise();
        Assert.Equal(typeof(TimeSpan), TypeResolver.GetType("TimeSpan"));
        Assert.Equal(typeof(World), TypeResolver.GetType("Engine.Core.World"));
        Assert.Null(TypeResolver.GetType("Nonsense"));
        Assert.Null(TypeResolver.GetType(""));
        Assert.ThrowsAny<Exception>(() => TypeResolver.AddType(typeof(int)));
        Assert.Equal([typeof(string), typeof(int)], TypeResolver.GetElementTypes(typeof(Dictionary<string, int>)));
        Assert.Equal([typeof(int)], TypeResolver.GetElementTypes(typeof(int[])));
    }
}
