namespace Engine.Animation;

/// <summary>
/// How a motion becomes another without a jump: what is shown keeps its place and speed, and the difference to the new motion
/// runs out like a soft spring. So any motion can be left at any moment, and nothing but the new one needs to be played.
/// </summary>
struct Melt
{
    Vector3 _offset, _speed;
    float _stiffness;

    public readonly bool Active => _stiffness > 0;
    /// <param name="offset">What is shown minus where the new motion begins.</param>
    /// <param name="speed">Of what is shown, in a second.</param>
    public void Begin(Vector3 offset, Vector3 speed, float seconds) => (_offset, _speed, _stiffness) = (offset, speed, 6 / seconds);

    /// <summary>What the new motion moves by itself needs no running out.</summary>
    public void GoalMoves(Vector3 speed) => _speed -= speed;

    /// <summary>The offset after some more seconds; 0 when it has run out.</summary>
    public Vector3 Next(float seconds)
    {
        var push = _speed + _offset * _stiffness;
        var decay = MathF.Exp(-_stiffness * seconds);
        _offset = (_offset + push * seconds) * decay;
        _speed = push * decay - _offset * _stiffness;
        if (_offset.LengthSquared() + _speed.LengthSquared() * 1e-3f < 1e-9f) this = default;
        return _offset;
    }
}
