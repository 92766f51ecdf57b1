/*
 * Builds a picture around the car saved in the garage: PutSet lays out the sky, a far and a near
 * board, the car and four friends behind it, and PlayJoke makes that car honk and those friends
 * move. PutSet must run first, as it fills the car and the list of friends.
 */
using Game.Characters.Looks;
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.Shared.Cars;

/// <summary>The child's own car, and all friends want to ride in it. When it honks, they hop.</summary>
public sealed class AlbumCar : LivingPicture
{
    /// <summary>
    /// Road is the height of the wheels on the near board. The car's place lies CarDesign.Height
    /// above them, scaled with the car, so it goes to -4 + 1.35 * 1.65 = -1.77.
    /// </summary>
    const float Size = 1.65f, Road = -4;

    readonly List<Playmate> friends = [];
    CarFigure car = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, .. Countryside.Folders, "Games/Vehicles/Shared"];

    protected override void PutSet(SceneObject all)
    {
        Put("Sky").Add<Sky>(s => s.Look = SkyLook.Day with { SunPlace = new(-6, 8), SunSize = 2.4f });
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.12f, 1.03f, 0.9f), new(50, 30, 0)));
        var far = Board(all, 14);
        far.AddSprite(Pictures.CloudBig, 3.6f, 4, -95);
        far.AddSprite(Pictures.HillsFar, 0, 1.4f, -90);
        far.AddSprite(Pictures.HillsMid, 0, 0.2f, -80);
        far.AddSprite(Pictures.Lawn, 0, -1.6f, -50);
        foreach (var (picture, x, y, size) in new[] { (Pictures.Tree, -5.3f, -2.3f, 2.2f), (Pictures.Pine, 5.9f, -2.3f, 1.6f) }) far.AddSprite(picture, x, y, -45).Object.LocalScale = new(size);
        far.AddSprite(Pictures.BalloonBunch, 4.6f, 1.7f, -40).Object.MoveBy(new(0, 0.2f, 0), 2.3f).Ease(Ease.SineBoth).Loop(back: true);
        var near = Board(all, 5);
        foreach (var (picture, x, y, size) in new[] { (Pictures.FlowerPink, -6.2f, -4.4f, 1f), (Pictures.Mushroom, 6, -4.4f, 0.9f), (Pictures.Grass, 0.6f, -4.9f, 0.8f), (Pictures.FlowerBlue, 4.4f, -4.9f, 0.8f) })
            near.AddSprite(picture, x, y, 40).Object.LocalScale = new(size);
        var chosen = new SatelliteDataSaver_file().LoadGarage().targetCar;
        car = CarFigure.Create(chosen.carNumber, 0, chosen.detailsIndexes, near);
        (car.Object.LocalPosition, car.Object.LocalScale) = (new(0, Road + CarDesign.Height * Size, 0), new(Size));

        // They stand behind it: Red looks out of the window, two look over the roof, and Vavo only fits in at the back.
        var window = all.ToLocal(near.ToWorld(car.Object.LocalPosition + car.Design.Window.Deep() * Size));
        // The offsets count from the window, so the group fits whichever car was chosen. The
        // window is converted from the near board, where the car stands, to the units of the whole
        // set, where the friends do. For the fire engine it lies at 1.33 * 1.65 = 2.19 and -1.77 +
        // 1.75 * 1.65 = 1.11 on the near board.
        foreach (var (look, x, y, size) in new (FriendLook, float, float, float)[] { (new Vavo(), -0.56f, -0.62f, 0.9f), (new Zuri(), -0.17f, -0.02f, 0.68f), (new Zimble(), 0.19f, -0.02f, 0.68f), (new Red(), 0, -0.2f, 0.5f) })
        {
            var friend = PutFriend(all, look, new(window.X + x, window.Y + y, look is Red ? 0.3f : 0.5f), x * 20, size);
            friend.Object.Get<Shadow>()!.Enabled = false;
            friends.Add(friend);
        }
    }

    public override void PlayJoke()
    {
        // Three honks, 1.3 seconds apart. At 0.1 and 1.4 the friends clap; 2.7 is no longer below
        // 2, so they end with a wave.
        foreach (var at in new[] { 0.1f, 1.4f, 2.7f })
            After(at, () =>
            {
                car.Honk();
                foreach (var friend in friends) friend.Do(at < 2 ? "Clap" : "Wave");
            });
    }
}
