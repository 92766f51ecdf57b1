namespace Engine.Animation;

/// <summary>
/// Lets a component turn a bone in every frame in addition to the clips. When no clip has turned the bone since the last frame, its own last turn
/// is taken back first, so that the turns never add up.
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
