namespace Places.Garden.Props;

/// <summary>0: the rainbow turns up out of the ground. 1: it fades away.</summary>
public sealed class RainbowController : Component, INodeActivated
{
    static readonly Vector3 Below = new(0, 0, 180);

    /// <summary>The picture of it.</summary>
    public ITinted inside { get; set; } = null!;
    public SceneObject? effect { get; set; }

    public void Init(float num)
    {
        if (num == 0)
        {
            SetColor(1);
            Object.LocalAngles = Below;
            Object.Value(180, 0, 2, angle => Object.LocalAngles = new(0, 0, angle)).Ease(Ease.SineBoth);
        }
        else if (num == 1) Object.Value(1, 0, 1, SetColor).Ease(Ease.SineBoth);
        else return;
        effect.Alive()?.Active = num == 0;
    }

    public void SetColor(float alpha)
    {
        inside.Tint = Color.White.Fade(alpha);
        if (alpha <= 0) Object.LocalAngles = Below;
    }
}
