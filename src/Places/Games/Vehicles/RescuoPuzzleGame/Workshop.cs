namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>
/// Vavo's workshop on a rainy morning. He can mend every car, but not his own roof: it drips into a bucket. Everything here answers a finger. When the car is
/// ready, the sun comes out.
/// </summary>
sealed class Workshop
{
    const int View = -100, Wall = -90, OnWall = -80, OnFloor = 40;

    // Whatever stands on the floor is nearer than the friends, so that nobody who is carried about stands before the car.
    readonly SceneObject far, near;
    // The picture is designed for 16:9; on narrower screens its things move together.
    readonly float squeeze = MathF.Min(1, Screen.Width / 1920f);

    public AccordionLift Lift { get; }
    public PartTrolley Trolley { get; }
    public Weather Weather { get; }

    public Workshop(SceneObject far, SceneObject near)
    {
        (this.far, this.near) = (far, near);
        Weather = Spot(far, "Weather", 0.35f, 0).Add<Weather>(w => w.Order = View);
        Show(far, Pictures.Workshop, 0, 0, Wall);
        Touchable(Show(far, Pictures.SillFlower, -3.6f, -1.06f, OnWall), Sounds.Rustle).LocalPosition += new Vector3(0, 0, -0.5f);
        for (var i = 0; i < 5; i++)
        {
            var number = i + 1;
            Spot(far, "Spanner", -2.7f + i * 0.95f, 4.92f).Add<RingingSpanner>(s => (s.Number, s.Order) = (number, OnWall + 1));
        }
        var photo = Touchable(Show(far, Pictures.CarPhoto, -6.1f, 4.75f, OnWall), Sounds.Squeak_2);
        photo.LocalScale = new(0.86f);
        AnimatedAssemblingCarController.Create(photo, new(0.04f, -1.86f), 0.29f, OnWall + 1);
        Spot(far, "Lamp", 3.4f, 5.1f).Add<WorkshopLamp>(l => l.Order = OnWall + 2);
        Shade(-4.3f, -4.62f, 2.4f);
        Shade(0.4f, -4.72f, 7);
        Spot(near, "Bucket", -4.3f, -4.6f).Add<LeakyRoof>(l => l.Order = OnFloor);
        // On old, narrow screens there is no room for it.
        if (squeeze > 0.85f)
        {
            Shade(4.5f, -4.92f, 3.2f);
            Spot(near, "Toolbox", 4.5f, -4.9f).Add<MouseInToolbox>(m => m.Order = OnFloor + 4);
        }

        Lift = Spot(near, "Lift", 0.4f, -4.7f).Add<AccordionLift>(l => l.Order = 0);
        Lift.Build();
        Trolley = new(near, Screen.Width / 200f);
    }

    SceneObject Show(SceneObject board, string picture, float x, float y, int order) => board.AddSprite(picture, x * squeeze, y, order).Object;

    SceneObject Spot(SceneObject board, string name, float x, float y) => new(name, board) { LocalPosition = new(x * squeeze, y, -0.1f) };

    static SceneObject Touchable(SceneObject thing, string sound)
    {
        thing.Add<BoxShape>();
        thing.Add<Springy>(s => s.Sound = Media.Find<Sound>(sound));
        return thing;
    }

    void Shade(float x, float y, float width) => Show(near, Pictures.Shadow, x, y, -10).Get<Sprite>()!.DrawnSize = new(width, width * 0.16f);
}
