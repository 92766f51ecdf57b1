/*
 * Hangs a friend's model upside down, lets it sway and drift, and spins it once when touched.
 * OnStart finds the model and subscribes Touched, which animates spin from 0 to 360. OnFrame reads
 * that angle and sets the model's turn and place anew.
 */
using Game.Characters.Looks;

namespace Places.Games.Learning.ShapesGame;

/// <summary>Lets a friend float upside down. Who touches him sets him spinning.</summary>
sealed class Weightless : Component
{
    const float SpinSeconds = 2.2f;

    SceneObject body = null!;
    Speaker giggle = null!;
    float middle, spin;
    bool spinning;

    public override void OnStart()
    {
        body = Object.Find("Model")!;
        middle = Object.Get<CapsuleShape>()!.Height / 2;
        giggle = new SceneObject("Giggle", Object).Add<Speaker>();
        Object.Get<Shadow>()!.Enabled = false;
        Object.Get<InteractableObject>()!.OnInteractableInput += Touched;
    }

    void Touched(InputType type, InteractableObject friend)
    {
        if (type != InputType.MouseDown || spinning) return;
        spinning = true;
        giggle.PlayOnce(Media.Find<Sound>(World.Looks.Of([Sounds.Giggle_1, Sounds.Giggle_2, Sounds.Giggle_3])));
        // 360 looks the same as 0, so the next spin starts without a jump.
        Object.Value(0, 360, SpinSeconds, angle => spin = angle).Ease(Ease.SineOut).Then(() => spinning = false);
    }

    public override void OnFrame()
    {
        var time = (float)(Clock.Now % 1000);
        var turn = Turns.Of(0, 0, 180 + spin + 7 * MathF.Sin(time * 0.7f));
        // He turns about his belly, not about his feet.
        body.LocalTurn = turn;
        // Subtracting the turned middle keeps the belly in place: at a half turn it is -middle, so
        // the model's origin rises to about twice middle.
        body.LocalPosition = new Vector3(0.03f * MathF.Sin(time * 0.5f), middle + 0.05f * MathF.Sin(time * 0.9f), 0) - turn.Apply(new(0, middle, 0));
    }
}
