namespace Game.Graph;

/// <summary>A thing in the scene that a script switches by a number. Usually 0 is off and 1 is on.</summary>
public interface INodeActivated
{
    void Init(float num);
}
