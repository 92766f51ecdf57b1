using Game.Ui.Progress;

namespace Places.Showrooms.WashingDay;

/// <summary>Each press blows some air into a balloon, until it bursts. The ring around it shows how full it is.</summary>
public sealed class BalloonPump : Component, IProgress
{
    const float Breath = 0.2f, Full = 2.4f;

    float air;

    public ZoomEffect Balloon { get; set; } = null!;
    public ProgressBarRadial Ring { get; set; } = null!;

    public float GetProgress() => Calc.InverseLerp(1, Full, Balloon.Object.LocalScale.X);

    public void Press()
    {
        Say(Sounds.Squeak_1);
        if ((air += Breath) < 1.01f) Balloon.ScaleTo(new(Calc.Lerp(1, Full, air)), 3);
        else
        {
            air = 0;
            Say(Sounds.Pop_6);
            Balloon.Cancel();
            Balloon.Object.LocalScale = default;
            // The next balloon appears.
            Balloon.ScaleTo(Vector3.One, 2);
        }
    }

    public override void OnFrame() => Ring.SetProgress(GetProgress());

    void Say(string sound) => Object.PlayOnce(sound);
}
