using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.CarsGame;

// Signs over the town that show where the cards lead.
public sealed partial class CarsGameController
{
    /// <summary>How high over the road a sign stands.</summary>
    const float SignHeight = 0.3f;

    readonly List<(SceneObject Sign, Vector3 Place)> routeElementsHints = [];

    /// <summary>For down, left, up and right. The second ones say that no road leads there.</summary>
    public IReadOnlyList<Template> SingleArrowSigns { get; set; } = [];
    public IReadOnlyList<Template> SingleArrowSignsRed { get; set; } = [];
    /// <summary>After the last card: which way now?</summary>
    public Template MultiArrowSign { get; set; } = null!;
    public SceneObject HintsCanvas { get; set; } = null!;

    /// <summary>Shows where these cards lead. True when the way reaches the goal.</summary>
    public bool ShowHintRoute(IReadOnlyList<CarsGameDirection>? route)
    {
        if (HintMode == CarsGameHintMode.DontShowHint) return false;
        foreach (var (sign, _) in routeElementsHints) sign.Destroy();
        routeElementsHints.Clear();
        if (route is null || inited || Level.GetClosestRoadElement(Level.PlayerCar.Position) is not { } start) return false;
        foreach (var point in Level.CreateHintPath(start, [Level.RightRoute[0], .. route]))
        {
            if (point.Finish) return true;
            var signs = point.Broken ? SingleArrowSignsRed : SingleArrowSigns;
            var sign = (point.Direction switch
            {
                CarsGameDirection.Down => signs[0],
                CarsGameDirection.Left => signs[1],
                CarsGameDirection.Up => signs[2],
                CarsGameDirection.Right => signs[3],
                _ => MultiArrowSign
            }).Create(HintsCanvas);
            routeElementsHints.Add((sign, point.Position + new Vector3(0, SignHeight, 0)));
        }
        PlaceSigns();
        return false;
    }

    void PlaceSigns()
    {
        foreach (var (sign, place) in routeElementsHints) ShowAt(sign, place);
    }

    public override void OnLateFrame()
    {
        // The signs stay over their places while the camera moves.
        PlaceSigns();
        outputParameters.time = (int)PlayTime;
    }

    static void ShowAt(SceneObject sign, Vector3 place)
    {
        if (Camera.Main is { } eye) sign.Position = eye.ToScreen(place) with { Z = 0 };
    }
}
