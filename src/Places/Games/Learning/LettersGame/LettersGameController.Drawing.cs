using Game.Effects.Screens;
using Game.Animation.Actions;

namespace Places.Games.Learning.LettersGame;

// What the child's finger does.
public sealed partial class LettersGameController
{
    public override void OnFrame()
    {
        if (state != LettersGameState.UserDrawing) return;
        if (mustShowLetter && Hands.Down && brush.IsOverPage) Hurry();
        if (brush.Drawing != drewBefore)
        {
            if (brush.Drawing) BeginStroke();
            else EndStroke();
        }
        drewBefore = brush.Drawing;
        if (brush is { Active: true, Drawing: true } && demonstration is null)
        {
            ChildActed();
            Round.usageTime = (int)(drawingTime += PlayDelta);
            Paint();
        }
        if (!gameActive) return;
        record.time += PlayDelta;
        Round.time = (int)record.time;
    }

    void BeginStroke()
    {
        StopShowingLine();
        PlaySoundOneShot(drawLetter);
        LookAt(brush.Object);
    }

    void EndStroke()
    {
        LookAt(Camera.Main?.Object);
        var fill = painter.GetFillRate();
        if (fill < fillAtEnd + Progress)
        {
            Round.userWrongCount++;
            if (++wrongStrokes >= WrongStrokesToBlink) TellWhereToDraw();
        }
        else
        {
            wrongStrokes = 0;
            if (Waiting?.Way() is { } way) liftedAt = OnPage(way.At(way.Nearest(checkPoint.Deep())));
            Round.userRightCount++;
        }
        fillAtEnd = fill;
        // The last bit of a line may have been a single tap.
        if (gameActive && fill > Full) EndLine();
    }

    void TellWhereToDraw()
    {
        wrongStrokes = 0;
        if (!speaks)
        {
            speaks = true;
            SendCommand(CharacterGameCommand.ManyWrongReactions);
        }
        StartRoutine(Blink());
    }

    IEnumerator<Wait> Blink()
    {
        Round.blinkingHints++;
        for (var time = 0; time < 3; time++)
        {
            maskLayer.Active = false;
            yield return Wait.Seconds(0.3f);
            maskLayer.Active = true;
            yield return Wait.Seconds(0.3f);
        }
    }

    void Paint()
    {
        var point = CanvasCoordinates.GetPointInCanvas(maskLayer);
        painter.PaintCircle(point.X, point.Y, BrushRadius);
        if ((point - checkPoint).Length() <= CheckDistance) return;
        checkPoint = point;
        if (painter.GetFillRate() <= Full) return;
        // This stroke isn't judged again when the finger lifts.
        Round.userRightCount++;
        EndLine();
    }

    void EndLine()
    {
        brush.Active = false;
        LookAt(Camera.Main?.Object);
        NextLine();
    }

    void LookAt(SceneObject? thing)
    {
        if (Host.Alive()?.Object.Get<CharacterAnimationController>() is { } body) _ = new ActionLookAt(body, thing);
    }
}
