using Game.Audio.Localized;
using Game.Characters.Clips;
using Game.Characters.Looks;
using Game.Ui.Progress;

namespace Game.Ui;

/// <summary>Something to look at while the child waits: a friend walks, and the little planet turns under his feet. He hops at every touch.</summary>
public sealed class LoadingPlanet : Component
{
    const float Radius = 900, DegreesASecond = 16, BarLength = 800;

    static readonly AnimatorPlan Plan = new AnimatorPlan("Walker")
        .Triggers("Hop")
        .State("Walk", Ways.Walk).To("Hop", "Hop")
        .State("Hop", Ways.Hop).To("Walk")
        .Layer("Breath", adds: true)
        .State("Breathe", Idles.Breathe);

    SceneObject planet = null!, stage = null!, bar = null!, star = null!, logo = null!;
    LoadingBarControl filled = null!;
    Label text = null!;
    Group all = null!;
    Animator walker = null!;
    Speaker speaker = null!;

    public override void OnWake()
    {
        (all, speaker) = (Object.Add<Group>(), Object.Add<Speaker>());
        Sky();
        planet = new SceneObject("Planet", Object) { LocalPosition = new(0, -Radius - 150, 0) };
        Around();
        planet.AddImage(Pictures.LoaderPlanet, size: Radius / 500);
        Walker();

        bar = Bar(Object, Pictures.PillPurple, -BarLength / 2, -385).Object;
        var filled = Bar(bar, Pictures.PillYellow, 0, 0);
        this.filled = filled.Object.Add<LoadingBarControl>(b => (b.maskRect, b.baseBarRect) = (filled.Box, bar.Get<Box>()!));
        star = bar.AddImage(Pictures.Star, size: 1.1f).Object;
        // For parents: a download may take minutes.
        bar.AddLabel("", new() { Size = 32, Outline = 5 }, Color.White, BarLength / 2, -106, 960, 88).Object.Add<LocalizedTextField>(t => t.localizationKey = "loading");
        logo = new SceneObject("Logo", Object) { LocalPosition = new(0, 400, 0) };
        logo.Add<Image>(i => (i.Picture, i.TakesTouches) = (ToyLetters.Paint(App.Name, 1.4f, Color.Of("#FFCE38")), false));
        logo.Add<Breathing>(b => (b.Rock, b.Seconds) = (1.5f, 3));
        text = Object.AddLabel("", new() { Size = 56, Font = Media.Find<Font>(Fonts.Title), Outline = 6 }, Color.White, 0, 380, 1500, 150);
    }

    static Image Bar(SceneObject under, string picture, float x, float y)
    {
        var bar = under.AddImage(picture);
        (bar.Filling, bar.Box.Size, bar.Box.Pivot, bar.Object.LocalPosition) = (Filling.Sliced, new(BarLength, 76), new(0, 0.5f), new(x, y, 0));
        return bar;
    }

    void Sky()
    {
        for (var i = 0; i < 26; i++)
        {
            var star = Object.AddImage(Pictures.Spark, World.Looks.Float(-950, 950), World.Looks.Float(-60, 520), World.Looks.Float(0.15f, 0.5f));
            star.Tint = Color.Of("#FFF3C0").Fade(0.8f);
            star.Object.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.5f, World.Looks.Float(1.5f, 3)));
        }
        var glow = Object.AddImage(Pictures.Glow, 0, -90, 7);
        glow.Tint = Color.Of("#9C7DFF").Fade(0.5f);
    }

    void Around()
    {
        string[] things = [Pictures.Tree, Pictures.FlowerPink, Pictures.Mushroom, Pictures.Pine, Pictures.FlowerWhite, Pictures.Bush, Pictures.FlowerBlue, Pictures.Pine, Pictures.Mushroom,
            Pictures.Tree, Pictures.FlowerWhite, Pictures.Stone];
        for (var i = 0; i < things.Length * 2; i++)
        {
            var angle = i * 180f / things.Length;
            var (sin, cos) = MathF.SinCos(angle * Calc.ToRadians);
            var thing = planet.AddImage(things[i % things.Length], sin * (Radius - 8), cos * (Radius - 8), 0.8f);
            thing.Box.Pivot = new(0.5f, 0.03f);
            thing.Object.LocalPosition = new(sin * (Radius - 8), cos * (Radius - 8), 0);
            thing.Object.LocalAngles = new(0, 0, -angle);
        }
    }

    /// <summary>Creates the friend. He stands far below everything else, also below the worlds of games with a camera of their own, and only his own camera shows him.</summary>
    void Walker()
    {
        stage = new SceneObject("Loading stage") { Position = new(0, -1500, 0) };
        var friend = new Zimble().Create(parent: stage);
        friend.LocalAngles = new(0, 118, 0);
        walker = Moving.Animate(friend, Plan);
        (walker.RootMoved, walker.RealTime) = (_ => { }, true);
        var eye = new SceneObject("Eye", stage) { LocalPosition = new(0, 0.58f, -5) }
            .Add<Camera>(c => (c.Flat, c.FlatHeight, c.Color) = (true, 1.3f, Color.Of("#9C7DFF").Fade(0)));
        var picture = new SceneObject("Walker", Object).Add<Image>(i => (i.TakesTouches, i.Box.Size) = (false, new(560)));
        picture.Object.LocalPosition = new(0, 93, 0);
        picture.Object.Add<LivePicture>(p => p.Camera = eye);
    }

    /// <summary>Shows this share of the planet: with 0 it is hidden, with 1 it is fully visible.</summary>
    public void Show(float share, UILoadingWindow window)
    {
        all.Alpha = share;
        Object.Active = stage.Active = share > 0;
        if (share <= 0) return;
        planet.LocalAngles += new Vector3(0, 0, DegreesASecond * Clock.RealDelta);
        if (Hands.Down)
        {
            walker.Fire("Hop");
            speaker.PlayOnce(Media.Find<Sound>(Sounds.Jump));
        }
        text.Text = window.Message;
        logo.Active = window.Type == LoadingScreenType.Logo && !window.HasMessage;
        bar.Active = window.DownloadProgress > 0;
        window.loadingBar = filled;
        filled.Progress = window.DownloadProgress;
        star.LocalPosition = new(filled.maskRect.Width - 40, 4, 0);
    }
}
