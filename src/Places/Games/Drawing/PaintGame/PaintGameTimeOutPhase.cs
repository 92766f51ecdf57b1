using Game.Script.Commands;

namespace Places.Games.Drawing.PaintGame;

/// <summary>The child hasn't chosen a colour, so Zimble goes to the blue bucket himself and comes back with his brush.</summary>
public sealed class PaintGameTimeOutPhase : PaintGamePhase
{
    public void Start(
        CharacterBehaviorController character, ActiveObjectBehaviorController brush, Action action, Vector3 bluePoint, Vector3 centerPoint, Vector3 cameraPoint, float speed)
    {
        (this.character, this.brush, this.speed) = (character, brush, speed);
        _ = new CharacterCommandLookAt(character, null);
        StartCommand(new SequenceCommand(
        [
            Say(2), Turn(bluePoint), Walk(bluePoint), Turn(cameraPoint), Call(() => brush.Object.Active = true), TakeBrush(),
            Turn(centerPoint), Walk(centerPoint), Turn(cameraPoint), Call(End)
        ]));

        void End()
        {
            Stop();
            action();
        }
    }
}
