namespace Game.Animation;

/// <summary>
/// Settles who gets the touches on an object: only the uppermost layer that is on. A scenario that switches its layer on silences all others, whatever
/// they have asked for.
/// </summary>
public sealed class InteractLayerController : Component
{
    [Inspected] readonly List<InteractLayer> layers = [];

    public override void OnWake()
    {
        foreach (var layer in new[] { LayerEnum.BreakingLayer, LayerEnum.NodeLayer, LayerEnum.BubbleLayer, LayerEnum.ScenarioLayer }) layers.Add(new(this, layer));
    }

    public bool IsLayerAvailable(LayerEnum layer) => layers.FindLast(l => l.Enable)?.Layer == layer;

    /// <summary>True while a higher layer is on.</summary>
    public bool IsCovered(LayerEnum layer) => layers.Exists(l => l.Layer > layer && l.Enable);

    public InteractLayer GetLayer(LayerEnum layer) => layers.Find(l => l.Layer == layer) ?? throw new ArgumentException(layer.ToString());
}
