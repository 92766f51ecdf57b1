using Game.Flow.Models;
using Game.Ui;
using Places;

namespace Game.Tests.Flow;

/// <summary>
/// The road that begins with the start block, but each place on it is nothing but a door to the next one. Tests about the way from place to place are quick so,
/// and they don't change when the places do. Call it after <see cref="SceneList.Fill"/>.
/// </summary>
static class TinyRoad
{
    /// <summary>In the order in which a child comes through them for the first time: from the garage to the television.</summary>
    public static IReadOnlyList<string> Places { get; private set; } = [];
    public static string First => Places[0];
    public static string Next => Places[1];

    public static void Lay()
    {
        var places = new List<string>();
        for (var file = DirectorModelMiniApp.StartBlock; ;)
        {
            var block = LocalBlocks.Load(file)!;
            if (places.Contains(block.GetModuleName()!)) break;
            places.Add(block.GetModuleName()!);
            foreach (var room in block.commonModel?.additionalBlocks ?? []) Replace(room.GetModuleName()!);
            file = block.onComplete!.transition!.moduleName!;
        }
        Places = places;
        foreach (var place in places) Replace(place);
    }

    public static void Replace(string scene) => Scenes.List(scene, () => new TinyPlace());

    sealed class TinyPlace : Scene
    {
        public override IReadOnlyList<string> MediaFolders => [];

        public override void Build()
        {
            Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position) = (true, 10.8f, new(0, 0, -10)));
            var door = Put("Door");
            door.Add<BallShape>(b => b.Radius = 1);
            door.Add<Door>();
        }
    }

    sealed class Door : Component, IClick
    {
        public override void OnStart()
        {
            // Some states leave it to their scene to lift the curtain.
            if (ServiceLocator.Resolve<StateService>()!.CurrentData is { HideLoader: false }) After(0.5f, LoadingScreenService.HideLoadingWindow);
        }

        public void OnClicked(Touch touch) => ServiceLocator.Resolve<Director>()!.ExitCurrentBlock(null);
    }
}
