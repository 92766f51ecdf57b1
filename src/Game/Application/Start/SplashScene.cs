using Game.Sets;
using Game.Ui;

namespace Game.Application.Start;

/// <summary>The title picture: the four friends say hello under toy letters. The picture is alive, and all of it fades together.</summary>
public sealed class SplashScene : Scene
{
    static readonly string[] Colors = ["#FF5A52", "#FF9733", "#FFCE38", "#3FC468", "#38A9F5", "#9D6AEE", "#FF6FA9", "#2BC9B9"];

    public override IReadOnlyList<string> MediaFolders => ["Shared/Things", "Pictures/Places", "Fonts"];

    public override void Build()
    {
        var camera = Countryside.Put(sun: false);
        Letters("Wuzo Land", 3);

        var canvas = Put("Title");
        canvas.Add<Canvas>(c => c.Fit = CanvasFit.Expand);
        Put("Cloth", canvas).Add<Image>(i => { i.Tint = LoadingCurtain.Cloth; i.Box.Cover(); });
        var picture = Put("Picture", canvas).Add<Image>(i => i.Box.Cover());
        picture.Object.Add<LivePicture>(p => p.Camera = camera);
        // Long enough to wave to everybody, and over before a small child asks for the cars.
        canvas.Add<Splash>(s =>
        {
            s.splashTexture = picture;
            s.FirstOpacity = 1;
            s.Next = "Root";
            s.animationTime = 0.5f;
            s.stayTime = 1.2f;
        });
        Put("Friends").Add<SplashGreeting>();
        // The first half second belongs to this scene.
        Put("MediaAhead").Add<MediaAhead>(m => (m.Scenes, m.Delay) = (() => ["Root", MediaAhead.FirstPlace], 0.5f));
    }

    /// <summary>They fall into their places one after another.</summary>
    void Letters(string title, float height)
    {
        const float overlap = 0.12f, gap = 0.9f;
        var font = Media.Find<Font>(Fonts.Title);
        var pictures = new Picture?[title.Length];
        // The first picture waits for them, so all cores paint.
        Parallel.For(0, title.Length, i => pictures[i] = title[i] == ' ' ? null : ToyLetters.Paint(title[i..(i + 1)], 3, Color.Of(Colors[i % Colors.Length]), font: font));
        var x = -pictures.Sum(p => p is null ? gap : p.Size.X - overlap) / 2;
        for (var i = 0; i < title.Length; i++)
        {
            if (pictures[i] is not { } picture) { x += gap; continue; }
            var letter = Put(title[i..(i + 1)]);
            letter.Position = new(x + picture.Size.X / 2, height + 5, 8);
            letter.Angles = new(0, 0, i % 2 == 0 ? 5 : -4);
            letter.Add<Sprite>(s => (s.Picture, s.Order) = (picture, 50));
            letter.MoveY(height + i % 2 * 0.2f, 0.9f).Ease(Ease.BounceOut).Delay(0.15f + i * 0.07f);
            letter.Add<Breathing>(b => (b.Float, b.Rock, b.Seconds) = (0.05f, 2, 2.4f));
            x += picture.Size.X - overlap;
        }
    }
}
