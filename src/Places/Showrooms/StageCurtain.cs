namespace Places.Showrooms;

/// <summary>
/// Two curtains on one <see cref="Timeline"/>: they close, something behind them changes, and they open
/// again with a swing. A touch on the cord starts it.
/// </summary>
public sealed class StageCurtain : Component, IClick
{
    const float Open = 0.13f, Shut = 0.8f, Changed = 1.1f;

    Timeline film = null!;
    SceneObject cord = null!;

    /// <summary>Raised while the curtains are closed, so that the stage can change unseen.</summary>
    public Signal Changing { get; set; } = new();

    public override void OnWake()
    {
        var half = Screen.Width / 200f;
        film = Object.Add<Timeline>();
        foreach (var side in new[] { -1, 1 })
        {
            // The object's place is at the outer edge, so that scaling gathers the cloth there.
            var curtain = new SceneObject(side < 0 ? "Left" : "Right", Object) { LocalPosition = new(side * (half + 0.1f), 0, 0) };
            Show(curtain, Pictures.StageCurtain, new(5, 0, 0), 0);
            var (open, shut) = (new Vector3(-side * Open, 1, 1), new Vector3(-side * (half + 0.2f) / 10, 1, 1));
            film.Scale(curtain, new(0, open), new(Shut, shut, Ease.CubicOut), new(1.3f, shut), new(2.9f, open, Ease.BackOut));
        }
        Show(Object, Pictures.StageValance, new(0, 4.55f, 0), 1);
        cord = new SceneObject("Cord", Object) { LocalPosition = new(half - 1.7f, 5.6f, 0) };
        Show(cord, Pictures.StageCord, new(0, -2.1f, 0), 2);
        cord.Add<Breathing>(b => { b.Rock = 3; b.Depth = 0; b.Seconds = 1.6f; });
        cord.Add<BoxShape>(b => { b.Center = new(0, -2.6f, 0); b.Size = new(1.2f, 3, 1); });

        film.Sound(0, "Close", Media.Find<Sound>(Sounds.Whoosh_1));
        film.Sound(1.3f, "Open", Media.Find<Sound>(Sounds.Whoosh_2));
        film.Sound(1.9f, "Cheer", Media.Find<Sound>(Sounds.Win));
        film.Call(1, Changing.Send);
        film.Call(1.9f, () =>
        {
            foreach (var side in new[] { -1, 1 })
                new SceneObject("Party", Object) { LocalPosition = new(side * (half - 1), -4, 0), LocalAngles = new(0, 0, side * 25) }
                    .Add<ParticleSource>(p => { Recipes.Confetti(p); p.RemovesItself = true; p.Order = ShowroomMotion.Theatre + 3; });
        });
    }

    public override void OnStart()
    {
        // At the start the curtain is closed, so the timeline begins at that moment.
        film.Position = Changed;
        film.Play();
    }

    public void OnClicked(Touch touch)
    {
        cord.PunchMove(new(0, -0.5f, 0), 0.8f);
        if (!film.Playing) film.Play();
    }

    static void Show(SceneObject under, string picture, Vector3 place, int order) =>
        new SceneObject(picture, under) { LocalPosition = place }.Add<Sprite>(s => { s.Picture = Media.Find<Picture>(picture); s.Order = ShowroomMotion.Theatre + order; });
}
