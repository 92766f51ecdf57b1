/*
 * Lists walks and turns with the seconds until each reports its end, for the theories of
 * EndingsTests.
 */
namespace Game.Tests.Characters.Commands;

public sealed partial class EndingsTests
{
    /// <summary>
    /// The straight walk covers 1 at speed 1, hence one second; a walk to his own position has to
    /// end at once.
    /// </summary>
    static readonly Dictionary<string, Row> Moving = new()
    {
        ["a walk"] = new((f, done) => new CharacterCommandMove(f, new(0.8f, 0, 0), MoveType.Walk, done), 1.2f),
        ["a straight walk"] = new((f, done) => new CharacterCommandSimpleMove(f, new Vector3(1, 0, 0), onComplete: done, speed: 1), 1),
        ["a walk to where he is"] = new((f, done) => new CharacterCommandSimpleMove(f, f.Object.Position, onComplete: done), AtOnce),
        ["a turn"] = new((f, done) => new CharacterCommandRotateTo(f, new Vector3(2, 0, 0.1f), done), 0.5f),
        ["a plain turn"] = new((f, done) => new CharacterCommandSimpleRotateTo(f, new(2, 0, 0), done, speed: 0.5f), 0.5f),
    };
}
