namespace Game.Input;

/// <summary>A lamp, a door or a toy that does something when it is tapped. Further taps are ignored for a while, because small children tap very often.</summary>
public sealed class PlayerSimpleInteractableObject : Component
{
    double lastActionTime = double.NegativeInfinity;

    /// <summary>The place and the name for the statistics. Without both of them nothing is counted.</summary>
    public string location { get; set; } = "";
    public string objName { get; set; } = "";
    public InteractableObject? InteractableObject { get; set; }
    /// <summary>The object with the <see cref="INodeActivated"/> that is activated.</summary>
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
