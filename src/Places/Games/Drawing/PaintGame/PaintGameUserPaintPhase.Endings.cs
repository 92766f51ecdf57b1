using Game.Parents;
using Game.Script.Commands;

namespace Places.Games.Drawing.PaintGame;

/// <summary>How the sky gets done, by the child or by Zimble, and what he says to it.</summary>
public sealed partial class PaintGameUserPaintPhase
{
    /// <summary>Nearer than this he needn't walk.</summary>
    const float minDistance = 0.15f;

    /// <summary>The paint spreads until the whole sky is done.</summary>
    IEnumerator<Wait> Finishing()
    {
        fxPlayer.PlayFx(finishSound);
        return EffectsUtility.RouteEffect(1, (share, _) => materialPainter.Effect(share));
    }

    void Protest() => character.Object.Get<ActiveObjectInputHandlersController>()!.SetState(InputHandlersControllerStateEnum.Bubble);

    void PlayCompleteScene()
    {
        state = State.PaintComplete;
        Protest();
        StartCommand(new SequenceCommand([PutBrush(), Call(GoToMiddle)]));
    }

    void GoToMiddle()
    {
        if (Vector3.Distance(character.Object.Position, centerPoint) <= minDistance) Praise();
        else StartCommand(new SequenceCommand([Turn(centerPoint), Walk(centerPoint), Turn(cameraPoint), Call(Praise)]));
    }

    void Praise() => StartCommand(new SequenceCommand([Say(7), Wait(0.5f), Call(SayLast)]));

    /// <summary>Shortly before bedtime he announces nothing more.</summary>
    void SayLast() => StartCommand(new SequenceCommand(DayLimitService.TooLateToBegin ? [Wait(1), Say(8), Call(End)] : [Wait(1), Say(8), Wait(0.5f), Say(9), Wait(0.5f), Say(10), Call(End)]));

    /// <summary>He walks up to the upper edge of the picture, paints from there, marvels at it and comes back.</summary>
    void PlayTimeOutScene()
    {
        StopAsking();
        EndDragging();
        state = State.TimeOut;
        Protest();
        // He may have been let go in the middle of a sentence.
        StartCommand(new SequenceCommand([new WaitSilenceCommand(0.01f), Say(2), Wait(0.5f), Call(PaintFromAbove)]));
    }

    void PaintFromAbove()
    {
        var comesBack = new SequenceCommand([Wave(), PutBrush(), Walk(bottomFrustumPoint), Turn(cameraPoint), Call(Praise)]);
        StartCommand(new SequenceCommand([Walk(topFrustumPoint), Turn(cameraPoint), Wait(0.5f), new ParallelCommand(comesBack, new CoroutineCommand(Finishing()), Say(11))]));
    }

    void End()
    {
        brushEffect.Active = false;
        state = State.Complete;
        Stop();
        complete();
    }
}
