/*
 * Lists the commands for peeking over an edge, running into a wall, sinking into the floor and
 * showing bubbles, with the time after which each should report its end. The theories of
 * EndingsTests draw these rows through Rows: one waits for the end, the other displaces the
 * command and expects silence. Several commands appear a second time without what they need, such
 * as a box, a wall or a film frame, and must then end at once instead of leaving a script waiting.
 */
using Game.Unplayed;
using Game.Video;

namespace Game.Tests.Characters.Commands;

public sealed partial class EndingsTests
{
    /// <summary>
    /// The key is the name of the test case and must be unique across all groups, because Begin
    /// takes the first row with that name. A time of 0.5 means that the test steps 30 + 120 frames
    /// and accepts an end between 0.3 and 0.7 seconds. A preparation gets 120 frames before the
    /// command is made, enough for the peek of 1.1 seconds to be over before "coming further in"
    /// starts. Rows with AtOnce return early from the interruption test, as there is nothing left
    /// to interrupt.
    /// </summary>
    static readonly Dictionary<string, Row> Edges = new()
    {
        ["a peek"] = new((f, done) => new CharacterCommandLookOutOfScreen(f, done), 1.1f, _ => FilmFrame()),
        ["a peek without an edge"] = new((f, done) => new CharacterCommandLookOutOfScreen(f, done), AtOnce),
        ["coming further in"] = new((f, done) => new CharacterCommandLookOutOfScreenSecondStage(f, done), 0.9f, f => { FilmFrame(); _ = new CharacterCommandLookOutOfScreen(f); }),
        ["coming further in from nowhere"] = new((f, done) => new CharacterCommandLookOutOfScreenSecondStage(f, done), AtOnce),
        ["a look out of a box"] = new((f, done) => new CharacterCommandLookFromBox(f, new("Box"), done), 1.4f),
        ["a look out of no box"] = new((f, done) => new CharacterCommandLookFromBox(f, null!, done), AtOnce),
        ["a run that brakes"] = new((f, done) => new CharacterCommandSpecialTuneWithBreaking(f, new(2, 0, 0), done), 1.4f),
        ["a run that only ends"] = new((f, done) => new CharacterCommandSpecialTuneWithBreaking(f, new(2, 0, 0), done, needStop: false), 0.5f),
        ["a run to where he is"] = new((f, done) => new CharacterCommandSpecialTuneWithBreaking(f, new(0.02f, 0, 0), done), AtOnce),
        ["a run with a start on the spot"] = new((f, done) => new CharacterCommandSpecialTuneFluterRun(f, new(2, 0, 0), done), 1.8f),
        ["a short run with a start on the spot"] = new((f, done) => new CharacterCommandSpecialTuneFluterRun(f, new(0.02f, 0, 0), done), AtOnce),
        ["a run into the wall"] = new((f, done) => new CharacterCommandSpecialTunePlugInWall(f, new(2, 0, 0), done), 1.1f),
        ["a run until the wall"] = new((f, done) => new CharacterCommandSpecialTunePlugInWall(f, new(2, 0, 0), done, endOnBeginFall: true), 0.6f),
        ["a run until the wall from right before it"] = new((f, done) => new CharacterCommandSpecialTunePlugInWall(f, new(0.02f, 0, 0), done, endOnBeginFall: true), AtOnce),
        ["getting out of the wall"] = new((f, done) => new CharacterCommandSpecialTunePlugOutOfWall(f, done), 1.1f, f => _ = new CharacterCommandSpecialTunePlugInWall(f, new(1, 0, 0))),
        ["getting out of no wall"] = new((f, done) => new CharacterCommandSpecialTunePlugOutOfWall(f, done), AtOnce),
        ["a look down"] = new((f, done) => new CharacterCommandSpecialLookDown(f, done), AtOnce),
        ["sinking into the floor"] = new((f, done) => new CharacterCommandFallInsideFloor(f, Hole, done), 1.8f),
        ["sinking at once"] = new((f, done) => new CharacterCommandFallInsideFloor(f, Hole, done, instant: true), 0.5f),
        ["sinking deeper"] = new((f, done) => new CharacterCommandFallInsideFloor(f, Hole, done), AtOnce, InHole),
        ["sticking in the floor"] = new((f, done) => new CharacterCommandIdleInsideFloor(f, done), AtOnce, InHole),
        ["trying to get out"] = new((f, done) => new CharacterCommandIdleInsideFloor(f, done, FallInsideFloorIdleState.TryEscape), 2.2f, InHole),
        ["waiting for a pull"] = new((f, done) => new CharacterCommandPullFromInsideFloor(f, done), Never, InHole),
        ["getting out of the floor"] = new((f, done) => new CharacterCommandEscapeFromInsideFloor(f, default, done), 2.1f, InHole),
        ["getting out of no floor"] = new((f, done) => new CharacterCommandEscapeFromInsideFloor(f, default, done), AtOnce),
        ["a number"] = new((f, done) => new CharacterCommandShowNumbersBubble(f, null, null, true, true, 3, 1, done), AtOnce),
        ["a picture"] = new((f, done) => new CharacterCommandShowImageBubble(f, f.Object, true, 1, done), AtOnce),
        ["taking all touches"] = new((f, done) => new CharacterCommandEnableInputLayer(f, true, done), Never),
    };

    /// <summary>
    /// Lies 0.4 below the origin. "sinking deeper" aims at the same place where InHole has already
    /// put him, so it has no way left and ends at once.
    /// </summary>
    static readonly Vector3 Hole = new(0, -0.4f, 0);

    /// <summary>
    /// Passes no callback, so the preparation can't be counted as an end. Sinking takes 1.8
    /// seconds, or 108 frames, and fits into the 120 that Begin waits.
    /// </summary>
    static void InHole(CharacterBehaviorController friend) => _ = new CharacterCommandFallInsideFloor(friend, Hole);

    /// <summary>
    /// Builds the frame that the peeks need: from -1 to 1 across and from 0 to 1 upwards.
    /// </summary>
    static void FilmFrame()
    {
        SceneObject Corner(float x, float y) => new("Corner") { Position = new(x, y, 0) };
        // The corners are assigned by position in the tuple, so both sides must keep the same
        // order.
        new SceneObject("Film").Add<VideoPlayerSidesService>(s =>
            (s.topLeftGO, s.bottomLeftGO, s.topRightGO, s.bottomRightGO) = (Corner(-1, 1), Corner(-1, 0), Corner(1, 1), Corner(1, 0)));
    }
}
