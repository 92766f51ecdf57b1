using Places;
using Places.Games.Puzzles.Match3DGame;

namespace Game.Tests.Games.Puzzles;

public sealed class Match3DGameTests : GameTest
{
    [Fact]
    public void Debug()
    {
        SceneList.Fill();
        SceneList.Open("Match3DGame");
        for (var i = 0; i < 3600 && Scenes.All<Match3DGameController>().Count() == 0; i++) World.Step();
        Steps(200);
        var game = Scenes.All<Match3DGameController>().First();
        var all = "";
        var shoe = game.Objects.MinBy(o => o.Object.Position.X)!;
        all += $"{game.GameIsActive()} {game.Wanted.Way?.Count}\n";
        var at = game.MainCamera.ToScreen(shoe.Object.Position);
        Hands.Script.Drag(Spot.Of(at.X, at.Y), Spot.Of(500, 640));
        for (var i = 0; i < 12; i++)
        {
            Steps(6);
            all += $"{shoe.Held} {shoe.Object.Position} v {shoe.Object.Get<Body>()!.Velocity} fence {game.RemovableWall!.Active} {Hands.Pointer}\n";
        }
        var hits = new Hit[8];
        foreach (var c in BodyWorldProbe.All()) all += c + "\n";
        Assert.Fail(all);
    }
}

static class BodyWorldProbe
{
    public static IEnumerable<string> All() => Scenes.All<BoxShape>().Where(b => b.Object.Get<InteractableObject>() is null && b.Object.Path.Contains("Cloak")).Select(b => $"{b.Object.Path} {b.Bounds} {b.Trigger}");
}
