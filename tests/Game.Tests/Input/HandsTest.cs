namespace Game.Tests.Input;

/// <summary>
/// A flat world of 19.2 by 10.8 metres, so that a metre is 100 pixels and (0, 0) lies at pixel (960, 540), with the services that hear hands.
/// Scripted hands begin with the next frame.
/// </summary>
public abstract class HandsTest : GameTest
{
    protected MultiTouchService Touches { get; } = new();
    protected InputService Input { get; } = new();
    /// <summary>Who heard what: "Bell Click".</summary>
    protected List<string> Heard { get; } = [];

    protected HandsTest()
    {
        var heart = new SceneObject("Heart");
        heart.Add<UpdateService>();
        heart.Add<CoroutineService>();
        new SceneObject("Camera") { Position = new(0, 0, -20) }.Add<Camera>(c => (c.Flat, c.FlatHeight) = (true, 10.8f));
        ServiceLocator.Bind([typeof(MultiTouchService)], Touches);
        ServiceLocator.Bind([typeof(InputService), typeof(IInputManager), typeof(ICoordinatesGetter)], Input);
        Touches.Initialize();
        Input.Initialize();
    }

    /// <summary>A touchable box, a metre wide.</summary>
    protected SceneObject Thing(string name, float x = 0, float y = 0)
    {
        var thing = new SceneObject(name) { Position = new(x, y, 0) };
        thing.Add<BoxShape>(b => b.Size = Vector3.One);
        thing.Add<InteractableObject>().OnInteractableInput += Hear;
        return thing;
    }

    /// <summary>The steps of a drag and being passed over come each frame; the tests that care listen for themselves.</summary>
    void Hear(InputType type, InteractableObject target)
    {
        if (type is not (InputType.OnDrag or InputType.DragOver or InputType.DragOut)) Heard.Add($"{target.Object.Name} {type}");
    }

    /// <summary>Plays the hands to their end and tells what was heard on the way.</summary>
    protected string Play(HandScript hands, int more = 2)
    {
        Heard.Clear();
        do Steps(1); while (HandScript.Busy);
        Steps(more);
        return string.Join(", ", Heard);
    }
}
