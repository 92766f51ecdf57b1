using Game.Play;

namespace Game.Tests.Games;

/// <summary>Opens the scene of a game as a block with these values would, but without everything around it.</summary>
public abstract class BlockGameTest : GameTest
{
    /// <param name="data">Without it the game has the values of its own.</param>
    protected static T Begin<T>(string scene, string? data = null) where T : GameBaseController
    {
        TellBlock(typeof(Director), null);
        // A new director knows no block, and the game reads it when it wakes.
        ServiceLocator.OnServiceChanged += TellBlock;
        OpenScene(scene);
        ServiceLocator.OnServiceChanged -= TellBlock;
        return Scenes.All<T>().FirstOrDefault()!;

        void TellBlock(Type type, object? service)
        {
            if (data is not null && type == typeof(Director)) Director.CurrentBlock = new() { gameModel = new() { data = (Dictionary<string, object?>)Json.Parse(data)! } };
        }
    }

    /// <summary>Puts an empty page over the game, such as the parents'.</summary>
    protected static SceneObject PutPage()
    {
        var page = new SceneObject("Page");
        page.Add<Canvas>(c => c.Order = 110);
        page.Add<Image>(i => i.Box.Cover());
        return page;
    }
}
