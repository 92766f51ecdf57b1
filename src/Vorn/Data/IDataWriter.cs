namespace Vorn.Data;

/// <summary>Writes a tree of named values, each with its type if there is one.</summary>
public interface IDataWriter
{
    void Begin(string name, Type? type, bool breakLine);
    void End(string name, bool breakLine);
    void Write(string value);
}

public interface IDataReader
{
    string Read();
    /// <summary>The name of the value's type, or null.</summary>
    string? GetDataType();
    /// <summary>Where the data come from, for error messages.</summary>
    string GetContext();
    IDataReader? GetChild(string name);
    IEnumerable<IDataReader> GetChilds();
}

public interface ISerializeDataWrite { void DataWrite(IDataWriter writer); }
public interface ISerializeDataRead { void DataRead(IDataReader reader, Type type); }
public interface ISerializeStateSave { void StateSave(IDataWriter writer); }
public interface ISerializeStateLoad { void StateLoad(IDataReader reader, Type type); }

/// <summary>The element names of lists and maps.</summary>
public static class DataNames
{
    public const string NewLine = "\n", ItemName = "Item", KeyName = "Key", ValueName = "Value";
}
