namespace Places.Showrooms;

/// <summary>
/// Jumps over the fence and back. One <see cref="Ease"/> controls the speed of the jump; its name is on the sign below. <see cref="Jelly"/> makes the animal soft
/// all by itself: it only watches how the object moves.
/// </summary>
public sealed class FenceJumper : Component, IClick
{
    const float Behind = -2.45f, Before = -4.62f, Height = 2.5f;

    float way;
    bool before, busy;

    public Ease Ease { get; set { field = value; Sign?.Text = value.ToString(); } }
    public TextSprite? Sign { get; set; }
    public JellyAnimal Animal { get; set; } = null!;
    public SceneObject Shadow { get; set; } = null!;

    public override void OnWake() => Show(0);

    public void OnClicked(Touch touch) => Jump();

    public void Jump()
    {
        if (busy) { Animal.Object.Get<Jelly>()?.Wobble(); return; }
        busy = true;
        before = !before;
        Object.Value(way, before ? 1 : 0, 1.5f, Show).Ease(Ease).Then(() => busy = false);
    }

    /// <summary>Shows it at this share of the way: 0 is behind the fence, 1 before it. With an ease that goes beyond 1 it skids.</summary>
    void Show(float way)
    {
        this.way = way;
        var height = MathF.Max(0, Calc.Arc(way)) * Height;
        Object.LocalPosition = Object.LocalPosition with { Y = Behind + (Before - Behind) * way };
        Animal.Object.LocalPosition = new(0, height, 0);
        Shadow.LocalScale = new(0.8f - height * 0.13f);
        Animal.Order = way < 0.5f ? ShowroomMotion.BehindFence : ShowroomMotion.BeforeFence;
        Shadow.Get<Sprite>()!.Order = way < 0.5f ? ShowroomMotion.BehindFence - 1 : ShowroomMotion.BeforeFence - 1;
    }
}
