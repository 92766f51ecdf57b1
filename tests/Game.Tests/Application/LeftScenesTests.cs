using System.Runtime.CompilerServices;
using Game.Application.Start;
using Game.Characters.Clothes;
using Game.Flow.Models;
using Places;

namespace Game.Tests.Application;

/// <summary>A child visits place after place for an hour. What was left must not stay, neither in memory nor on a friend's head.</summary>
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

    [Fact]
    public void After_a_short_look_into_each_place_Zimble_wears_nothing_new_and_the_world_moves_on_as_before()
    {
        SceneList.Fill();
        Scenes.Open("Root");
        static bool InPlace() => ServiceLocator.Resolve<StateService>() is { IsInPlace: true };
        Until(InPlace);
        foreach (var name in Media.Names<string>(LocalBlocks.Folder))
        {
            ServiceLocator.Resolve<Director>()!.RunBlock(LocalBlocks.Load(name)!);
            Steps(2);
            Until(InPlace);
            Steps(200);
        }
        var hat = ServiceLocator.Resolve<CharactersDataService>()!.GetCharacterClothesByType(CharacterNamesEnum.Zimble, CharacterClothes.Hat);
        Assert.Equal((null, 1, true), (hat, Clock.Scale, World.BodiesMove));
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
