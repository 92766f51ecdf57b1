namespace Places.Games.Learning.NumbersWriteQuizGame;

/// <summary>A small round cap with golden braid. It sits on whoever works in a hotel, a little askew.</summary>
sealed class LiftBoysCap : Component
{
    public override void OnStart()
    {
        if (Object.Find("HatPlace") is not { } place) return;
        var cap = new SceneObject("LiftBoysCap", place) { LocalAngles = new(0, 0, -9) };
        Show(Forms.Cylinder(0.085f, 0.075f, 0.02f), 0.045f, "#3E4FB0");
        Show(Forms.Cylinder(0.089f, 0.016f, 0.006f), 0.022f, "#FFC93C");
        Show(Forms.Cylinder(0.087f, 0.01f, 0.004f), 0.072f, "#FFC93C");
        Show(Forms.Ball(), 0.088f, "#FFC93C").LocalScale = new(0.026f);

        SceneObject Show(Mesh form, float high, string color)
        {
            var part = new SceneObject(form.Name, cap) { LocalPosition = new(0, high, 0) };
            part.Add<Model>(m => (m.Mesh, m.Material) = (form, new() { Color = Color.Of(color), Ink = 4 }));
            return part;
        }
    }
}
