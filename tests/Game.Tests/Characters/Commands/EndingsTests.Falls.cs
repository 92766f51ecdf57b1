/*
 * Lists being carried, falling, jumping and being tickled, with the seconds until each reports its
 * end, for the theories of EndingsTests. Lift supplies the ground and the height where a case
 * needs them.
 */
namespace Game.Tests.Characters.Commands;

public sealed partial class EndingsTests
{
    /// <summary>
    /// Being carried or pulled has no end of its own, hence Never: the test then expects no call at
    /// all. The jump out of no box must end at once.
    /// </summary>
    static readonly Dictionary<string, Row> Falls = new()
    {
        ["being carried"] = new((f, done) => new CharacterCommandDrag(f, DragType.Default, done), Never),
        ["being pulled along"] = new((f, done) => new CharacterCommandDragHorizontal(f, f.Object, done), Never),
        ["a drop"] = new((f, done) => new CharacterCommandFallSimple(f, done, waitForReaction: false), 0.45f, f => Lift(f, 1)),
        ["a fall to the floor"] = new((f, done) => new CharacterCommandComplexFall(f, null, done), 3.85f, f => Lift(f, 1)),
        ["a jump"] = new((f, done) => new CharacterCommandJump(f, new(0.7f, 0, 0), done), 1.45f),
        ["a jump along a route"] = new((f, done) => new CharacterCommandJumpInAir(f, [new(0.7f, 0, 0), default], done), 1.6f),
        ["a jump without a route"] = new((f, done) => new CharacterCommandJumpInAir(f, null, done), 0.95f),
        ["a jump after somebody"] = new((f, done) => new CharacterCommandJumpFollowing(f, new("Target"), done), 1.6f, f => Lift(f, 0)),
        ["a jump out of a box"] = new((f, done) => new CharacterCommandJumpFromBox(f, new("Box"), new(1, 0, 0), done), 1.4f),
        ["a jump out of no box"] = new((f, done) => new CharacterCommandJumpFromBox(f, null!, new(1, 0, 0), done), AtOnce),
        ["being tickled"] = new((f, done) => new CharacterCommandTicklingStart(f, done), 3.3f),
    };

    /// <summary>
    /// The top of the box is at -0.5 + 0.5 = 0, so height is the depth of the fall. With 0 he
    /// merely gets ground to stand on.
    /// </summary>
    static void Lift(CharacterBehaviorController friend, float height)
    {
        new SceneObject("Ground") { Layer = Layers.Named("Ground") }.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.5f, 0), new(8, 1, 8)));
        friend.Object.Position = new(0, height, 0);
    }
}
