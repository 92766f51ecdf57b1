using System.Runtime.CompilerServices;
using Game.Core.Start;

namespace Game.Tests.Core;

/// <summary>A child walks from place to place for an hour: what he has left must not stay in memory.</summary>
public class LeftScenesTests : GameTest
{
    sealed class EmptyPlace : Scene
    {
        public override IReadOnlyList<string> MediaFolders => [];
        public override void Build()
        {
            StandAlone.Put();
            Put("Camera").Add<Camera>();
        }
    }

    [Fact]
    public void Nothing_keeps_a_scene_that_was_left()
    {
        SceneList.Fill();
        Scenes.List("EmptyPlace", () => new EmptyPlace());
        var left = Scenes.Names.Where(name => name is not ("Root" or "Splash" or "EmptyPlace")).Select(Visit).ToArray();
        Visit("EmptyPlace");
        GC.Collect();
        Assert.Equal("", string.Join(' ', left.Select(scene => (scene.Target as Scene)?.Name).OfType<string>()));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference Visit(string name)
    {
        Scenes.Replace(name);
        Steps(60);
        return new(Scenes.Opened[0]);
    }
}
