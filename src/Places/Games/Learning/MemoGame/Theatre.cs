namespace Places.Games.Learning.MemoGame;

/// <summary>A little stage in the evening: a painted cloth, curtains, lights in golden shells, and guests of whom only the ears are seen.</summary>
sealed class Theatre
{
    /// <summary>The part of the picture in which the cards lie, up to the valance.</summary>
    public static Rect Cards { get; } = new(0.22f, 0.08f, 0.77f, 0.82f);

    static readonly string[] Faces = [Pictures.GuestMouse, Pictures.GuestHedgehog, Pictures.GuestRabbit, Pictures.GuestFrog, Pictures.GuestBird];

    readonly List<SceneObject> guests = [];

    /// <param name="cloth">Behind the friends.</param>
    /// <param name="stage">Before them.</param>
    public Theatre(Scene scene, SceneObject cloth, SceneObject stage)
    {
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.12f, 0.98f, 0.8f), new(-12, 24, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.66f, 0.62f, 0.86f)));
        cloth.AddSprite(Pictures.TheatreCloth, 0, 0, -20);
        var half = Screen.Width / 200f;
        foreach (var side in new[] { -1, 1 })
        {
            var curtain = cloth.AddSprite(Pictures.TheatreCurtain, side * (half + 0.5f), 5.5f, -10);
            (curtain.FlipX, curtain.Object.LocalScale) = (side > 0, new(1, 1.06f, 1));
            curtain.Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (0.7f, 0, 4.5f + side));
        }
        stage.AddSprite(Pictures.TheatreValance, 0, 5.45f, 5);
        for (var i = 0; i < 9; i++) Light(stage, (i - 4) * half / 4.4f);
        for (var i = 0; i < 7; i++) Guest(stage, (i - 3) * half / 3.1f, Faces[i % Faces.Length]);
    }

    static void Light(SceneObject stage, float x)
    {
        var shine = stage.AddSprite(Pictures.Glow, x, -4.1f, 6);
        (shine.DrawnSize, shine.Tint, shine.Glow) = (new(2.6f, 2), Color.Of("#FFCF70").Fade(0.5f), 0.6f);
        shine.Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (0, 0.08f, 1.3f + x * x % 0.7f));
        stage.AddSprite(Pictures.TheatreShell, x, -4.95f, 7).Object.LocalScale = new(0.8f);
    }

    void Guest(SceneObject stage, float x, string who)
    {
        var guest = stage.AddSprite(who, x, -5.75f, 8).Object;
        guest.LocalScale = new(0.78f);
        guest.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (3, 0.02f, 2.4f + guests.Count * 0.37f));
        guests.Add(guest);
    }

    /// <summary>Everybody jumps for joy, one a little after the other.</summary>
    public void Clap()
    {
        foreach (var guest in guests) guest.PunchMove(new(0, 0.45f, 0), 0.9f).Delay(World.Looks.Float(0, 0.3f));
    }
}
