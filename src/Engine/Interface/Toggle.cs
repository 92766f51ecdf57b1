namespace Engine.Interface;

/// <summary>A switch with two states.</summary>
public sealed class Toggle : Control, IClick
{
    /// <summary>Visible only while the switch is on: a tick, a light.</summary>
    public SceneObject? Mark { get; set { field = value; Show(); } }

    /// <summary>Every change is reported, also one made by code.</summary>
    public bool Value
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Show();
            Changed.Send(value);
        }
    }

    public Signal<bool> Changed { get; set; } = new();

    public override void OnWake() => Show();

    void Show() { if (Mark is { } mark) mark.Active = Value; }

    void IClick.OnClicked(Touch touch) { if (Usable) Value = !Value; }
}
