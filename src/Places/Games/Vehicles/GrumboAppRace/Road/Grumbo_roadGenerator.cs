using Places.Games.Vehicles.GrumboAppRace.Trucks;
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.GrumboAppRace.Road;

/// <summary>Joins a start, some pieces by chance and an end to a road.</summary>
public sealed class Grumbo_roadGenerator : Component
{
    readonly List<GrumboRoadPart> road = [];
    float edge, lowerEdge;

    public Template? startPart { get; set; }
    public Template? endPart { get; set; }
    public IReadOnlyList<Template> trackParts { get; set; } = [];
    /// <summary>How many pieces lie between start and end.</summary>
    public int trackSize { get; set; } = 5;
    public SceneObject? startTrackPoint { get; set; }
    public SceneObject? trackParent { get; set; }
    public ShapeLook candyShape { get; set; } = new();
    public ShapeLook lunaparkShape { get; set; } = new();
    // The looks of the layer below.
    public ShapeLook candyUnder { get; set; } = new();
    public ShapeLook lunaparkUnder { get; set; } = new();
    public FinishRaceController? finishController { get; private set; }

    /// <summary>From left to right.</summary>
    public IReadOnlyList<GrumboRoadPart> Road => road;
    /// <summary>The place of the finish line; far away until there is a road.</summary>
    public float Finish => finishController?.finishTrigger?.Position.X ?? float.MaxValue;

    public override void OnWake()
    {
        // The heavy trucks should land soon after each crest, and drive through each other.
        FlatWorld.Gravity = new(0, -14);
        Layers.Meet(TruckFrame.Layer, TruckFrame.Layer, false);
    }

    public override void OnDestroyed() => FlatWorld.Gravity = FlatWorld.EarthGravity;

    public void Generate(Grumbo_trackSkin skin)
    {
        var (look, lower) = skin == Grumbo_trackSkin.Lunapark ? (lunaparkShape, lunaparkUnder) : (candyShape, candyUnder);
        Join(startPart!, look, lower);
        for (var i = 0; i < trackSize; i++) Join(World.Luck.Of(trackParts), look, lower);
        Join(endPart!, look, lower);
        finishController = road[^1].Object.Get<FinishRaceController>();
        Roadside.Plant(this, skin);
    }

    void Join(Template template, ShapeLook look, ShapeLook lower)
    {
        var place = road.Count > 0 ? road[^1].EndPoint : (startTrackPoint ?? Object).Position;
        var piece = template.Create(trackParent);
        piece.Position = place;
        var part = piece.Get<GrumboRoadPart>()!;
        road.Add(part);
        Dress(part.Shape, look, ref edge);
        Dress(part.under, lower, ref lowerEdge);
    }

    /// <summary>Its pictures go on where those of the last piece end, so that nobody sees the joint.</summary>
    static void Dress(SpriteShape? shape, ShapeLook look, ref float begun)
    {
        if (shape is null) return;
        (shape.Look, shape.EdgeBegun, shape.FillFrom) = (look, begun, shape.Object.Position.Flat());
        begun += shape.EdgeLength;
    }

    public Vector3 GetLoosersPoint() => finishController!.LoosersPoint;
    public Vector3 GetFinishPlace() => finishController!.GetNextFinishPlace();
    public Vector3 GetFinishCamerPoint() => finishController!.GetFinishCamerPoint();
    public FinishRaceController? GetFinishRaceController() => finishController;

    /// <summary>The place on the road at this x, and the slope there in degrees.</summary>
    public Vector3 At(float x, out float slope)
    {
        var piece = 0;
        while (piece < road.Count - 1 && road[piece].EndPoint.X < x) piece++;
        var begin = road[piece].Object.Position;
        return begin + road[piece].At(x - begin.X, out slope).Deep();
    }

    public Vector3 At(float x) => At(x, out _);
}
