namespace Game.Games.Vehicles.RescuoMenu;

/// <summary>The door of the garage. It rolls up when play begins, and rattles under a finger.</summary>
public sealed class RollerDoor : Component, IPress
{
    const float Way = 730, Time = 0.9f;

    Speaker _speaker = null!;
    bool _open, _moves;

    /// <summary>Called when the room behind it can be seen.</summary>
    public Action? Opened { get; set; }

    public override void OnWake() => _speaker = Object.Add<Speaker>();

    public void Open()
    {
        if (_open) return;
        _open = true;
        Rattle();
        Object.MoveBy(new(0, Way, 0), Time).Ease(Ease.SineBoth);
        After(Time * 0.6f, () => Opened?.Invoke());
    }

    /// <summary>Opens it at once. Later it comes down a little, and up again.</summary>
    public void OnPress(Touch touch)
    {
        Open();
        if (_moves) return;
        _moves = true;
        Rattle();
        Object.MoveBy(new(0, -150, 0), 0.35f).Ease(Ease.BounceOut).Then(() => Object.MoveBy(new(0, 150, 0), 0.5f).Ease(Ease.BackOut).Then(() => _moves = false));
    }

    public void OnRelease(Touch touch) { }

    void Rattle() => _speaker.PlayOnce(Media.Find<Sound>(Sounds.GarageDoor));
}
