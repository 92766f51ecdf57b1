using Game.Effects.Screens;

namespace Places.Showrooms.TentBand;

/// <summary>The screen itself: pull one of its ends, and it gets wider, from an old television to the widest phone. At last it is squeezed together again.</summary>
public sealed class Accordion : Component
{
    static readonly float[] Shapes = [4 / 3f, 1.6f, 16 / 9f, 20 / 9f];

    readonly List<ScreenSetter> setters = [];
    Speaker speaker = null!;
    float before;
    Tween? pull;

    /// <summary>Sent when it has come to rest.</summary>
    public Signal Rests { get; set; } = new();

    public override void OnWake()
    {
        (before, speaker) = (ScreenShare.Aspect, Object.Add<Speaker>());
        Object.Add<Canvas>(c => c.Order = 20);
        foreach (var side in new[] { 0, 1 })
        {
            var end = Object.AddButton(Pictures.Bellows, 0, 0, Pull).Object;
            (end.Name, end.Get<Image>()!.Filling) = (side == 0 ? "LeftEnd" : "RightEnd", Filling.Sliced);
            var box = end.Get<Box>()!.Pin(side, 0.5f);
            box.Pivot = new(0, 0.5f);
            box.Size = new(190, 700);
            // The wider the screen, the further its folds are open.
            end.Add<ScreenResolutionRectSizeSetter>(s => s.widthCurve = Curve.Straight(124, 250));
            end.LocalScale = new(side == 0 ? 1 : -1, 1, 1);
        }
    }

    void Pull()
    {
        if (pull is { Running: true }) return;
        var from = ScreenShare.Aspect;
        var to = Shapes.FirstOrDefault(shape => shape > from + 0.01f, Shapes[0]);
        speaker.PlayOnce(Media.Find<Sound>(to > from ? Sounds.Accordion_Up : Sounds.Accordion_Down));
        setters.Clear();
        foreach (var thing in Object.Scene.Objects) setters.AddRange(thing.AllBelow<ScreenSetter>());
        pull = Object.Value(from, to, 1, Stretch).Ease(Ease.BackOut).Then(Rests.Send);
    }

    void Stretch(float longToShort)
    {
        Screen.Shape(ScreenTurn.Landscape, longToShort);
        // Usually each of them does this once, because a screen keeps its shape.
        foreach (var setter in setters) setter.Alive()?.Apply();
    }

    public override void OnDestroyed()
    {
        if (ScreenShare.Aspect != before) Screen.Shape(ScreenTurn.Landscape, before);
    }
}
