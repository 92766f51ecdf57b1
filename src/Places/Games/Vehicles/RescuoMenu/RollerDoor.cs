namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>The door of the garage. It rolls up when play begins.</summary>
public sealed class RollerDoor : Component, IPress
{
    const float Way = 730, Dip = 260, Time = 0.9f;

    Speaker speaker = null!;
    bool open, moves;

    /// <summary>Called when the room behind it can be seen.</summary>
    public Action? Opened { get; set; }

    public override void OnWake() => speaker = Object.Add<Speaker>();

    public void Open()
    {
        if (open) return;
        (open, moves) = (true, true);
        Rattle();
        Object.MoveBy(new(0, Way, 0), Time).Ease(Ease.SineBoth).Then(() => (moves, Object.Get<Image>()!.TakesTouches) = (false, false));
        After(Time * 0.6f, () => Opened?.Invoke());
    }

    /// <summary>The open door comes down a little, and up again.</summary>
    public void Wink()
    {
        if (!open || moves) return;
        moves = true;
        Rattle();
        Object.MoveBy(new(0, -Dip, 0), 0.4f).Ease(Ease.BounceOut).Then(() => Object.MoveBy(new(0, Dip, 0), 0.5f).Ease(Ease.BackOut).Then(() => moves = false));
    }

    /// <summary>Who can't wait opens it.</summary>
    public void OnPress(Touch touch) => Open();

    public void OnRelease(Touch touch) { }

    void Rattle() => speaker.PlayOnce(Media.Find<Sound>(Sounds.GarageDoor));
}
