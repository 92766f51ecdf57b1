using Game.Script.Commands;

namespace Places.Games.Drawing.PaintGame;

/// <summary>
/// A walk, turn, grip or gesture that ends in any case. Nobody reports the end of one that something else has displaced, and the game would stand still.
/// </summary>
/// <param name="with">The part of his body that is busy with it: <see cref="BodyChanelEnum.Base"/> when he moves, <see cref="BodyChanelEnum.Body"/> for his hands.</param>
sealed class FriendStep(CharacterBehaviorController friend, BodyChanelEnum with, ICommand step) : FrameCommand
{
    /// <summary>Between two parts of a way he rests for some frames.</summary>
    const float Rest = 0.5f;

    readonly CharacterAnimationController body = friend.Object.Get<CharacterAnimationController>()!;
    bool done;
    float idle;

    public override void Start()
    {
        (done, idle) = (false, 0);
        step.OnComplete = () => done = true;
        step.Start();
        base.Start();
    }

    protected override bool DoneInThisFrame()
    {
        if (body.Alive() is null) return GivesUp();
        idle = body.GetActionInChannel(with) is { IsActive: true } ? 0 : idle + Clock.Delta;
        return done || idle > Rest;
    }

    public override void Cancel()
    {
        base.Cancel();
        step.Cancel();
    }
}
