namespace Places.House.Bathroom;

/// <summary>Foam that appears together, piece by piece, where the soap has been.</summary>
public sealed class SoapClusterController : Component
{
    const float Leaving = 1.5f;

    readonly List<(SceneObject Piece, Vector3 Place, Vector3 Scale)> childObjects = [];

    public bool IsShown { get; set; }

    public override void OnStart()
    {
        foreach (var piece in Object.Children) childObjects.Add((piece, piece.LocalPosition, piece.LocalScale));
    }

    public void Unhide()
    {
        IsShown = true;
        foreach (var (piece, _, _) in childObjects)
            After(World.Looks.Float(), () =>
            {
                if (!IsShown || piece.GetBelow<ParticleSource>(sleeping: true) is not { } burst) return;
                piece.Active = true;
                burst.Play();
            });
    }

    public void Hide()
    {
        IsShown = false;
        foreach (var (piece, _, _) in childObjects)
            After(World.Looks.Float(), () =>
            {
                if (IsShown || !piece.Active) return;
                // It must not pulse while it shrinks.
                piece.Get<ZoomEffect>()?.Cancel();
                // Straight down, also on a body that leans.
                var down = Object.ToLocal(Object.Position - new Vector3(0, 0.1f, 0));
                piece.ScaleTo(0, Leaving).Ease(Ease.ExpoOut);
                piece.MoveBy(down, Leaving).Ease(Ease.ExpoOut).Then(() => piece.Active = false);
            });
    }

    /// <summary>No foam, and all pieces where they were at first.</summary>
    public void Restart()
    {
        IsShown = false;
        foreach (var (piece, place, scale) in childObjects)
        {
            piece.StopMotion();
            (piece.Active, piece.LocalPosition, piece.LocalScale) = (false, place, scale);
        }
    }
}
