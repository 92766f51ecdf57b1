namespace Game.Parents;

/// <summary>A button that needs two taps, so that a child who meets it by chance goes on playing: the first one only makes it big for a while.</summary>
public sealed class UIMenuButton : Component
{
    const float timeToResetMax = 3, Beat = 0.3f;

    float timeToReset;
    bool waitingReset;
    Routine? showing;

    public Button button1 { get; set; } = null!;
    public Button button2 { get; set; } = null!;
    /// <summary>Swells in place of the small button.</summary>
    public SceneObject bump1 { get; set; } = null!;
    /// <summary>Pops out of that one, with the second button.</summary>
    public SceneObject bump2 { get; set; } = null!;

    public Signal onClick { get; set; } = new();

    public override void OnStart()
    {
        ResetButton();
        button1.Clicked += _ => ButtonClicked();
        button2.Clicked += _ => ButtonClicked2();
    }

    void ButtonClicked()
    {
        showing?.Stop();
        showing = StartRoutine(ShowButtons());
        (waitingReset, timeToReset) = (true, timeToResetMax);
    }

    void ButtonClicked2() => onClick.Send();

    IEnumerator<Wait> ShowButtons()
    {
        button1.Object.Active = false;
        bump1.Active = true;
        bump1.LocalScale = Vector3.One;
        bump1.ScaleTo(1.3f, Beat).Ease(Ease.QuadOut);
        yield return Wait.Seconds(Beat);
        bump2.Active = true;
        bump2.Value(0, 2, Beat, SetBump2Scale).Ease(Ease.ElasticOut);
        yield return Wait.Seconds(Beat);
        // It would shine through.
        bump1.Active = false;
        bump2.Value(2, 1.6f, Beat, SetBump2Scale).Ease(Ease.ElasticOut);
    }

    void SetBump2Scale(float scale) => bump2.LocalScale = new(scale, scale, 1);

    public override void OnFrame()
    {
        if (waitingReset && (timeToReset -= Clock.Delta) <= 0) ResetButton();
    }

    public override void OnDisabled() => ResetButton();

    /// <summary>Back to the small one.</summary>
    public void ResetButton()
    {
        showing?.Stop();
        bump2.StopMotion();
        (button1.Object.Active, bump1.Active, bump2.Active, waitingReset) = (true, false, false, false);
    }
}
