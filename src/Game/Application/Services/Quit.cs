namespace Game.Application.Services;

/// <summary>The Escape key ends the game, unless it has closed something else.</summary>
[Order(100)]
public sealed class Quit : Component
{
    public override void OnFrame()
    {
        if (Hands.TookKey(Key.Escape)) App.Quit();
    }
}
