namespace Game.Application.Services;

/// <summary>The Escape key ends the game.</summary>
public sealed class Quit : Component
{
    public override void OnFrame()
    {
        if (Hands.KeyDown(Key.Escape)) App.Quit();
    }
}
