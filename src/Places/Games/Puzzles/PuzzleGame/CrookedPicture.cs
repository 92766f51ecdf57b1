namespace Places.Games.Puzzles.PuzzleGame;

/// <summary>A picture on a nail, which can be hung straight, or almost.</summary>
public sealed class CrookedPicture : Component
{
    const float Drop = 0.06f;

    Speaker voice = null!;
    Tween? turning;
    float angle = 3;

    public bool Fallen { get; private set; }

    public override void OnWake()
    {
        voice = Object.Add<Speaker>();
        Turn(angle);
    }

    /// <summary>Somebody pushes it to this angle.</summary>
    public void Tilt(float degrees)
    {
        voice.PlayOnce(Media.Find<Sound>(Sounds.Squeak_2), 0.6f);
        Swing(degrees, Ease.BackOut);
    }

    /// <summary>Everything falls out of it. Now it hangs straight.</summary>
    public void Fall()
    {
        Fallen = true;
        voice.PlayOnce(Media.Find<Sound>(Sounds.Crash_1));
        Swing(0, Ease.ElasticOut);
        Object.PunchMove(new(0, -Drop, 0), 0.5f);
    }

    void Swing(float degrees, Ease ease)
    {
        turning?.Stop();
        turning = Object.Value(angle, degrees, 0.9f, Turn).Ease(ease);
    }

    void Turn(float degrees) => Object.LocalAngles = new(0, 0, angle = degrees);
}
