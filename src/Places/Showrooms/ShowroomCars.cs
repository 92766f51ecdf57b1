using Places.Games.Vehicles.Shared.Cars;

namespace Places.Showrooms;

/// <summary>
/// An autumn afternoon on a winding road, with the four cars of the garage. A tap on a part exchanges it, a tap on the horn honks. Only the snail is in a hurry.
/// </summary>
public sealed class ShowroomCars : Scene
{
    // From back to front. Each car uses ten numbers.
    const int Set = -100, Behind = 0, Snail = 30, Before = 40, Leaves = 70;

    /// <summary>The cars in the order of their numbers: where they stand, and how big they are.</summary>
    static readonly (float X, float Ground, float Size, int Order)[] Places =
        [(-4.5f, -4.75f, 1, Before), (-5, -0.1f, 0.88f, Behind), (2.9f, -0.1f, 0.88f, Behind + 10), (3.4f, -4.75f, 1, Before + 10)];

    public override IReadOnlyList<string> MediaFolders => ["Showrooms/ShowroomCars", "Games/Vehicles/Shared", "Sounds", "Music"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position) = (true, 10.8f, new(0, 0, -10)));
        Put("Ears").Add<Listener>();
        Put("Road").Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.AutumnRoad), Set));
        for (var i = 0; i < Places.Length; i++)
        {
            var (x, ground, size, order) = Places[i];
            var car = CarFigure.Create(i, order);
            (car.Object.Position, car.Object.LocalScale) = (new(x, ground + CarDesign.Height * size, 0), new(size));
            foreach (var part in CarDesign.Parts) car.Part(part).Add<PartChanger>(p => (p.Car, p.Part) = (car, part));
            car.Bulb.Add<HornBulb>(b => b.Car = car);
        }
        Put("Snail").Add<HurryingSnail>(s => (s.Object.Position, s.Order) = (new(-8, -0.72f, -2), Snail));
        Put("Leaves").Add<ParticleSource>(p =>
        {
            p.Object.Position = new(3, 6.2f, 0);
            (p.Picture, p.Order) = (Media.Find<Picture>(Pictures.FallenLeaf), Leaves);
            p.Rate = 1.3f; p.Life = (9, 12); p.Ahead = 9; p.Shape = EmitShape.Box(24, 0); p.Speed = 0; p.Pull = new(-0.12f, -0.22f, 0);
            p.Size = (0.28f, 0.45f); p.Angle = (0, 360); p.Spin = (-80, 80); p.Colors = [Color.Of("#F58A3C"), Color.Of("#E8504A"), Color.Of("#F5C23A")];
        });
        Put("Music").AddMusic(Sounds.Music_GameCalm_2, 0.25f);
    }
}
