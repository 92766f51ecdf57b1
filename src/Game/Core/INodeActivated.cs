namespace Game.Core;

/// <summary>A thing in the scene that a script switches by a number. Each thing tells what its numbers mean; lamps change over with 0, are on with 1 and off with 2.</summary>
public interface INodeActivated
{
    void Init(float num);
}
