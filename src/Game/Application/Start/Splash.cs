namespace Game.Application.Start;

/// <summary>The first picture: it fades in, stays and fades out, and then the next scene takes its place. A tap ends the present phase.</summary>
public sealed class Splash : Component
{
    const int FadeIn = 0, Hold = 1, FadeOut = 2, Leave = 3;

    /// <summary>Without a picture the next scene comes at once.</summary>
    public Image? splashTexture { get; set; }
    /// <summary>Seconds of each fade.</summary>
    public float animationTime { get; set; } = 1;
    public float stayTime { get; set; } = 2;
    /// <summary>The picture's opacity when the fade-in begins.</summary>
    public float FirstOpacity { get; set; }
    public string Next { get; set; } = "";

    int state;
    double stateTime;
    Color color;
    bool gone;

    public override void OnStart()
    {
        Clock.Scale = 1;
        if (splashTexture is null)
        {
            LoadNext();
            return;
        }
        color = splashTexture.Tint.Fade(FirstOpacity);
        splashTexture.Tint = color;
        stateTime = Clock.Now + animationTime;
    }

    public override void OnFrame()
    {
        if (gone) return;
        if (Hands.Down) state = Math.Min(state + 1, Leave);
        if (Clock.Now <= stateTime)
        {
            // The states count from 0: it fades in, stays, fades out, and after one more tap fades out twice as fast.
            color = color.Fade(Calc.Clamp01(color.A + Clock.Delta / animationTime * (1 - state)));
            splashTexture!.Tint = color;
            return;
        }
        switch (state)
        {
            case FadeIn: (state, stateTime) = (Hold, Clock.Now + stayTime); break;
            case Hold: (state, stateTime) = (FadeOut, Clock.Now + animationTime); break;
            case FadeOut: state = Leave; break;
            default: LoadNext(); break;
        }
    }

    void LoadNext()
    {
        gone = true;
        Scenes.Replace(Next);
    }
}
