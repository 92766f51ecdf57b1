using Game.Effects;
using Game.Play.Kit;

namespace Game.Unplayed;

/// <summary>Shows that a dragged thing would land here if the child let it go now.</summary>
public abstract class EduTouchingIndication : Component
{
    ICollisionDetector? touchingDetector;
    bool shown;

    /// <summary>Off, it does nothing.</summary>
    public bool isIndicate { get; set; }

    protected abstract void Indicate(bool on);

    public override void OnTriggerStart(Collider other)
    {
        if (!isIndicate || other.Object.Get<ICollisionDetector>() is not { } detector || detector.ObjectLink == Object) return;
        if (detector.Type != (Object.Get<ICollisionDetector>()?.Type ?? 0)) touchingDetector = detector;
    }

    public override void OnTriggerEnd(Collider other)
    {
        if (touchingDetector == other.Object.Get<ICollisionDetector>()) touchingDetector = null;
    }

    public override void OnFrame()
    {
        var here = touchingDetector?.GetCollision() == Object;
        if (here == shown) return;
        Indicate(shown = here);
    }
}

/// <summary>A line shows that it would land here.</summary>
public sealed class EduCollisionIndication_outline : EduTouchingIndication
{
    public ShowOutlineEffect[] outlineControls { get; set; } = [];

    protected override void Indicate(bool on)
    {
        foreach (var line in outlineControls)
            if (on) line.ShowOutilne(Color.White, 0);
            else line.HideOutline(0);
    }
}

/// <summary>The place shows another plate while something would land on it.</summary>
public sealed class EduCollisionIndication_spriteSwap : EduTouchingIndication
{
    public Sprite? backRend { get; set; }
    public Picture? indicateSprite { get; set; }
    public Picture? defaultSprite { get; set; }

    protected override void Indicate(bool on) => backRend.Alive()?.Picture = on ? indicateSprite : defaultSprite;
}
