using Game.Characters.Looks;
using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>The car is clean, and Zuri has only just got dry. Then the cloud comes back.</summary>
public sealed class AlbumWash : LivingPicture
{
    const float Ground = -3.6f;

    Playmate zuri = null!, vavo = null!;
    SceneObject cloud = null!;
    CarFigure car = null!;
    Shower shower = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Stories/TicklishCloud"];
    public override float JokeTime => 5;

    protected override void PutSet(SceneObject all)
    {
        Put("Sky").Add<Sky>(s => s.Look = SkyLook.Day);
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.06f, 1.02f, 0.94f), new(58, 20, 0)));
        var far = Board(all, 12);
        far.AddSprite(Pictures.WashYard, 0, 0, -20);
        far.AddSprite(Pictures.WashRainbow, 0.5f, 0.8f, -18);
        foreach (var (picture, x, y, size) in new[] { (Pictures.WashSock, 3.4f, 2.1f, 1f), (Pictures.WashShirt, 5.2f, 2, 1), (Pictures.WashSunflower, -5.8f, -1.8f, 0.8f) }) far.AddSprite(picture, x, y, -15).Object.LocalScale = new(size);
        var near = Board(all, 5.6f);
        car = CarFigure.Create(1, 0, under: near);
        (car.Object.LocalPosition, car.Object.LocalScale) = (new(2, Ground + CarDesign.Height * 1.5f, 0), new(1.5f));
        var front = Board(all, 4.6f);
        front.AddSprite(Pictures.WashBucket, 5, -3.7f, 30);
        front.AddSprite(Pictures.WashDuckling, 2.6f, -4.4f, 31);

        zuri = PutFriend(all, new Zuri(), new(-0.5f, 0, 0), turn: -6, size: 1.1f);
        vavo = PutFriend(all, new Vavo(), new(0.16f, 0, 0.05f), turn: 6, size: 0.8f);
        cloud = Board(all, 4.9f).AddSprite(Pictures.WashCloud, 5.4f, 3.7f, 20).Object;
        cloud.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (2, 0.03f, 2.6f));
        shower = new SceneObject("Shower", all) { LocalPosition = new(-0.5f, 1.25f, -0.1f) }.Add<Shower>(s => s.Ends = 0.95f);
    }

    public override void PlayJoke()
    {
        cloud.MoveX(-3.2f, 1.6f, local: true).Ease(Ease.SineBoth);
        After(0.4f, () => zuri.Do("Look"));
        After(1.6f, () => shower.On = true);
        After(2.2f, () => vavo.Do("Laugh"));
        After(2.6f, () => zuri.Do("Hop"));
        After(3.4f, car.Honk);
        After(4.4f, () => shower.On = false);
    }
}
