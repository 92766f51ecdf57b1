namespace Game.Ui;

/// <summary>Builds the <see cref="UIHintWindow"/>: a white glove that shows the way, and an ear when the child may speak.</summary>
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
            foreach (var (kind, beat) in new[] { (HintTypeEnum.Tap, 0.8f), (HintTypeEnum.TapFast, 0.4f), (HintTypeEnum.TapScreen, 0.8f) })
                w.hints.Add(Kind(kind, Hand<UIHintTap>(kind, (hint, hand) => (hint.image, hint.Beat) = (hand, beat))));
            w.hints.Add(Kind(HintTypeEnum.Drag, Hand<UIHintDrag>(HintTypeEnum.Drag, (hint, hand) => (hint.image, hint.frames) = (hand, frames))));
            w.hints.Add(Kind(HintTypeEnum.DragMultiple, Hand<UIHintDragMultiplePoints>(HintTypeEnum.DragMultiple, (hint, hand) => (hint.image, hint.frames, hint.longest) = (hand, frames, 6))));
            // One ear at the lower edge, and a larger one for scenes with room on the left.
            w.hints.Add(Kind(HintTypeEnum.Recording, Ear(HintTypeEnum.Recording, new(0.5f, 0), new(-60, 140), 0.7f)));
            w.hints.Add(Kind(HintTypeEnum.RecordingBigLeft, Ear(HintTypeEnum.RecordingBigLeft, new(0, 0.5f), new(190, 0), 1.05f)));
        });

        UIHintData Kind(HintTypeEnum type, UIHint hint) => new() { Type = type, Hint = hint, ShowSound = Media.Find<Sound>(Sounds.Hint) };

        T Hand<T>(HintTypeEnum type, Action<T, Image> fill) where T : UIHint, new()
        {
            var place = new SceneObject($"{type}Hint", window) { LocalScale = new(HandSize, HandSize, 1) };
            place.Add<Box>(b => b.Size = default);
            var hand = place.AddImage(Pictures.HintHand);
            UIHint.Show(hand, frames[0]);
            // The hand is only there to be seen: fingers reach what lies behind it.
            (hand.TakesTouches, hand.Enabled) = (false, false);
            return place.Add<T>(hint => fill(hint, hand));
        }

        UIHint Ear(HintTypeEnum type, Vector2 corner, Vector2 away, float size)
        {
            var place = new SceneObject($"{type}Hint", window);
            place.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Anchored, b.Size) = (corner, corner, away, default));
            place.LocalScale = new(size, size, 1);
            place.Add<SoundWaves>();
            place.AddImage(Pictures.HintEar).Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (4, 0.03f, 1.8f));
            return place.Add<UIHint>();
        }
    }
}
