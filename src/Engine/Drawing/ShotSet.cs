namespace Engine.Drawing;

/// <summary>
/// Switches between the shots on and below its object, which are known by their objects' names. Only one is on at a time. An <see cref="Animator"/> on
/// the same object can choose it: the shot with the same name as the animator's state is used.
/// </summary>
public sealed class ShotSet : Component
{
    internal static readonly List<ShotSet> Live = [];
    string state = "";

    /// <summary>The name of the shot that is in use.</summary>
    public string Current { get; private set; } = "";
    /// <summary>Seconds from one shot to the next; 0 jumps, null leaves it to each shot.</summary>
    public float? BlendTime { get; set; }

    /// <summary>Uses the shot of this name. When there is none, nothing changes and the result is false.</summary>
    public bool Take(string name, float? blendTime = null)
    {
        var shots = Object.AllBelow<Shot>(sleeping: true);
        var chosen = shots.FirstOrDefault(s => s.Object.Name == name);
        if (chosen is null) return false;
        foreach (var shot in shots) if (shot != chosen) shot.Enabled = false;
        chosen.Take(blendTime ?? BlendTime);
        Current = name;
        return true;
    }

    public override void OnStart()
    {
        if (Current == "" && Object.AllBelow<Shot>(sleeping: true) is [var first, ..]) Take(first.Object.Name, 0);
    }

    internal override void Attach() => Live.Add(this);
    internal override void Detach() => Live.Remove(this);

    internal void Listen()
    {
        if (Object.Get<Animator>() is not { } chooser) return;
        var state = chooser.State();
        if (state == this.state) return;
        this.state = state;
        Take(state);
    }
}
