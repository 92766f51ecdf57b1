namespace Game.Showrooms;

/// <summary>
/// Jumps over the fence and back. How the jump spends its time is one <see cref="Ease"/>, which stands on the sign below; all softness comes from
/// <see cref="Jelly"/>, which only watches where it goes.
/// </summary>
public sealed class FenceJumper : Component, IClick
{
    const float Behind = -2.45f, Before = -4.62f, Height = 2.5f;

    float _way;
    bool _before, _busy;

    public Ease Ease { get; set { field = value; Sign?.Text = value.ToString(); } }
    public TextSprite? Sign { get; set; }
    public JellyAnimal Animal { get; set; } = null!;
    public SceneObject Shadow { get; set; } = null!;

    public override void OnWake() => Show(0);

    public void OnClicked(Touch touch) => Jump();

    public void Jump()
    {
        if (_busy) { Animal.Object.Get<Jelly>()?.Wobble(); return; }
        _busy = true;
        _before = !_before;
        Object.Value(_way, _before ? 1 : 0, 1.5f, Show).Ease(Ease).Then(() => _busy = false);
    }

    /// <summary>0 is behind the fence, 1 before it; eases that swing beyond let it skid.</summary>
    void Show(float way)
    {
        _way = way;
        var height = MathF.Max(0, 4 * way * (1 - way)) * Height;
        Object.LocalPosition = Object.LocalPosition with { Y = Behind + (Before - Behind) * way };
        Animal.Object.LocalPosition = new(0, height, 0);
        Shadow.LocalScale = new(0.8f - height * 0.13f);
        Animal.Order = way < 0.5f ? ShowroomMotion.BehindFence : ShowroomMotion.BeforeFence;
        Shadow.Get<Sprite>()!.Order = way < 0.5f ? ShowroomMotion.BehindFence - 1 : ShowroomMotion.BeforeFence - 1;
    }
}
