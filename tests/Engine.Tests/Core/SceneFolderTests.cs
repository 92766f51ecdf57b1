/*
 * Checks that a scene's media folders follow from its namespace, which is why the scenes here
 * stand in namespaces of their own.
 */
namespace Land.Showrooms
{
    sealed class Balloon : Scene { public override void Build() { } }
}

namespace Land.Games.Arcade.Race
{
    sealed class Track : Scene { public override void Build() { } }
}

namespace Engine.Tests.Core
{
    public class SceneFolderTests
    {
        [Fact]
        public void A_scene_loads_its_own_folder_and_not_those_of_its_neighbours()
        {
            Assert.Equal(["Shared", "Sounds", "Fonts", "Showrooms/Balloon"], new Land.Showrooms.Balloon().MediaFolders);
            // The parents' Shared folders come after the scene's own, nearest first.
            Assert.Equal(["Shared", "Sounds", "Fonts", "Games/Arcade/Race", "Games/Arcade/Shared", "Games/Shared"], new Land.Games.Arcade.Race.Track().MediaFolders);
        }
    }
}
