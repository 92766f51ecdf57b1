/*
 * Collects the edges that are available now, draws one, and turns it into a side and a place for
 * the peek action. The edges come from two services, one for the screen and one for a film, and
 * either may be absent. If no edge is left, the command completes without a peek.
 */
using Game.Characters.Walls;
using Game.Video;

namespace Game.Characters.Commands.Peeks;

/// <summary>Leaves the picture and peeks in again from behind one of its edges, or from behind the frame of a film.</summary>
public sealed class CharacterCommandLookOutOfScreen : CharacterCommandBase
{
    public enum LookOutOfScreenSideEnum { GameScreenBottom, GameScreenLeft, GameScreenRight, GameScreenTop, VideoScreenLeft, VideoScreenRight }

    public CharacterCommandLookOutOfScreen(
        CharacterBehaviorController behaviorController, Action? onComplete = null, bool enableReplics = true, SceneObject? cameraTransform = null,
        bool shortVersion = false, float extraYAngle = 0, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.LookOutOfScreen;
        // The drawn edge isn't saved. A repeat runs the whole constructor, so he may peek in from
        // another edge.
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandLookOutOfScreen(
            behaviorController, onComplete, enableReplics, cameraTransform, shortVersion, extraYAngle, needSave: false, id: GetId()));
        // If the child interrupts him, he must not walk back to where he stood before.
        behaviorController.SavedState.Position = null;

        var (screen, film) = (ServiceLocator.Resolve<FrustumSidesService>(), ServiceLocator.Resolve<VideoPlayerSidesService>());
        var sides = Sides(screen, film);
        // This happens if both services are absent, or if there is no film and each screen edge is
        // switched off. Completion is then reported from inside the constructor, before the caller
        // holds the new command.
        if (sides.Count == 0)
        {
            Log.Warning($"{behaviorController.Object.Path}: there is no edge to peek in from");
            OnActionComplete();
            return;
        }
        // Each entry is one lot: with a film and only the bottom and left edges on, there are
        // four, and two of them belong to the film.
        var chosen = sides[World.Luck.Int(0, sides.Count)];
        // The film and screen services can't be null in the arms that use them, because Sides
        // lists an edge only if its service was found. Keep the two in step when adding an edge.
        var (side, place) = chosen switch
        {
            // Behind the left edge of a film he looks out to the left of it, as he does from the right edge of the screen.
            LookOutOfScreenSideEnum.VideoScreenLeft => (FrustumSide.Right, film!.GetRandomPointForShowingOutOfScreen(FrustumSide.Left)),
            LookOutOfScreenSideEnum.VideoScreenRight => (FrustumSide.Left, film!.GetRandomPointForShowingOutOfScreen(FrustumSide.Right)),
            LookOutOfScreenSideEnum.GameScreenLeft => OnScreen(FrustumSide.Left),
            LookOutOfScreenSideEnum.GameScreenRight => OnScreen(FrustumSide.Right),
            LookOutOfScreenSideEnum.GameScreenTop => OnScreen(FrustumSide.Top),
            _ => OnScreen(FrustumSide.Bottom)
        };
        _ = new ActionLookOutOfScreen(animationController, side, place, OnActionComplete, OnActionCancel, cameraTransform, enableReplics, shortVersion, extraYAngle);

        (FrustumSide, Vector3) OnScreen(FrustumSide side) => (side, screen!.GetRandomPointForShowingOutOfScreen(side));
    }

    /// <summary>
    /// A film adds both its edges without a check of switches, and takes the place of the top edge
    /// even if that is on. An absent screen service fails each pattern and adds nothing.
    /// </summary>
    static List<LookOutOfScreenSideEnum> Sides(FrustumSidesService? screen, VideoPlayerSidesService? film)
    {
        var sides = new List<LookOutOfScreenSideEnum>();
        if (screen is { EnableBottom: true }) sides.Add(LookOutOfScreenSideEnum.GameScreenBottom);
        if (screen is { EnableLeft: true }) sides.Add(LookOutOfScreenSideEnum.GameScreenLeft);
        if (screen is { EnableRight: true }) sides.Add(LookOutOfScreenSideEnum.GameScreenRight);
        if (film is not null) sides.AddRange([LookOutOfScreenSideEnum.VideoScreenLeft, LookOutOfScreenSideEnum.VideoScreenRight]);
        else if (screen is { EnableTop: true }) sides.Add(LookOutOfScreenSideEnum.GameScreenTop);
        return sides;
    }
}
