namespace Places.Games.Arcade.SkyscraperGame;

/// <summary>A beaver who watches the building. He looks about now and then, and does a trick when he is tapped.</summary>
public sealed class SkyScraperBeaverControl : Component, INodeActivated
{
    Animator anim = null!;
    InteractableObject inputControl = null!;
    Routine? animRoutine;
    bool isPlay, canInteract;

    /// <summary>Seconds between two looks.</summary>
    public float animDelay { get; set; } = 4;
    public IReadOnlyList<string> animKeys { get; set; } = ["lookLeft", "lookRight"];
    /// <summary>The numbers of his tricks; the last one doesn't count.</summary>
    public int easterEggNumberMin { get; set; }
    public int easterEggNumberMax { get; set; } = 2;

    public override void OnWake()
    {
        (anim, inputControl) = (Object.Get<Animator>()!, Object.Get<InteractableObject>()!);
        inputControl.OnInteractableInput += OnInput;
        isPlay = true;
        animRoutine = StartRoutine(LookAbout());
    }

    public override void OnDestroyed() => inputControl.OnInteractableInput -= OnInput;

    public void Init(float num) => anim.Fire("jump");

    IEnumerator<Wait> LookAbout()
    {
        while (true)
        {
            yield return Wait.Seconds(animDelay);
            if (isPlay) anim.Fire(World.Looks.Of(animKeys));
            isPlay = canInteract = true;
        }
    }

    void OnInput(InputType type, InteractableObject beaver)
    {
        Log.Info("SSBC: input is here");
        if (type != InputType.Click || !canInteract) return;
        canInteract = isPlay = false;
        animRoutine?.Stop();
        animRoutine = StartRoutine(LookAbout());
        foreach (var look in animKeys) anim.Unfire(look);
        anim.Set("easterEggNumber", World.Looks.Int(easterEggNumberMin, easterEggNumberMax));
        anim.Fire("click");
    }
}
