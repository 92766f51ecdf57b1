namespace Places.Showrooms.Playroom;

/// <summary>Lets the stars in when the cord is pulled. Each pops with its own note. When all are gone, new ones wait behind the window.</summary>
public sealed class StarShower : Component
{
    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6, Sounds.Star_7, Sounds.Star_8];
    static readonly (float X, float Y)[] Sky = [(-5.4f, 1.5f), (-4.2f, 3.9f), (-2.2f, 2.1f), (-1, 4.3f), (1.2f, 2.7f), (2.7f, 4.2f), (5.5f, 1), (5.3f, 3.5f)];

    SwipingStarsController? stars;
    ActiveObjectInputHandlersController cord = null!;

    public SceneObject Window { get; set; } = null!;
    public Playmate Friend { get; set; } = null!;

    public override void OnWake()
    {
        var cord = new SceneObject("Cord", Object);
        cord.Add<PullCord>();
        this.cord = cord.Get<ActiveObjectInputHandlersController>()!;
        Prepare();
    }

    void Prepare()
    {
        var show = new SceneObject("Show", Object);
        show.Add<Speaker>();
        stars = show.Add<SwipingStarsController>(s =>
        {
            (s.Character, s.destroyEffect) = (cord, Bursts.Stars);
            s.destroySounds.AddRange(Notes.Select(n => Media.Find<Sound>(n)!));
            for (var i = 0; i < Sky.Length; i++)
            {
                s.stars.Add(Star(show, Recipes.Party[i % Recipes.Party.Length]));
                s.places.Add(new SceneObject("Place", show) { Position = new(Sky[i].X, Sky[i].Y, ShowroomTouch.Sky) });
            }
        });
        After(0.1f, () => stars.Init(0));
    }

    SceneObject Star(SceneObject show, Color color)
    {
        var star = new SceneObject("Star", show) { Position = Window.Position with { Z = ShowroomTouch.Sky }, Active = false };
        var skin = ShowroomTouch.Show(Pictures.AwakeStar, default, ShowroomTouch.Bright, star, color);
        // In the dark the stars light up the wall.
        var shine = ShowroomTouch.Show(Pictures.Glow, new(0, 0, 0.1f), ShowroomTouch.Bright - 1, skin, color.Fade(0.22f));
        (shine.LocalScale, shine.Get<Sprite>()!.Glow) = (new(1.05f), 1);
        ShowroomTouch.Show(Pictures.AwakeStarFace, new(0, -0.08f, -0.01f), ShowroomTouch.Bright + 1, skin);
        skin.Add<Breathing>(b => (b.Float, b.Rock, b.Depth, b.Seconds) = (0.09f, 7, 0.04f, World.Looks.Float(1.6f, 2.4f)));
        star.Add<BallShape>(b => b.Radius = 0.78f);
        star.Add<InteractableObject>();
        return star;
    }

    public override void OnFrame()
    {
        if (stars is not { stars.Count: 0 }) return;
        var done = stars;
        stars = null;
        Friend.Do("Clap");
        Object.GetBelow<Speaker>()!.PlayOnce(Media.Find<Sound>(Sounds.Sparkle));
        After(1.5f, () =>
        {
            done.Object.Destroy();
            Prepare();
        });
    }
}
