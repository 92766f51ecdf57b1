using Game.Animation;
using Places.Games.Puzzles.Shared;

namespace Places.Games.Puzzles.RotatePuzzleGame;

/// <summary>A part of a picture comes a little to the middle and grows, turns to its new angle, and goes back.</summary>
public sealed class ActionPicturePartRotate : ActionBase
{
    enum PicturePartRotateActionState { None, MoveToCenter, Rotate, MoveBack }

    const float moveToCenterRange = 0.3f, finalScale = 1.1f, moveTimeMax = 0.3f, rotateTimeMax = 0.5f;
    /// <summary>Meanwhile it covers its neighbours.</summary>
    const int Above = SquarePictureController.MovingPart - SquarePictureController.Parts;

    readonly SceneObject transform;
    readonly Vector3 startPos, finalPos;
    readonly float finalAngle;
    PicturePartRotateActionState state;
    float startAngle, moveTime;

    /// <param name="center">The middle of the picture, in the world.</param>
    /// <param name="finalAngle">In degrees, a quarter away from its angle now.</param>
    public ActionPicturePartRotate(ActiveObjectAnimationController activeObject, Vector3 center, float finalAngle, Action? onComplete = null, Action? onCancel = null) : base(activeObject)
    {
        (OnComplete, OnCancel, this.finalAngle, transform) = (onComplete, onCancel, finalAngle, activeObject.Object);
        startPos = transform.LocalPosition;
        var way = (transform.Parent?.ToLocal(center) ?? center) - startPos;
        finalPos = way.Length() < 0.01f ? startPos : startPos + Calc.Normal(way) * moveToCenterRange;
        activeObject.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        (IsActive, state, startAngle) = (true, PicturePartRotateActionState.MoveToCenter, transform.LocalAngles.Z);
        Raise(Above);
    }

    public override void Stop()
    {
        if (!IsActive) return;
        IsActive = false;
        Raise(-Above);
        Lift(0);
    }

    public override void Update()
    {
        if (!IsActive) return;
        moveTime += Clock.Delta;
        var turns = state == PicturePartRotateActionState.Rotate;
        var share = Calc.Clamp01(moveTime / (turns ? rotateTimeMax : moveTimeMax));
        if (turns) transform.LocalAngles = new(0, 0, startAngle + Calc.AngleBetween(startAngle, finalAngle) * Ease.BackOut.At(share));
        else Lift(Ease.SineBoth.At(state == PicturePartRotateActionState.MoveToCenter ? share : 1 - share));
        if (share < 1) return;
        moveTime = 0;
        if (state++ < PicturePartRotateActionState.MoveBack) return;
        Stop();
        OnComplete?.Invoke();
    }

    void Lift(float share) => (transform.LocalPosition, transform.LocalScale) = (Vector3.Lerp(startPos, finalPos, share), new(float.Lerp(1, finalScale, share)));

    void Raise(int by)
    {
        foreach (var visual in transform.AllBelow<Visual>()) visual.Order += by;
    }
}
