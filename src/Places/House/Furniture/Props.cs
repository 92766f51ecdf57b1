using Game.Effects.Switches;

namespace Places.House.Furniture;

// Every piece of furniture understands the same numbers: 0 changes it, 1 closes or switches off, 2 opens or switches on. A tap sends 0, scripts send any.

/// <summary>A piece of furniture with a voice and moving parts.</summary>
public abstract class Prop : Component, INodeActivated
{
    protected Animator? Moves => Object.GetBelow<Animator>();
    public Speaker? AudioSource { get; set; }

    public abstract void Init(float num);

    protected void Play(Sound? sound) => (AudioSource.Alive() ?? Object.Get<Speaker>())?.PlayOnce(sound);

    /// <summary>What becomes of a switch: any number above 2 leaves it as it is.</summary>
    protected static bool Switched(bool now, float num) => num switch { 0 => !now, 1 => false, 2 => true, _ => now };
}

/// <summary>Does its trick.</summary>
public class HouseSimpleObjectController : Prop
{
    public Sound? audioClip { get; set; }
    public float timeout { get; set; } = 2;

    public override void Init(float num)
    {
        SetInteractTrigger(num);
        Play(audioClip);
    }

    protected virtual void SetInteractTrigger(float num) => Moves?.Fire("Interact");
}

/// <summary>Has three tricks. 0 chooses one of them.</summary>
public sealed class HouseSimpleObjectControllerMultipleInteract : HouseSimpleObjectController
{
    protected override void SetInteractTrigger(float num) => Moves?.Fire($"Interact{(num == 0 ? World.Looks.Int(1, 4) : num)}");
}

/// <summary>Several things that move together.</summary>
public sealed class HouseMultipleObjectController : Prop
{
    public List<Animator> animators { get; } = [];
    public Sound? audioClip { get; set; }

    public override void Init(float num)
    {
        foreach (var animator in animators) animator.Alive()?.Fire("Interact");
        Play(audioClip);
    }
}

/// <summary>Folds out of the wall.</summary>
public sealed class BedController : Prop
{
    public bool Open { get; set; } = true;
    public bool half { get; set; }

    public override void OnEnabled()
    {
        Moves?.Fire(half ? "OpenHalfInstant" : Open ? "OpenInstant" : "CloseInstant");
        Moves?.Set("Open", Open);
    }

    public override void Init(float num)
    {
        Open = Switched(Open, num);
        Moves?.Set("Open", Open);
    }
}

/// <summary>A cupboard with doors. 2 only shakes it.</summary>
public sealed class OpenCabinetController : Prop
{
    const float Moment = 0.2f;

    public bool Open { get; set; }
    public Sound? OpenSound { get; set; }
    public Sound? CloseSound { get; set; }
    public Sound? ShakeSound { get; set; }

    public override void OnEnabled()
    {
        if (Open) Moves?.Fire("OpenInstant");
    }

    public override void Init(float num)
    {
        if (num == 2)
        {
            Moves?.Fire("Shake");
            Play(ShakeSound);
            return;
        }
        Moves?.Fire(Open ? "Close" : num == 0 ? "Open" : "OpenFast");
        Open = !Open;
        Play(Open ? OpenSound : CloseSound);
    }

    /// <summary>A moment later, so that whoever comes out is out.</summary>
    public void Close() => After(Moment, () =>
    {
        Open = false;
        Moves?.Fire("Close");
        Play(CloseSound);
    });
}

/// <summary>A door between rooms: 1 opens it, 0 closes it.</summary>
public sealed class OpenDoorController : Prop
{
    public Sound? OpenSound { get; set; }

    public override void Init(float num)
    {
        if (num == 0) Close();
        if (num != 1) return;
        Moves?.Fire("open");
        Play(OpenSound);
    }

    public void Close() => Moves?.Fire("close");
}

/// <summary>With its shutters closed, less light comes in.</summary>
public sealed class OpenWindowController : Prop
{
    const float LightAfter = 0.6f;

    public MultipleLightController? MultipleLightController { get; set; }
    public bool Open { get; set; } = true;
    public Sound? OpenSound { get; set; }
    public Sound? CloseSound { get; set; }

    public override void OnEnabled()
    {
        Moves?.Fire(Open ? "OpenInstant" : "CloseInstant");
        Moves?.Set("Open", Open);
    }

    public override void Init(float num)
    {
        Open = Switched(Open, num);
        Play(Open ? OpenSound : CloseSound);
        Moves?.Set("Open", Open);
        After(LightAfter, () => MultipleLightController.Alive()?.SwitchLight(Object, Open));
    }
}

/// <summary>Walks to its next place, each time with another creak.</summary>
public sealed class HouseChairController : Prop
{
    int phase;

    public List<Sound?> MoveSounds { get; } = [];
    public List<SceneObject> points { get; } = [];

    public override void Init(float num)
    {
        phase = (phase + 1) % points.Count;
        (Object.Get<MoveEffectGlobalPosition>() ?? Object.Add<MoveEffectGlobalPosition>()).MoveTo(points[phase].Position, 1, rotateToZero: false);
        Play(MoveSounds[phase]);
        Statistics.SendEvent(StatEvent.ClickOnInteractableObj, "House", "chair");
    }
}
