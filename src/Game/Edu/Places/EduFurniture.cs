using Game.Effects;
using Game.Ui.Result.Elements;
using Game.Ui;

namespace Game.Edu.Places;

/// <summary>What is the same in all exercises: the bar at the top, the window that celebrates a round, the bubble with what is asked for.</summary>
public static class EduFurniture
{
    const float BarWidth = 420;

    public static void Bar(SceneObject canvas)
    {
        var bar = canvas.AddImage(Pictures.Panel);
        (bar.Object.Name, bar.Filling, bar.Box.Size, bar.TakesTouches) = ("Progress", Filling.Sliced, new(BarWidth + 44, 62), false);
        (bar.Box.AnchorMin, bar.Box.AnchorMax, bar.Box.Anchored) = (new(0.62f, 1), new(0.62f, 1), new(0, -62));
        var fill = bar.Object.AddImage(Pictures.PillGreen);
        fill.Filling = Filling.Sliced;
        fill.Box.Size = new(BarWidth, 34);
        fill.FillWay = FillWay.ToRight;
        fill.Fill = 0;
        fill.TakesTouches = false;
        var stick = bar.Object.AddImage(Pictures.PillGrey);
        (stick.Filling, stick.Box.Size, stick.TakesTouches, stick.Object.Active) = (Filling.Sliced, new(8, 34), false, false);
        bar.Object.Add<EduProgressBarWithSticks>(b => (b.RadialImage, b.StickOriginal, b.Bar) = (fill, stick.Object, fill.Box));
    }

    /// <summary>A spot beside the bar, for rounds that are about a colour.</summary>
    public static void Colour(SceneObject board)
    {
        // On a narrow screen the bar is smaller.
        var size = MathF.Min(1, PlayArea.Side / 9.6f);
        var spot = new SceneObject("Colour", board) { LocalPosition = new(0.24f * PlayArea.Side + 2.85f * size, 5.4f - 0.62f * size, 0), LocalScale = new(size) };
        spot.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order, s.Tint) = (Media.Find<Picture>(Pictures.EduDisc), new(0.75f), 40, default));
        spot.Add<EduColorIndication>();
    }

    /// <summary>Blinks over the whole picture.</summary>
    public static EduBlinkingImage RedLight(SceneObject canvas)
    {
        var light = canvas.AddImage(Pictures.EduRedLight);
        light.Box.Cover();
        light.TakesTouches = false;
        light.Enabled = false;
        return light.Object.Add<EduBlinkingImage>();
    }

    public static EduRoundCompletePanelAnim RoundWindow(SceneObject canvas)
    {
        var window = new SceneObject("RoundWindow", canvas);
        window.Add<Box>();
        var veil = new SceneObject("Veil", window).Add<Image>(i => (i.Tint, i.Box.Size, i.TakesTouches) = (Color.Of("#2A1F5C") with { A = 0 }, new(9600, 6400), false));
        var back = new SceneObject("Back", window);
        back.Add<Box>();
        var lights = back.AddImage(Pictures.Rays);
        (lights.Tint, lights.Glow, lights.Box.Size) = (Color.Of("#FFE9A0").Fade(0.6f), 0.6f, new(1500));
        lights.Object.Add<GameResultWindowLightsAnim>();
        UIMover[] stars = [.. Enumerable.Range(0, 5).Select(_ => back.AddImage(Pictures.Star, size: 1.2f).Object.Add<UIMover>())];
        // The photo has the shape of the screen, and its frame goes with it.
        var shape = (float)Screen.Width / Screen.Height;
        var wide = MathF.Min(680, 382 * shape);
        var frame = back.AddImage(Pictures.EduCard);
        (frame.Filling, frame.Box.Size, frame.Object.Angles) = (Filling.Sliced, new(wide + 80, wide / shape + 118), new(0, 0, 3));
        var photo = frame.Object.AddImage(Pictures.EduCard);
        photo.Box.Size = new(wide, wide / shape);
        photo.Object.LocalPosition = new(0, 16, 0);
        var skip = back.AddButton(Pictures.ButtonRight, 0, -330, static () => { }, 1.2f);
        skip.Object.Add<UIPulseAnimation>();
        foreach (var image in back.AllBelow<Image>()) image.TakesTouches = image.Object == skip.Object;
        window.Add<Speaker>();
        return window.Add<EduRoundCompletePanelAnim>(w =>
        {
            w.Veil = veil;
            w.back = back;
            w.lights = lights.Object;
            w.mainImg = frame.Object.Add<BumpEffect>();
            w.Photo = photo;
            (w.skipBtn, w.skipBtnEffect, w.stars) = (skip, skip.Object.Add<BumpEffect>(), stars);
            w.starsEndPoses = [new(-wide * 0.7f, 60), new(-wide / 2, 290), new(0, 340), new(wide / 2, 290), new(wide * 0.7f, 60)];
            (w.screenSource, w.showScreenClip, w.hideScreenClip) = (window.Get<Speaker>()!, Media.Find<Sound>(Sounds.Sparkle), Media.Find<Sound>(Sounds.Hide));
            (w.showSkipBtnClip, w.pressSkipBtnClip) = (Media.Find<Sound>(Sounds.Pop_1), Media.Find<Sound>(Sounds.Tap));
        });
    }

    /// <summary>Over the host's head. It shows what he asks for.</summary>
    public static void Bubble(SceneObject board, Vector2 at)
    {
        const int order = 40;
        var bubble = new SceneObject("Bubble", board) { LocalPosition = at.Deep() };
        var hint = new SceneObject("Hint", bubble);
        hint.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order) = (Media.Find<Picture>(Pictures.EduBubble), new(3.2f, 3), order));
        bubble.Add<EduBubbleHintController>(b => (b.hintObj, b.Order) = (hint, order + 1));
    }
}
