namespace Game.Ui;

/// <summary>Builds the <see cref="UIHintWindow"/>, with a white glove for each kind of hint.</summary>
public static class HintWindow
{
    const float HandSize = 0.62f;

    public static UIHintWindow Create(SceneObject canvas)
    {
        var window = new SceneObject("HintWindow", canvas);
        window.Add<Box>(b => b.Cover());
        List<Picture> frames = [Media.Find<Picture>(Pictures.HintHand)!, Media.Find<Picture>(Pictures.HintHandHold)!];
        return window.Add<UIHintWindow>(w =>
        {
            w.audioSource = window.Add<Speaker>();
            foreach (var kind in new[] { HintTypeEnum.Tap, HintTypeEnum.TapFast, HintTypeEnum.TapScreen })
                w.hints.Add(Kind(kind, Hand<UIHintTap>(kind, (hint, hand) => hint.image = hand)));
            w.hints.Add(Kind(HintTypeEnum.Drag, Hand<UIHintDrag>(HintTypeEnum.Drag, (hint, hand) => (hint.image, hint.frames) = (hand, frames))));
            w.hints.Add(Kind(HintTypeEnum.DragMultiple, Hand<UIHintDragMultiplePoints>(HintTypeEnum.DragMultiple, (hint, hand) => (hint.image, hint.frames) = (hand, frames))));
        });

        UIHintData Kind(HintTypeEnum type, UIHint hint) => new() { Type = type, Hint = hint, ShowSound = Media.Find<Sound>(Sounds.Hint) };

        T Hand<T>(HintTypeEnum type, Action<T, Image> fill) where T : UIHint, new()
        {
            var place = new SceneObject($"{type}Hint", window) { LocalScale = new(HandSize, HandSize, 1) };
            place.Add<Box>(b => b.Size = default);
            var hand = place.AddImage(Pictures.HintHand);
            // The hand is only there to be seen: fingers reach what lies behind it.
            (hand.TakesTouches, hand.Enabled) = (false, false);
            return place.Add<T>(hint => fill(hint, hand));
        }
    }
}
