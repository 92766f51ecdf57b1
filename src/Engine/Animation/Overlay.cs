namespace Engine.Animation;

/// <summary>
/// Lets a component turn a bone in every frame in addition to the clips. When no clip has turned the bone since the last frame, its own last turn
/// is taken back first, so that the turns never add up.
/// </summary>
struct Overlay
{
    Quaternion below, written;

    public void Begin(SceneObject bone)
    {
        if (written != default && bone.LocalTurn == written) bone.LocalTurn = below;
        below = bone.LocalTurn;
    }

    public void End(SceneObject bone) => written = bone.LocalTurn;
}
