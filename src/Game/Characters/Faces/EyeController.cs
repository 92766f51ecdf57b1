using Game.Characters.Looks;

namespace Game.Characters.Faces;

/// <summary>Eyes that look at something, with or without the head, and blink. While it is switched off, they look ahead and don't move.</summary>
// Says where to look just before head and eyes turn there.
[Order(-310)]
public sealed class EyeController : Component
{
    Face? _face;
    Gaze? _gaze;
    Func<Vector3>? _there;

    public SceneObject? LookTarget { get; set; }
    public bool HeadFollows { get; set; }
    public bool EyesFollow { get; set; }
    public bool Blinks { get; set; } = true;

    public override void OnWake()
    {
        (_face, _gaze) = (Object.Get<Face>(), Object.Get<Gaze>());
        _there = () => LookTarget!.Position;
    }

    public override void OnLateFrame()
    {
        var target = LookTarget.Alive();
        _gaze?.Target = HeadFollows ? target : null;
        if (_face is null) return;
        _face.Target = EyesFollow && target is not null ? _there : null;
        _face.Blinks = Blinks;
    }

    public override void OnDisabled()
    {
        _gaze.Alive()?.Target = null;
        if (_face.Alive() is { } face) (face.Target, face.Blinks) = (null, false);
    }
}
