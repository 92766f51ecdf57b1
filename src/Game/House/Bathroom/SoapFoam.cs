using Game.Effects;

namespace Game.House.Bathroom;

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
                piece.ScaleTo(0, Leaving).Ease(Ease.ExpoOut);
                piece.MoveBy(new(0, -0.1f, 0), Leaving).Ease(Ease.ExpoOut).Then(() => piece.Active = false);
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

/// <summary>A piece of foam grows and shrinks a little as long as it is seen.</summary>
public sealed class SoapFoamPartController : Component
{
    ZoomEffect zoom = null!;
    Vector3 originalScale;
    float animationLength;
    int scaleIndex;

    public IReadOnlyList<float> scales { get; set; } = [0.8f, 1.1f];

    public override void OnWake()
    {
        (originalScale, zoom) = (Object.LocalScale, Object.Get<ZoomEffect>()!);
        zoom.OnEffectComplete += _ => Scale();
    }

    public override void OnEnabled()
    {
        scaleIndex = World.Looks.Int(0, scales.Count);
        Scale();
    }

    public override void OnDisabled() => zoom.Cancel();

    void Scale()
    {
        scaleIndex = (scaleIndex + 1) % scales.Count;
        animationLength = 0.2f + 0.4f * World.Looks.Float();
        zoom.ScaleTo(originalScale * scales[scaleIndex], animationLength);
    }
}

/// <summary>Lays out foam when the scene is built: on the water, and on the friend.</summary>
public sealed class SoapFoamSpawner : Component
{
    const float Step = 0.04f, Scatter = 0.02f;

    public Template part { get; set; } = null!;
    public List<SceneObject> faceClusters { get; set; } = [];

    /// <summary>5 by 4 clusters, which begin at this object and go to the right and into the depth.</summary>
    public void SpawnBath()
    {
        var clusters = new SceneObject[5, 4];
        for (var i = 0; i < 5; i++)
            for (var j = 0; j < 4; j++) clusters[i, j] = new("cluster", Object) { Position = Object.Position + new Vector3(0.2f * i + 0.1f, 0, 0.2f * j + 0.1f) };
        for (var i = 0; i < 23; i++)
            for (var j = 0; j < 17; j++) Put(Object.Position + new Vector3(Step * i + (j % 2 == 1 ? Step / 2 : 0), 0, Step * j), clusters[i / 5, j / 5]);
    }

    /// <summary>3 by 3 pieces on each place of the body. They look away from this object, which is inside him.</summary>
    public void SpawnFace()
    {
        foreach (var cluster in faceClusters)
        {
            for (var i = 0; i < 3; i++)
                for (var k = 0; k < 3; k++) Put(cluster.Position + new Vector3(Step * i + (k == 1 ? Step / 2 : 0) - 0.06f, Step * k - 0.06f, 0), cluster);
            cluster.LookAt(cluster.Position + cluster.Position - Object.Position);
        }
    }

    void Put(Vector3 place, SceneObject cluster)
    {
        var piece = part.Create(cluster);
        piece.Position = place + World.Looks.InSphere(Scatter);
    }
}
