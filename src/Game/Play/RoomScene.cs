using Game.Effects;
using Game.Sets;

namespace Game.Play;

/// <summary>
/// A game whose picture hangs before the friends, and makes way for one who is carried. So that it can, the room is a world of its own, around <see cref="GameScene.Elsewhere"/>, and is seen behind
/// everything else:
/// <code>
/// var front = PutFront();
/// Museum.Put(this, Room, Elsewhere);
/// </code>
/// </summary>
public abstract class RoomScene : GameScene
{
    /// <summary>From the camera to the picture, which covers the friends who stand behind it.</summary>
    protected const float Near = 3.7f;

    /// <summary>Looks at the room as the friends' camera looks at them.</summary>
    protected Camera Room { get; private set; } = null!;

    /// <summary>The flat world in which the picture hangs.</summary>
    protected SceneObject PutFront()
    {
        Room = PutOwnCamera(c => (c.Object.Position, c.Object.Angles, c.FieldOfView) = (Elsewhere + Eye.Object.Position, Eye.Object.Angles, Eye.FieldOfView));
        Room.Object.Add<SecondaryCamera>();
        Friends[0].Add<PaintedShadow>(s => s.Order = -10);
        var front = TallBoard("Front", Near);
        front.Add<MakesWay>(m => (m.Eye, m.Near, m.Friend) = (Eye, Near, Friends[0].Get<CharacterBehaviorController>()!));
        return front;
    }
}
