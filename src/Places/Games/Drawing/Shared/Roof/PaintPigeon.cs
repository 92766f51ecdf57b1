namespace Places.Games.Drawing.Shared.Roof;

/// <summary>Comes flying with a pot of paint, and nods in the wind. Under a finger it flaps and coos.</summary>
public sealed class PaintPigeon : Component
{
    const float Flight = 0.9f;
    static readonly string[] Coos = [Sounds.Coo_1, Sounds.Coo_2, Sounds.Coo_3];

    SceneObject bird = null!, wing = null!;
    float phase, flaps;

    public Color Paint { get; set; }

    public override void OnWake()
    {
        phase = World.Looks.Float(0, 6);
        bird = new("Bird", Object) { LocalScale = new(0.6f) };
        bird.AddSprite(Pictures.Pigeon, 0, 0, 21);
        wing = bird.AddSprite(Pictures.PigeonWing, 0.05f, 1.05f, 22).Object;
        var pot = new SceneObject("Pot", Object) { LocalPosition = new(0.16f, -0.04f, 0), LocalScale = new(0.62f) };
        pot.AddSprite(Pictures.PigeonPot, 0, 0, 24);
        pot.AddSprite(Pictures.PigeonPaint, 0, 0, 25).Tint = Paint;
        Object.Parent!.Get<InteractableObject>()!.OnInteractableInput += (input, _) => { if (input == InputType.MouseDownOnTarget) Coo(); };
    }

    public override void OnEnabled()
    {
        flaps = Flight + 0.3f;
        Object.LocalPosition = new(World.Looks.Float(-3, 5), 9, 0);
        Object.MoveTo(Vector3.Zero, Flight, local: true).Ease(Ease.SineOut);
    }

    void Coo()
    {
        flaps = 0.6f;
        Object.Parent!.PlayOnce(World.Looks.Of(Coos));
        bird.PunchMove(new Vector3(0, 0.35f, 0), 0.5f);
    }

    public override void OnFrame()
    {
        var now = (float)Clock.Now + phase;
        flaps -= Clock.Delta;
        wing.LocalAngles = new(0, 0, flaps > 0 ? -35 + 45 * MathF.Sin(now * 34) : 3 * MathF.Sin(now * 5));
        bird.LocalAngles = new(0, 0, 2.5f * MathF.Sin(now * 1.9f) + MathF.Max(0, MathF.Sin(now * 0.8f) - 0.8f) * -60);
    }
}
