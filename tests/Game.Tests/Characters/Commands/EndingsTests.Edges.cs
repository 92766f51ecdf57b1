using Game.Characters;
using Game.Characters.Commands.Peeks;
using Game.Video;

namespace Game.Tests.Characters.Commands;

public sealed partial class EndingsTests
{
    static readonly Dictionary<string, Row> Edges = new()
    {
        ["a peek"] = new((f, done) => new CharacterCommandLookOutOfScreen(f, done), 1.1f, _ => FilmFrame()),
        ["a peek without an edge"] = new((f, done) => new CharacterCommandLookOutOfScreen(f, done), AtOnce),
        ["coming further in"] = new((f, done) => new CharacterCommandLookOutOfScreenSecondStage(f, done), 0.9f, f => { FilmFrame(); _ = new CharacterCommandLookOutOfScreen(f); }),
        ["coming further in from nowhere"] = new((f, done) => new CharacterCommandLookOutOfScreenSecondStage(f, done), AtOnce),
        ["a look out of a box"] = new((f, done) => new CharacterCommandLookFromBox(f, new("Box"), done), 1.4f),
        ["a look out of no box"] = new((f, done) => new CharacterCommandLookFromBox(f, null!, done), AtOnce),
    };

    static void FilmFrame()
    {
        SceneObject Corner(float x, float y) => new("Corner") { Position = new(x, y, 0) };
        new SceneObject("Film").Add<VideoPlayerSidesService>(s =>
            (s.topLeftGO, s.bottomLeftGO, s.topRightGO, s.bottomRightGO) = (Corner(-1, 1), Corner(-1, 0), Corner(1, 1), Corner(1, 0)));
    }
}
