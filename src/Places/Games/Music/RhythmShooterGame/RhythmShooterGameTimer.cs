using Game.Ui.Numbers;

namespace Places.Games.Music.RhythmShooterGame;

/// <summary>Counts the seconds of a try.</summary>
public sealed class RhythmShooterGameTimer : Component
{
    Delayed? seconds;

    public int targetGameTime { get; private set; } = 20;
    public int currentGameTime { get; private set; }
    public NumberImageTimer timerView { get; set; } = null!;
    public Signal TargetTimeComplete { get; set; } = new();

    public void SetTargetTime(int seconds) => targetGameTime = seconds;

    public void SetActiveSelf(bool on)
    {
        if (on) timerView.SetTimeLeft(targetGameTime - currentGameTime);
        // It has two faces, and shows one of them.
        else timerView.Object.Active = timerView.Plain!.Object.Active = false;
    }

    public void StartTimer(float length)
    {
        SetTargetTime((int)length);
        StartTimer();
    }

    public void StartTimer()
    {
        StopTimer();
        timerView.SetTimeLeft(targetGameTime - currentGameTime);
        seconds = After(1, Count, every: 1);
    }

    void Count()
    {
        currentGameTime++;
        timerView.SetTimeLeft(targetGameTime - currentGameTime);
        if (currentGameTime < targetGameTime) return;
        StopTimer();
        TargetTimeComplete.Send();
    }

    public void StopTimer()
    {
        seconds?.Cancel();
        seconds = null;
    }

    public void Reset()
    {
        currentGameTime = 0;
        timerView.Reset();
    }

    public void RestartTimer()
    {
        StopTimer();
        Reset();
        StartTimer();
    }
}
