using Game.Characters.Walls;
using Game.Script.Commands;
using Places.Games.Drawing.PaintGame.Flows;

namespace Places.Games.Drawing.PaintGame;

/// <summary>What Zimble does in more than one phase.</summary>
public abstract class PaintGamePhase : BasePhase
{
    protected CharacterBehaviorController character { get; set; } = null!;
    protected ActiveObjectBehaviorController brush { get; set; } = null!;
    protected float speed { get; set; }

    protected ICommand Say(int line) => new CharacterSpeakCommand(character, ReplicsIds.All[line], priority: 0, disableIfHandled: false);
    protected static ICommand Wait(float seconds) => new WaitSecondsCommand(seconds);
    protected static ICommand Call(Action what) => new CallbackCommand(what);

    protected ICommand Turn(Vector3 to) => Moving(new CharacterSimpleRotateCommand(character, to, speed));
    protected ICommand Walk(Vector3 to) => Moving(new CharacterSimpleMoveCommand(character, to, MoveType.Walk, speed));
    protected ICommand Walk(FrustumPoint to) => Moving(new CharacterFrustumMoveCommand(character, to, MoveType.Walk));
    protected ICommand Wave() => Handling(new CharacterGestureCommand(character, GestureTypeEnum.WaveHandWithBrush));
    protected ICommand TakeBrush() => Handling(new CharacterTakeCommand(character, brush, TakeTypeEnum.RightHidden));
    protected ICommand PutBrush() => new SequenceCommand([Handling(new CharacterPutCommand(character)), Call(() => brush.Object.Active = false)]);

    ICommand Moving(ICommand step) => new FriendStep(character, BodyChanelEnum.Base, step);
    ICommand Handling(ICommand step) => new FriendStep(character, BodyChanelEnum.Body, step);
}
