namespace Places.Stories.NumberBoxes;

/// <summary>A box that comes down from above. A tap opens it, its content stays, and the empty box goes up again. 0 lets it come, 1 sends it away.</summary>
public sealed class NumbersBoxController : Component, INodeActivated
{
    const float Above = 4;

    Vector3 home;
    bool isOpening, isHiding;

    public int number { get; set; }
    /// <summary>The closed box, which the child taps.</summary>
    public SceneObject box { get; set; } = null!;
    /// <summary>What is written on it, by its number.</summary>
    public IReadOnlyList<Picture?> boxSkins { get; set; } = [];
    /// <summary>The first one belongs to the number 1.</summary>
    public IReadOnlyList<SceneObject> contentObjects { get; set; } = [];
    /// <summary>Is seen when the box opens.</summary>
    public SceneObject spawnPosition { get; set; } = null!;
    public Animator animator { get; set; } = null!;
    public SceneObject effect { get; set; } = null!;

    /// <summary>Its content is there.</summary>
    public bool Opened => spawnPosition.Active;

    public override void OnWake() => home = Object.Position;
    public override void OnStart() => SetNumber(number);

    public void SetNumber(int n)
    {
        contentObjects[n - 1].Active = true;
        box.Find("Number")!.Get<Sprite>()!.Picture = boxSkins[n];
    }

    public void Init(float num)
    {
        if (num == 0)
        {
            Object.Active = true;
            Listen(true);
            StartRoutine(DropIn());
        }
        else if (num == 1)
        {
            Listen(false);
            if (!isOpening && !isHiding && Object.Active) StartRoutine(Hide());
        }
    }

    /// <summary>Somebody opens it, if nobody has done so.</summary>
    public void Open()
    {
        if (isOpening || Opened) return;
        Listen(false);
        StartRoutine(Opens());
    }

    void Listen(bool on)
    {
        box.Get<InteractableObject>()!.OnInteractableInput -= Hear;
        if (on) box.Get<InteractableObject>()!.OnInteractableInput += Hear;
    }

    void Hear(InputType type, InteractableObject sender)
    {
        if (type == InputType.Click) Open();
    }

    IEnumerator<Wait> DropIn()
    {
        Object.Position = home + new Vector3(0, Above, 0);
        Object.MoveTo(home, 1).Ease(Ease.ExpoOut);
        yield return Wait.Seconds(1.1f);
    }

    IEnumerator<Wait> Opens()
    {
        Object.Get<Speaker>()?.Play();
        isOpening = true;
        animator.Fire("open");
        yield return Wait.Seconds(0.8f);
        effect.Active = true;
        effect.Get<ParticleSource>()?.Play();
        yield return Wait.Seconds(0.1f);
        (box.Active, spawnPosition.Active) = (false, true);
        yield return Wait.Seconds(0.5f);
        isOpening = false;
        if (!isHiding) StartRoutine(Hide());
    }

    IEnumerator<Wait> Hide()
    {
        isHiding = true;
        Object.MoveY(Object.Position.Y + Above, 1).Ease(Ease.BackIn);
        yield return Wait.Seconds(1.5f);
        Object.Active = isHiding = false;
    }
}
