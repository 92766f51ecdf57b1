namespace Game.Characters;

/// <summary>The hand that is held out for a high five comes nearer.</summary>
public sealed class HighFiveHandController : Component
{
    const float ComingTime = 1.3f;

    public float finalScale { get; set; } = 2;

    /// <param name="num">From a clip: 0 lets it come, 1 takes it back at once.</param>
    public void Init(float num)
    {
        if (num == 0) Object.ScaleTo(new Vector3(finalScale), ComingTime);
        else if (num == 1)
        {
            Object.StopMotion();
            Object.LocalScale = Vector3.One;
        }
    }
}
