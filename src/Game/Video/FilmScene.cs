using Game.Application.Start;

namespace Game.Video;

/// <summary>
/// A film that is a scene of its own: <c>Scenes.List("FrogChorus", () => new FilmScene&lt;FrogChorus&gt;());</c> Opened alone, it plays by itself. Beside a running
/// block it stands far away, and waits until somebody shows it.
/// </summary>
/// <param name="sets">Folders of media that it shares with others.</param>
public sealed class FilmScene<T>(params string[] sets) : Scene where T : Cartoon, new()
{
    static readonly Vector3 Away = new(1000, 0, 0);

    public override IReadOnlyList<string> MediaFolders => [.. FoldersOf(typeof(T)), "Sets", "Pictures/Places", "Pictures/Nature", "Pictures/Toys", .. sets];

    public override bool Playable => false;

    public override void Build()
    {
        var alone = StandAlone.Put();
        var film = Put(typeof(T).Name);
        film.Position = Away;
        var eye = new SceneObject("Eye", film) { LocalPosition = new(0, 0, -40) }.Add<Camera>(c =>
        {
            (c.Flat, c.FlatHeight, c.Far) = (true, Cartoon.High, 100);
            c.Backdrop = Backdrop.Sky;
            (c.Enabled, c.Minor) = (alone, !alone);
            if (alone) c.View = Television((float)Screen.Width / Screen.Height * 9 / 16);
        });
        film.Add<T>(c => (c.Eye, c.PlaysItself) = (eye, alone));
        if (alone) Put("Start").Add<StartsAlone>();
    }

    /// <summary>The part of the window that has the shape of a television, for which the films are made.</summary>
    static Rect Television(float shape) => shape < 1 ? new(0, (1 - shape) / 2, 1, shape) : new((1 - 1 / shape) / 2, 0, 1 / shape, 1);
}
