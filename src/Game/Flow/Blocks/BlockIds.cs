namespace Game.Flow.Blocks;

/// <summary>Names a block to the server.</summary>
public sealed class BlockIds
{
    public int id;
    public ModuleType moduleType;
    public string? moduleName;
}
