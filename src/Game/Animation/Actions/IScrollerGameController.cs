namespace Game.Animation.Actions;

/// <summary>A game in which somebody runs on the spot and the world moves past him. His actions tell it how far he gets.</summary>
public interface IScrollerGameController
{
    /// <summary>Moves the world on by this many metres.</summary>
    void Move(float distance);
    /// <summary>Metres a second at which he runs now.</summary>
    float GetCurrentSpeed();
}
