namespace Game.Graph;

/// <summary>A thing in the scene that scripts set to a number: 0 is mostly off and 1 on.</summary>
public interface INodeActivated
{
    void Init(float num);
}
