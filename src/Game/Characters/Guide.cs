using Game.Effects;

namespace Game.Characters;

/// <summary>
/// Helps a child who doesn't know what to touch: a friend asks for it and points at it, and a hand taps it. A finger ends the help; without one it comes again.
/// <code>door.Add&lt;Guide>().Ask(zimble, Voices.Balloons_Zimble_knock, () => open ? null : door);</code>
/// </summary>
public sealed class Guide : Component
{
    /// <summary>Seconds of silence before the first help and before each further one, and seconds that the hand stays.</summary>
    const float First = 2, Patience = 7, Stay = 5;
    /// <summary>Before everything in the picture.</summary>
    const float Near = -13;

    Playmate _friend = null!;
    string _line = "";
    Func<SceneObject?> _choose = static () => null;
    SceneObject? _thing, _hand;
    float _waited;

    /// <param name="choose">What the child shall touch; null while there is nothing.</param>
    public void Ask(Playmate friend, string line, Func<SceneObject?> choose)
    {
        Stop();
        (_friend, _line, _choose, _waited) = (friend, line, choose, Patience - First);
    }

    public override void OnFrame()
    {
        if (Hands.Held)
        {
            Stop();
            _waited = 0;
        }
        else if (_hand is not null)
        {
            if ((_waited += Clock.Delta) < Stay && _thing.Alive() is not null) Follow();
            else Stop();
        }
        else if (_friend.Alive() is { Speaks: false } && (_waited += Clock.Delta) >= Patience) Help();
    }

    void Help()
    {
        _waited = 0;
        if ((_thing = _choose()) is null) return;
        _friend.Say(_line);
        // Nobody points at the thing that he sits in.
        if (SitsInIt) _friend.Do("Wave");
        else _friend.PointAt(Middle with { Z = -2 });
        _hand = new("Hand");
        Countryside.Show(Pictures.HintHand, default, 100, under: _hand).MoveBy(new(-0.3f, 0.35f, 0), 0.45f).Ease(Ease.SineBoth).Loop(back: true);
        Follow();
        Hint.Show(_thing);
    }

    bool SitsInIt => _friend.Object.Parent == _thing;

    /// <summary>The middle of the thing, or a place above a friend who sits in it, so that the hand doesn't cover his face.</summary>
    Vector3 Middle
    {
        get
        {
            var seen = _thing!.GetBelow<Visual>()!.Bounds;
            return SitsInIt ? seen.Center + new Vector3(0, seen.Size.Y / 4, 0) : seen.Center;
        }
    }

    void Follow() => _hand!.Position = (Middle + new Vector3(0.3f, -0.35f, 0)) with { Z = Near };

    void Stop()
    {
        if (_hand is null) return;
        _hand.Destroy();
        (_hand, _thing, _waited) = (null, null, 0);
        _friend.Rest();
        Hint.Hide();
    }

    public override void OnDestroyed()
    {
        if (_hand is not null) Hint.Hide();
    }
}
