namespace Engine.Animation;

/// <summary>
/// Changes one motion into another without a jump. The thing keeps the place and speed that it has, and its distance from the new motion
/// shrinks to nothing like a soft spring. So a motion can be left at any moment, and only the new one has to be played.
/// </summary>
struct Melt
{
    Vector3 offset, speed;
    float stiffness;

    public readonly bool Active => stiffness > 0;
    /// <param name="offset">From the place where the new motion begins to the place that is shown.</param>
    /// <param name="speed">The speed that is shown, per second.</param>
    public void Begin(Vector3 offset, Vector3 speed, float seconds) => (this.offset, this.speed, stiffness) = (offset, speed, 6 / seconds);

    /// <summary>The new motion itself moves with this speed, so the spring needn't.</summary>
    public void GoalMoves(Vector3 speed) => this.speed -= speed;

    /// <summary>The offset after some more seconds; 0 when it has run out.</summary>
    public Vector3 Next(float seconds)
    {
        var push = speed + offset * stiffness;
        var decay = MathF.Exp(-stiffness * seconds);
        offset = (offset + push * seconds) * decay;
        speed = push * decay - offset * stiffness;
        if (offset.LengthSquared() + speed.LengthSquared() * 1e-3f < 1e-9f) this = default;
        return offset;
    }
}
