using System.Text;

namespace Vorn.Data;

/// <summary>
/// Writes data as XML text: <c>&lt;name type="Int32"&gt;5&lt;/name&gt;</c>. Values are not escaped. When they can contain markup, use
/// <see cref="XmlNodeDataWriter"/>.
/// </summary>
public abstract class XmlTextDataWriter(TextWriter output, string newLine, bool pretty) : IDataWriter
{
    int deep;

    public void Begin(string name, Type? type, bool breakLine)
    {
        if (pretty) output.Write(OffsetHelper.GetOffset(deep));
        output.Write(type is null ? $"<{name}>" : $"<{name} type=\"{type.Name}\">");
        deep++;
        if (pretty && breakLine) output.Write(newLine);
    }

    public void End(string name, bool breakLine)
    {
        deep--;
        if (pretty && breakLine) output.Write(OffsetHelper.GetOffset(deep));
        output.Write($"</{name}>");
        if (pretty) output.Write(newLine);
    }

    public void Write(string value) => output.Write(value);
}

public sealed class XmlDataWriter(StringBuilder builder, string newLine) : XmlTextDataWriter(new StringWriter(builder), newLine, true);

public sealed class StreamDataWriter(TextWriter stream, bool pretty) : XmlTextDataWriter(stream, "\r\n", pretty);

/// <summary>All on one line.</summary>
public sealed class XmlPoorDataWriter(StringBuilder builder) : XmlTextDataWriter(new StringWriter(builder), "", false);

public static class OffsetHelper
{
    static readonly List<string> offsets = [];

    public static string GetOffset(int count)
    {
        while (offsets.Count <= count) offsets.Add(new string('\t', offsets.Count));
        return offsets[count];
    }
}
