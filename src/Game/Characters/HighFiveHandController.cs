namespace Game.Characters;

/// <summary>Lets the hand for a high five grow, as if it came nearer.</summary>
public sealed class HighFiveHandController : Component
{
    const float ComingTime = 1.3f;

    public float finalScale { get; set; } = 2;

    /// <param name="num">A clip sends it: 0 lets the hand grow, 1 resets it at once.</param>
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
