using Game.Ui.Progress;

namespace Places.House.Bathroom;

/// <summary>
/// A tool that washes or dries. The washing graph switches it on with 1 and off with 0 and waits for its progress. Whoever is touched by it rubs himself and
/// says something now and then.
/// </summary>
public abstract class CleaningTool : WashingTool, IProgress, INodeActivated
{
    protected const float FirstHint = 2, NextHint = 5, Rubbing = 1200;
    /// <summary>Seconds of use until he says something for the first time. A child may have dried him before the pause between two lines is over.</summary>
    const float FirstLine = 2;

    Collider shape = null!;
    float inactiveTime, timeFromLastReplic;
    int lastUseSoundIndex;
    string? lastLine;

    public CharacterMaterialController Character { get; set; } = null!;
    public Sound? GrabSound { get; set; }
    /// <summary>Heard one after the other while it touches him.</summary>
    public List<Sound> UseSounds { get; set; } = [];

    public bool isActive { get; private set; }
    protected Speaker Source { get; private set; } = null!;
    /// <summary>It touched him in the last frame.</summary>
    protected bool Touches { get; private set; }
    protected CharacterAnimationController Who => Character.Object.Get<CharacterAnimationController>()!;

    protected abstract IReadOnlyList<string> Lines { get; }
    protected abstract float SecondsBetweenLines { get; }

    public abstract float GetProgress();
    /// <summary>Looks for what it touches now.</summary>
    protected abstract bool Contact();
    protected abstract void Hint();

    /// <summary>Remembers which places are right above or below it. Only its distance to the side counts.</summary>
    /// <returns>True when there is one.</returns>
    protected bool Reach(List<SceneObject> places, HashSet<SceneObject> reached, float radius)
    {
        var (here, any) = (OnPlane(Object.Position with { Y = 0 }), false);
        foreach (var place in places)
        {
            if ((OnPlane(place.Position) - here) is var way && new Vector2(way.X, way.Z).Length() >= radius) continue;
            reached.Add(place);
            any = true;
        }
        return any;
    }

    public override void OnWake() => (shape, Source) = (Object.Get<Collider>()!, Object.Get<Speaker>()!);

    public void Init(float num)
    {
        if (num == 1) SwitchOn();
        else if (num == 0) SwitchOff();
    }

    protected virtual void SwitchOn() => (shape.Enabled, isActive, inactiveTime, timeFromLastReplic) = (true, true, FirstHint, SecondsBetweenLines - FirstLine);

    protected virtual void SwitchOff()
    {
        StopDrag();
        (shape.Enabled, isActive) = (false, false);
    }

    public void StopDrag() => IsDragging = false;

    protected override void Hear(InputType type)
    {
        if (!isActive) return;
        if (type == InputType.MouseDown)
        {
            StartDrag();
            Source.PlayOnce(GrabSound);
        }
        else if (type == InputType.MouseUp) LetGo();
    }

    protected virtual void LetGo() => StopDrag();

    protected override void Use()
    {
        var contact = Contact();
        if (contact != Touches) Touch(contact);
        if (!contact) return;
        if (!Source.Playing && UseSounds.Count > 0)
        {
            Source.Sound = UseSounds[lastUseSoundIndex];
            Source.Play();
            lastUseSoundIndex = (lastUseSoundIndex + 1) % UseSounds.Count;
        }
        if ((timeFromLastReplic += Clock.Delta) < SecondsBetweenLines) return;
        timeFromLastReplic = 0;
        if (Character.Object.Get<CharacterBehaviorController>() is not { } friend) return;
        lastLine = World.Looks.Of([.. Lines.Where(line => line != lastLine || Lines.Count == 1)]);
        _ = new CharacterCommandSpeak(friend, lastLine, showSubtitles: false, priority: -1);
    }

    protected override void Rest()
    {
        if (Touches) Touch(false);
        if (!isActive || (inactiveTime -= Clock.Delta) > 0) return;
        inactiveTime = NextHint;
        Hint();
    }

    void Touch(bool contact)
    {
        Touches = contact;
        if (contact) BeginRubbing();
        else EndRubbing();
    }

    protected virtual void BeginRubbing() => Rub(GestureTypeEnum.Toweling);
    protected virtual void EndRubbing() => _ = new ActionGesture(Who, GestureTypeEnum.None);
    protected void Rub(GestureTypeEnum gesture) => _ = new ActionGesture(Who, gesture, time: Rubbing);
}
