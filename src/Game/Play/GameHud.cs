using Game.Ui.Numbers;
using Game.Ui.Progress;

namespace Game.Play;

/// <summary>
/// What a game shows over the picture, each thing in its usual place: <c>var score = Hud.Score(Pictures.Apple); score.SetProgress(3);</c>
/// The upper corners belong to the back button and to the parents.
/// </summary>
public sealed class GameHud : Component
{
    const float Top = -92, Below = -196, Corner = 120;

    static void Cover(bool covers) => ServiceLocator.Resolve<MultiTouchService>()?.InterfaceCovers = covers;

    /// <summary>While a game runs, a tap on a button doesn't also poke the friend behind it.</summary>
    public override void OnStart() => Cover(true);
    public override void OnDestroyed() => Cover(false);

    public static GameHud Create(SceneObject canvas)
    {
        canvas.Add<Canvas>(c => (c.Order, c.Fit) = (10, CanvasFit.Expand));
        return canvas.Add<GameHud>();
    }

    /// <summary>Points, left of the middle, with a picture of what is counted.</summary>
    public NumberImage Score(string picture)
    {
        var plate = Plate("Score", -170, 290, picture);
        var score = plate.Add<NumberImage>(n => (n.Ciphers, n.Digits) = (DigitRow.Put(plate, 3, -9), DigitRow.Small.Pictures));
        score.SetProgress(0);
        return score;
    }

    /// <summary>The time that is left, right of the middle.</summary>
    public NumberImageTimer Clock()
    {
        var (plate, small) = (Plate("Clock", 208, 366, Pictures.PadBadgeClock), Plate("Seconds", 144, 238, Pictures.PadBadgeClock));
        var row = DigitRow.Put(plate, 4, -47);
        // The colon takes some room between minutes and seconds.
        foreach (var seconds in row.Skip(2)) seconds.Object.LocalPosition += new Vector3(20, 0, 0);
        var colon = new SceneObject("Colon", plate).Add<Image>(i => (i.Picture, i.TakesTouches) = (DigitRow.Small.Find("Colon"), false));
        colon.Object.LocalPosition = (row[1].Object.LocalPosition + row[2].Object.LocalPosition) / 2;
        var plain = small.Add<NumberImage>(n => (n.Ciphers, n.Digits, n.ShowFadeEffect) = (DigitRow.Put(small, 2, 17), DigitRow.Small.Pictures, false));
        var timer = plate.Add<NumberImageTimer>(n => (n.Ciphers, n.Digits, n.Plain) = (row, DigitRow.Small.Pictures, plain));
        timer.Reset();
        return timer;
    }

    /// <summary>Three, two, one, large in the middle. It is visible only while it counts.</summary>
    public NumberImageBackTimer Countdown()
    {
        var digit = Pin(new SceneObject("Countdown", Object) { Active = false }.Add<Box>(), 0.5f, 0.5f, 0, 60).Object;
        digit.Add<Speaker>();
        return digit.Add<NumberImageBackTimer>(n =>
        {
            (n.Cipher, n.Digits) = (digit.Add<Image>(i => i.TakesTouches = false), DigitRow.Large.Pictures);
            (n.CountSound, n.CountSoundLast) = (Media.Find<Sound>(Sounds.Knock_1), Media.Find<Sound>(Sounds.Right));
        });
    }

    /// <summary>A star for each round; it lights up when the round is done.</summary>
    public ProgressBar Segments(int count)
    {
        var row = Pin(new SceneObject("Segments", Object).Add<Box>(), 0.5f, 1, 0, Below).Object;
        return row.Add<ProgressBar>(bar => bar.Targets = [.. Enumerable.Range(0, count).Select(i =>
        {
            var place = row.AddImage(Pictures.StarEmpty, (i - (count - 1) / 2f) * 74, 0);
            place.Box.Size = new(66, 66);
            var star = place.Object.AddImage(Pictures.Star);
            (star.Box.Size, star.Object.Active) = (new(66, 66), false);
            return star.Object;
        })]);
    }

    /// <summary>Ends the game, for games that have no end of their own. Its picture shows what comes next.</summary>
    /// <param name="game">The game that it ends.</param>
    /// <param name="pressed">Called when it is pressed.</param>
    /// <param name="earned">See <see cref="GameBaseController.EndButtonIsEarned"/>.</param>
    public Image EndButton(GameBaseController game, Action pressed, bool earned = false)
    {
        game.EndButtonIsEarned = earned;
        var image = Object.AddButton(Pictures.ButtonHome, 0, 0, pressed).Object.Get<Image>()!;
        image.Object.Name = "EndButton";
        Pin(image.Box, 1, 0, -Corner, Corner);
        image.Object.Add<Springy>();
        (game.endButtonPicture, game.HomeButtonSprite, game.VideoButtonSprite) = (image, Media.Find<Picture>(Pictures.ButtonHome), Media.Find<Picture>(Pictures.ButtonPlay));
        return image;
    }

    SceneObject Plate(string name, float x, float width, string picture)
    {
        var plate = new SceneObject(name, Object).Add<Image>(i => (i.Picture, i.Filling, i.TakesTouches) = (Media.Find<Picture>(Pictures.Panel), Filling.Sliced, false));
        Pin(plate.Box, 0.5f, 1, x, Top).Size = new(width, 110);
        var icon = plate.Object.AddImage(picture, 62 - width / 2, 0);
        (icon.Object.Name, icon.Box.Size) = ("Icon", new(78, 78));
        return plate.Object;
    }

    /// <summary>The middle of the box stands so far from a point of the screen.</summary>
    static Box Pin(Box box, float x, float y, float right, float up)
    {
        (box.AnchorMin, box.AnchorMax, box.Anchored) = (new(x, y), new(x, y), new(right, up));
        return box;
    }
}
