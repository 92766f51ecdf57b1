using Game.Script.Hints;

namespace Places.Garden.Workout;

/// <summary>Whoever has no device to jump with taps the trampoline or the space bar. With each jump of the child the friend on it jumps, too.</summary>
public sealed class Trampoline : Component
{
    const float Radius = 0.62f;

    AccelerationService? device;
    SceneObject mat = null!;
    ICommand? hint;

    public SceneObject Jumper { get; set; } = null!;
    public Signal Jumped { get; set; } = new();

    public override void OnWake()
    {
        Object.Show("Ring", Forms.Lathe([new(Radius + 0.08f, 0), new(Radius + 0.07f, 0.03f), new(Radius, 0.06f), new(Radius - 0.05f, 0.05f), new(Radius - 0.07f, 0.01f)], 48), default, "#FF7F72", ink: 4);
        mat = Object.Show("Mat", Forms.Cylinder(Radius - 0.04f, 0.02f, 0.008f, 48), new(0, 0.008f, 0), "#4468C8", ink: 0);
        var star = Enumerable.Range(0, 10).Select(i => new Vector2(-MathF.Sin(i * MathF.PI / 5), MathF.Cos(i * MathF.PI / 5)) * Radius * (i % 2 == 0 ? 0.62f : 0.3f));
        mat.Show("Star", Forms.Extruded([.. star], 0.02f, 0.008f), new(0, 0.004f, 0), "#FFD95E", ink: 0).LocalAngles = new(90, 0, 0);
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.06f, -0.15f), new(Radius * 2.2f, 0.3f, Radius * 2), true));
        Object.Add<InteractableObject>();
        Object.Add<InteractableButton3D>().OnClick += () => device?.FireJumpEvent();
    }

    public override void OnStart()
    {
        device = ServiceLocator.Resolve<AccelerationService>();
        device?.OnJump += Jump;
    }

    public override void OnDestroyed()
    {
        device?.OnJump -= Jump;
        HideHand();
    }

    public override void OnFrame()
    {
        // Behind the parents' page the world stands still.
        if (Clock.Delta > 0 && Hands.TookKey(Key.Space)) device?.FireJumpEvent();
    }

    void Jump()
    {
        HideHand();
        Object.PlayOnce(World.Looks.Of([Sounds.Boing_1, Sounds.Boing_2, Sounds.Boing_3]));
        mat.Punch(0.12f, 0.5f);
        // Who was carried off jumps again when he is back.
        if (Vector3.Distance(Jumper.Position, Object.Position) < Radius && Jumper.Get<CharacterBehaviorController>()!.State != CharacterStateEnum.Unavailable)
            _ = new ActionOnce(Jumper.Get<CharacterAnimationController>()!, ActionOnceTypeEnum.FastJumpInPlace);
        Jumped.Send();
    }

    /// <summary>A hand taps it until somebody jumps.</summary>
    public void ShowHand()
    {
        if (hint is null) ParagraphsService.Run(hint = new HintCommand(0, Object.Position + new Vector3(0, 0.03f, -0.35f), true));
    }

    public void HideHand()
    {
        ParagraphsService.End(hint);
        hint = null;
    }
}
