using Game.Input.Pads;
using Game.Ui;

namespace Places.Games.Music.PianoGame;

/// <summary>A sound that the child has played, and when.</summary>
public sealed record PianoSavedSound(float Time, Sound? Clip);

/// <summary>Plays what the child has played. In a game without an end of its own it shows the way out instead.</summary>
public sealed class PianoGamePlayer : Component
{
    PianoGameController game = null!;
    List<PianoSavedSound> sounds = [];
    float currentTime;
    int nextIndex;

    public PadController PlayButton { get; set; } = null!;
    public PadController StopButton { get; set; } = null!;
    public PadController ExitButton { get; set; } = null!;
    public bool isPlaying { get; private set; }
    public bool isHGL { get; private set; }

    public Signal PlayStarted { get; set; } = new();
    public Signal PlayComplete { get; set; } = new();
    public Signal ExitGame { get; set; } = new();

    public override void OnWake() => game = Object.Get<PianoGameController>()!;

    public void EnableReplayMode()
    {
        isHGL = false;
        PlayButton.OnPadClicked += _ => game.PlaySavedSounds(game.GetSavedSounds());
        StopButton.OnPadClicked += _ => Stop();
    }

    public void EnableHGLMode()
    {
        isHGL = true;
        ExitButton.OnPadClicked += _ =>
        {
            ExitButton.Object.Get<UIPulseAnimation>()!.Stop();
            ExitButton.PlayHideEffect();
            ExitButton.Object.Get<BumpEffect>()!.BumpOut();
            ExitGame.Send();
        };
    }

    /// <summary>The way out pops up, and breathes as soon as it has its full size.</summary>
    public void ShowExit()
    {
        ExitButton.Move(PadMoveType.ZoomIn, 0);
        After(1, ExitButton.Object.Get<UIPulseAnimation>()!.Play);
    }

    public void Play(List<PianoSavedSound> sounds)
    {
        if (sounds.Count == 0) return;
        (this.sounds, isPlaying, currentTime, nextIndex) = (sounds, true, 0, 0);
        PlayStarted.Send();
        Change(playing: true);
    }

    /// <summary>As long as the melody has keys; it is silent.</summary>
    public void Play(PianoGamePresetMelody melody) => Play(melody.keys.ConvertAll(static _ => new PianoSavedSound(0, null)));

    public override void OnFrame()
    {
        if (!isPlaying || isHGL) return;
        while (nextIndex < sounds.Count && sounds[nextIndex].Time <= currentTime) game.PlaySound(sounds[nextIndex++].Clip);
        currentTime += Clock.Delta;
        if (nextIndex < sounds.Count) return;
        PlayComplete.Send();
        Stop();
    }

    public void Stop()
    {
        if (!isPlaying) return;
        isPlaying = false;
        game.ReplayStopped();
        if (!isHGL) Change(playing: false);
    }

    void Change(bool playing)
    {
        var (comes, goes) = playing ? (StopButton, PlayButton) : (PlayButton, StopButton);
        goes.Move(PadMoveType.ZoomOut, 0);
        comes.Move(PadMoveType.ZoomIn, 0);
    }
}
