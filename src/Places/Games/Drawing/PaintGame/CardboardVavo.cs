using Game.Characters.Looks;

namespace Places.Games.Drawing.PaintGame;

/// <summary>The shop for paint has lent him: Vavo, cut out of cardboard. He wobbles when one taps him.</summary>
sealed class CardboardVavo : Component
{
    const float Height = 1.05f;

    public override void OnStart() => StartRoutine(Print());

    IEnumerator<Wait> Print()
    {
        // Far away, where nobody sees him sit for the picture.
        var model = new Vavo().Create("Model");
        (model.Position, model.Angles) = (new(0, -300, 0), new(0, 180, 0));
        yield return Wait.Frame;
        var picture = Portrait.Of(model, 512);
        model.Destroy();
        var stand = new SceneObject("Stand", Object) { LocalAngles = new(0, 0, -3) };
        stand.Show("Stick", Forms.Box(new(0.05f, 0.5f, 0.03f), 0.01f), new(0, 0.2f, 0.05f), "#C98A4B", ink: 3);
        new SceneObject("Cardboard", stand) { LocalPosition = new(0, 0.06f + Height / 2, 0) }.Add<Sprite>(s =>
        {
            (s.Picture, s.DrawnSize) = (picture, picture.Size * (Height / picture.Size.Y));
            (s.Outline, s.OutlineWidth) = (Color.Of("#FFF8E8"), 0.03f);
        });
        Object.Add<Shadow>(s => s.Size = new(0.3f, 0.08f));
        stand.Answers(Sounds.Card_Open);
    }
}
