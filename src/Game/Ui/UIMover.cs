namespace Game.Ui;

/// <summary>Slides its box to another place.</summary>
public sealed class UIMover : Component
{
    /// <summary>How many seconds others wait for a move.</summary>
    public float MoveTime { get; set; } = 1;

    public void MoveUITo(float x, float y, float time) => Object.Get<Box>()!.SlideTo(new(x, y), time).Ease(Ease.SineBoth);
    public void SetPos(float x, float y) => Object.Get<Box>()!.Anchored = new(x, y);
}
