using Game.Characters.Looks;

namespace Places.Games.Drawing.PaintGame;

/// <summary>The shop for paint has lent him: Vavo, cut out of cardboard. Each gust of wind turns him, and then one sees how thin he is.</summary>
sealed class CardboardVavo : Component
{
    const float Height = 1.05f;
    /// <summary>Layers of cardboard, and how far they lie apart.</summary>
    const int Layers = 6;
    const float Thick = 0.012f;

    SceneObject? cutOut;
    Picture? picture;
    float windy;

    public override void OnStart() => StartRoutine(Print());

    IEnumerator<Wait> Print()
    {
        // Far away, where nobody sees him sit for the picture.
        var model = new Vavo().Create("Model");
        (model.Position, model.Angles) = (new(0, -300, 0), new(0, 180, 0));
        yield return Wait.Frame;
        picture = Portrait.Of(model, 512);
        model.Destroy();
        Object.Show("Foot", Forms.Box(new(0.42f, 0.05f, 0.26f), 0.015f), new(0, 0.025f, 0), "#C98A4B", ink: 3);
        Object.Add<Shadow>(s => s.Size = new(0.34f, 0.16f));
        cutOut = new("Cut-out", Object) { LocalPosition = new(0, 0.03f + Height / 2, 0) };
        for (var i = Layers; i >= 0; i--) Layer(i * Thick, printed: i == 0);
        Object.Answers(Sounds.Card_Open, () => cutOut.TurnBy(new(0, 360, 0), 1.4f).Ease(Ease.BackOut));
    }

    void Layer(float behind, bool printed) => new SceneObject("Cardboard", cutOut) { LocalPosition = new(0, 0, behind) }.Add<Sprite>(s =>
    {
        (s.Picture, s.DrawnSize) = (picture, picture!.Size * (Height / picture.Size.Y));
        (s.Outline, s.OutlineWidth) = (Color.Of(printed ? "#FFF8E8" : "#C08A55"), printed ? 0.025f : 0.04f);
        (s.Blend, s.BlendColor) = (printed ? 0 : 1, Color.Of("#D9A871"));
    });

    public override void OnFrame()
    {
        if (cutOut is null) return;
        var before = Gust(windy);
        windy += Clock.Delta;
        cutOut.LocalAngles += new Vector3(0, Gust(windy) - before, 0);
    }

    /// <summary>Degrees by which the wind has turned him. It blows every six seconds, and he swings back.</summary>
    static float Gust(float seconds)
    {
        var since = seconds % 6 - 2.5f;
        return since < 0 ? 0 : 75 * MathF.Sin(since * 2.7f) * MathF.Exp(-since * 0.8f) * Calc.Clamp01(3.5f - since);
    }

    public override void OnDestroyed() => picture?.Texture.Dispose();
}
