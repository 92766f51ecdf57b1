namespace Engine.Animation;

/// <summary>
/// Lets something turn a bone on top of the clips in every frame. Where no clip has turned the bone since the last frame, the own turn is
/// taken off first, so that it never adds up.
/// </summary>
struct Overlay
{
    Quaternion _below, _written;

    public void Begin(SceneObject bone)
    {
        if (_written != default && bone.LocalTurn == _written) bone.LocalTurn = _below;
        _below = bone.LocalTurn;
    }

    public void End(SceneObject bone) => _written = bone.LocalTurn;
}
