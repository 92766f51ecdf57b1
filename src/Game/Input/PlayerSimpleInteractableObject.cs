using Game.Graph;

namespace Game.Input;

/// <summary>A lamp, a door, a toy: something that does its trick when it is tapped. Small hands tap often; it takes its time between two tricks.</summary>
public sealed class PlayerSimpleInteractableObject : Component
{
    double lastActionTime = double.NegativeInfinity;

    /// <summary>For the statistics, where it stands and what it is; both or none.</summary>
    public string location { get; set; } = "";
    public string objName { get; set; } = "";
    public InteractableObject? InteractableObject { get; set; }
    /// <summary>Carries the <see cref="INodeActivated"/> that does the trick.</summary>
    public SceneObject? Activator { get; set; }
    /// <summary>In seconds.</summary>
    public float timeout { get; set; } = 1.5f;

    public override void OnStart()
    {
        if (InteractableObject.Alive() is { } interactable) interactable.OnInteractableInput += OnInteractiveObjectClick;
    }

    void OnInteractiveObjectClick(InputType inputType, InteractableObject target)
    {
        // Sums of frames must not refuse a tap at the very moment.
        if (inputType != InputType.Click || Clock.Now - lastActionTime < timeout - 1e-5) return;
        if (location.Length > 0 && objName.Length > 0)
            Statistics.SendEvent(StatEvent.ClickOnInteractableObj, new() { ["location"] = location, ["eventName"] = objName });
        lastActionTime = Clock.Now;
        if (InteractableObject.Alive() is not null) Activator.Alive()?.Get<INodeActivated>()?.Init(0);
    }
}

/// <summary>A row in a room's list: tap the one, and the other does its trick.</summary>
public sealed record PlayerInteractableObject(InteractableObject InteractableObject, SceneObject Activator);
