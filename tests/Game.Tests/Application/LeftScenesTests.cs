using System.Runtime.CompilerServices;
using Game.Application.Start;
using Places;

namespace Game.Tests.Application;

/// <summary>A child visits scene after scene for an hour. Scenes that were left must not stay in memory.</summary>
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
        Assert.Equal("", string.Join(' ', left.Select(s => s.Target).OfType<Scene>().Select(s => s.Name)));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference Visit(string name)
    {
        // StandAlone adds no services while the scene before is still open, so that one is closed first.
        foreach (var scene in Scenes.Opened) Scenes.Close(scene.Name);
        Steps(5);
        Scenes.Open(name);
        Steps(60);
        return new(Scenes.Opened.FirstOrDefault());
    }
}
