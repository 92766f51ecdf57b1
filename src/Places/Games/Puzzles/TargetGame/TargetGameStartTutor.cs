namespace Places.Games.Puzzles.TargetGame;

/// <summary>A hand pulls the first ball back and lets go, so that the child sees how it is done.</summary>
public sealed class TargetGameStartTutor : Component
{
    Sprite handLook = null!;
    TargetGameBall ball = null!;
    Vector3 ballStartPos, additionalVector;

    public SceneObject hand { get; set; } = null!;
    public SceneObject handStartPoint { get; set; } = null!;
    /// <summary>Where the hand moves, how long it takes each time, and how the ball would fly from there.</summary>
    public IReadOnlyList<Vector3> handAnimPoints { get; set; } = [];
    public IReadOnlyList<float> times { get; set; } = [];
    public IReadOnlyList<Vector3> additionalVectorValues { get; set; } = [];
    /// <summary>The open hand and the closed one.</summary>
    public IReadOnlyList<Picture> handAnimFrames { get; set; } = [];
    public int indicatorFrameCount { get; set; } = 5;

    /// <summary>Seconds from the beginning until the hand lets go.</summary>
    public float LetsGoAfter => 3 + times.Sum();

    public override void OnWake()
    {
        handLook = hand.Get<Sprite>()!;
        hand.Active = false;
    }

    public IEnumerator<Wait> PlayTutor(TargetGameBall ball)
    {
        (this.ball, ballStartPos, additionalVector) = (ball, ball.Object.Position, Vector3.Zero);
        hand.Position = handStartPoint.Position;
        Show(0);
        hand.Active = true;
        yield return Wait.Seconds(1);
        Show(1);
        yield return Wait.Seconds(1);
        for (var i = 0; i < handAnimPoints.Count; i++)
        {
            hand.MoveTo(handAnimPoints[i], times[i]).Ease(Ease.SineBoth);
            StartRoutine(ChangeIndicatorValue(additionalVectorValues[i], times[i]));
            yield return Wait.Seconds(times[i]);
        }
        yield return Wait.Seconds(1);
        Show(0);
        ball.Strike(additionalVector);
        yield return Wait.Seconds(1);
        hand.Active = false;
    }

    void Show(int frame) => handLook.Picture = handAnimFrames[frame];

    /// <summary>Goes there in steps and stops before the last one, so it ends four fifths of the way.</summary>
    public IEnumerator<Wait> ChangeIndicatorValue(Vector3 newValue, float time)
    {
        var start = additionalVector;
        for (var j = 0; j < indicatorFrameCount; j++)
        {
            additionalVector = start + (newValue - start) / indicatorFrameCount * j;
            ball.ShowLine(ballStartPos, ballStartPos + additionalVector, additionalVector.Length());
            yield return Wait.Seconds(time / indicatorFrameCount);
        }
    }
}
