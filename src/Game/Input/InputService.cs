namespace Game.Input;

/// <summary>Makes gestures of touches.</summary>
[RuntimeService(typeof(IInputManager), typeof(ICoordinatesGetter), Order = 21)]
public sealed class InputService : IInputManager, ICoordinatesGetter, IInitialisable
{
    public void Initialize() { }
    public void Shutdown() { }
}

/// <summary>Hears what the fingers do.</summary>
public interface IInputManager;

/// <summary>Tells where in the world the finger points.</summary>
public interface ICoordinatesGetter;
