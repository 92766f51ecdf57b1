namespace Game.Animation;

/// <summary>The parts of the game that may want the touches on an object, from the weakest to the strongest.</summary>
public enum LayerEnum { None = 0, BreakingLayer = 10, NodeLayer = 20, BubbleLayer = 25, ScenarioLayer = 30 }

public enum InteractType { None, Tap, Drag, Swipe, Acceleration }

/// <summary>One of the layers that want an object's touches. It is on as long as any caller keeps it on, and gets only the kinds of touches that it has enabled.</summary>
public sealed class InteractLayer(InteractLayerController owner, LayerEnum layer)
{
    [Inspected] readonly HashSet<InteractType> interacts = [];
    [Inspected] readonly HashSet<object> enableOwners = [];

    [Inspected(Header = true)] public LayerEnum Layer => layer;
    [Inspected(Header = true)] public bool Enable => enableOwners.Count > 0;
    public bool IsKeptOnBy(object owner) => enableOwners.Contains(owner);

    /// <summary>Each caller switches it off with the same object with which it has switched it on.</summary>
    public void EnableLayer<T>(T owner, bool enable) where T : class
    {
        Log.Info($"{owner} / {enable}");
        if (enable ? enableOwners.Add(owner) : enableOwners.Remove(owner)) return;
        Log.Warning(enable ? $"Enable Owner already exist : {owner}" : $"Enable Owner not found : {owner}");
    }

    /// <summary>The last call counts, whichever part of the game makes it.</summary>
    public void SetInteractEnable(InteractType interact, bool value)
    {
        if (value) interacts.Add(interact);
        else interacts.Remove(interact);
    }

    public bool IsAvailable(InteractType interact) => Enable && interacts.Contains(interact) && owner.IsLayerAvailable(layer);
    public bool IsAvailable(InputType inputType) => IsAvailable(InteractTypeUtility.InputToInteract(inputType));
}

public static class InteractTypeUtility
{
    /// <summary>Whether the layer of an object gets this input. A plain thing has no layers: it answers to what is wanted, so that a tap isn't also counted as a press.</summary>
    public static bool Accepts(this InteractLayer? layer, InputType input, InteractType wanted) => layer?.IsAvailable(input) ?? InputToInteract(input) == wanted;

    public static InteractType InputToInteract(InputType inputType) => inputType switch
    {
        InputType.Click => InteractType.Tap,
        InputType.StartDrag or InputType.StopDrag => InteractType.Drag,
        InputType.Swipe => InteractType.Swipe,
        _ => InteractType.None
    };
}
