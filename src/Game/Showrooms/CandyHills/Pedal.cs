using Game.Games.Vehicles.Shared;

namespace Game.Showrooms.CandyHills;

/// <summary>A button that works like a pedal, as long as a finger stays on it. The arrow keys press it too.</summary>
public sealed class Pedal : Component, IPress
{
    int _fingers;
    bool _down;

    public Truck? Truck { get; set; }
    /// <summary>What it tells the truck: 1 is gas, -1 is the brake.</summary>
    public float Way { get; set; } = 1;

    public float Size { get; set; } = 1;

    public bool Down => _fingers > 0 || Hands.Axis("Horizontal") == Way;

    public override void OnWake() => Object.LocalScale = new(Size);

    public void OnPress(Touch touch) => _fingers++;
    public void OnRelease(Touch touch) => _fingers--;

    public override void OnFrame()
    {
        if (Down == _down || Truck is not { Finished: false }) return;
        _down = Down;
        if (_down) Truck.Pedal = Way;
        else if (Truck.Pedal == Way) Truck.Pedal = 0;
        Object.ScaleTo(new Vector3(_down ? Size * 0.88f : Size), _down ? 0.06f : 0.35f).Ease(_down ? Ease.SineOut : Ease.BackOut);
    }
}
