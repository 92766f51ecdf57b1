using Game.Characters.Looks;

namespace Game.Characters.Faces;

/// <summary>Eyes that look at something, with or without the head, and blink. While it is switched off, they look ahead and don't move.</summary>
// Says where to look just before head and eyes turn there.
[Order(-310)]
public sealed class EyeController : Component
{
    Face? face;
    Gaze? gaze;
    Func<Vector3>? there;

    public SceneObject? LookTarget { get; set; }
    public bool HeadFollows { get; set; }
    public bool EyesFollow { get; set; }
    public bool Blinks { get; set; } = true;

    public override void OnWake()
    {
        (face, gaze) = (Object.Get<Face>(), Object.Get<Gaze>());
        there = () => LookTarget!.Position;
    }

    public override void OnLateFrame()
    {
        var target = LookTarget.Alive();
        gaze?.Target = HeadFollows ? target : null;
        if (face is null) return;
        face.Target = EyesFollow && target is not null ? there : null;
        face.Blinks = Blinks;
    }

    public override void OnDisabled()
    {
        gaze.Alive()?.Target = null;
        if (this.face.Alive() is { } face) (face.Target, face.Blinks) = (null, false);
    }
}
