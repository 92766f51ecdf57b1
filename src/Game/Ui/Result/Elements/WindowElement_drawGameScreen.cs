using Game.Audio;
using Game.Effects;

namespace Game.Ui.Result.Elements;

/// <summary>The child's drawing in a golden frame, with a light that passes over it.</summary>
public sealed class WindowElement_drawGameScreen : ResultWindowElement
{
    const float Height = 390, Widest = 620, Border = 46;

    BumpEffect effect = null!;
    Image highlight = null!;
    Box frame = null!;

    /// <summary>Shows the drawing itself.</summary>
    public Image sreenImg { get; private set; } = null!;
    /// <summary>What the friend beside it says about the drawing, one after the other: subjects of the <see cref="SoundBank"/>.</summary>
    public IReadOnlyList<string> inspireClipIds { get; set; } = ["EmotionAmaze"];

    public static WindowElement_drawGameScreen Create(SceneObject under)
    {
        var place = new SceneObject("Drawing", under);
        place.Add<Box>(b => b.Size = default);
        place.LocalPosition = new(140, 95, 0);
        place.Add<BumpEffect>();
        return place.Add<WindowElement_drawGameScreen>();
    }

    public override void OnWake()
    {
        effect = Object.Get<BumpEffect>()!;
        var image = Object.AddImage(Pictures.ResultFrame);
        (image.Filling, frame) = (Filling.Sliced, image.Box);
        sreenImg = new SceneObject("Screen", Object).Add<Image>(i => i.TakesTouches = false);
        sreenImg.Object.Add<Crop>();
        highlight = new SceneObject("Highlight", sreenImg.Object).Add<Image>(i => (i.Tint, i.Glow, i.TakesTouches, i.Box.Size) = (Color.White.Fade(0.5f), 0.6f, false, new(90, 900)));
        highlight.Object.LocalAngles = new(0, 0, -24);
        SetPicture(null);
    }

    /// <summary>The frame takes the shape of the drawing. Without one it holds white paper.</summary>
    public void SetPicture(Picture? drawing)
    {
        var shape = drawing is { Size: { X: > 0, Y: > 0 } size } ? size.X / size.Y : 4 / 3f;
        sreenImg.Picture = drawing;
        sreenImg.Box.Size = shape * Height > Widest ? new(Widest, Widest / shape) : new(shape * Height, Height);
        frame.Size = sreenImg.Box.Size + new Vector2(Border * 2);
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        if (!isActive)
        {
            Shrink(effect);
            yield return Wait.Seconds(0.1f);
            yield break;
        }
        PlayOnce(Sounds.Whoosh_1);
        yield return Wait.Seconds(1);
        Log.Info("WindowElement_drawGameScreen: play show clip");
        PlayOnce(Sounds.Win);
        Pop(effect);
        var side = sreenImg.Box.Width / 2 + 260;
        highlight.Object.LocalPosition = new(-side, 0, 0);
        highlight.Object.MoveX(side, 1.1f, local: true).Delay(0.5f).Ease(Ease.SineBoth);
        yield return Wait.Seconds(2);
        StartRoutine(PlayInspireReplics());
        yield return Wait.Seconds(0.1f);
    }

    public IEnumerator<Wait> PlayInspireReplics()
    {
        foreach (var id in inspireClipIds)
        {
            while (Friend?.Speaks == true) yield return Wait.Frame;
            LetFriendSay(id);
        }
    }

    public override void Reset()
    {
        StopRoutines();
        Vanish(effect);
    }
}
