/*
 * Plays the part of a reward video with a dancing toy instead of a recording. Create builds the
 * screen, Move adds the frame and drops it in from above, and PlayRewardVideo puts the dance
 * inside and reports the end after six seconds.
 */
using Game.Ui.Result.Bonuses;
using Game.Video;

namespace Places.Showrooms.Feasts;

/// <summary>A "film" of some seconds in a golden frame: the robot dances.</summary>
sealed class StandInFilm : RewardScreenVideoController
{
    const float Length = 6;

    public static SceneObject Create()
    {
        var screen = new SceneObject("Film");
        screen.Add<Box>(b => b.Size = default);
        screen.Add<StandInFilm>();
        return screen;
    }

    public override void Move()
    {
        var frame = Object.AddImage(Pictures.ResultFrame);
        (frame.Filling, frame.Box.Size) = (Filling.Sliced, new(680, 480));
        Object.LocalPosition = new(0, 700, 0);
        Object.MoveTo(default, 0.8f, local: true).Ease(Ease.BackOut);
    }

    public override IEnumerator<Wait> PlayRewardVideo()
    {
        var film = ToyDance.Create();
        film.MoveUnder(Object, keepWorld: false);
        film.LocalScale = new(0.72f);
        // The routine itself ends at once; the timer sends the completion later. Whoever waits for
        // the end of the film must listen for VideoComplete and not for the end of this routine.
        After(Length, () => VideoComplete.Send());
        yield break;
    }

    public override void StopRewardVideo() { }
}
