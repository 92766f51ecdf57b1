using Game.Flow.Blocks;

namespace Game.Ui.Result;

/// <summary>The skin of the window.</summary>
public sealed class StateFactory : Component
{
    public ResultWindowSkin Skin { get; private set; }

    public void SelectSkin(ResultWindowSkin skin) => Skin = skin;
}
