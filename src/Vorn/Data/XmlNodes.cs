using System.Xml;

namespace Vorn.Data;

/// <summary>Writes data as XML elements below the given one.</summary>
public sealed class XmlNodeDataWriter(XmlElement node) : IDataWriter
{
    XmlNode node = node;

    public void Begin(string name, Type? type, bool breakLine)
    {
        var element = node.OwnerDocument!.CreateElement(name);
        if (type is not null) element.SetAttribute("type", type.Name);
        node = node.AppendChild(element)!;
    }

    public void End(string name, bool breakLine) => node = node.ParentNode!;

    public void Write(string value)
    {
        if (value.Length > 0) node.InnerText = value;
    }
}

public sealed class XmlNodeDataReader(XmlElement node, string context) : IDataReader
{
    public string Read() => node.InnerText;
    public string? GetDataType() => node.GetAttributeNode("type")?.Value;
    public string GetContext() => context;
    public IDataReader? GetChild(string name) => node[name] is { } child ? new XmlNodeDataReader(child, context) : null;
    public IEnumerable<IDataReader> GetChilds() => node.ChildNodes.OfType<XmlElement>().Select(child => new XmlNodeDataReader(child, context));
    public override string ToString() => $"{node.InnerXml} , context : {context}";
}
