using Game.Characters;
using Game.Effects;

namespace Game.Games.Arcade.BalloonMeadow;

/// <summary>A friend who comes in an air balloon to fetch everybody home. He waits until the child taps the balloon, then they fly away.</summary>
public sealed class AirBalloon : Component, IClick
{
    static readonly Vector3 High = new(5.6f, 7, 2), Low = new(5.6f, -3.6f, 2);

    bool _here, _leaves;

    public BalloonParty Party { get; set; } = null!;
    public Playmate Pilot { get; set; } = null!;

    public override void OnWake() => Object.Position = High;

    public void Come()
    {
        if (_here) return;
        _here = true;
        Object.MoveTo(Low, 4).Ease(Ease.SineOut).Then(() =>
        {
            Pilot.Do("Wave");
            Pilot.Say(Voices.Balloons_Zimble_home);
            Party.Guide.Ask(Pilot, Voices.Balloons_Zimble_home, () => Object);
        });
    }

    public void OnClicked(Touch touch)
    {
        if (_leaves) return;
        _leaves = true;
        Party.AskForBalloons();
        (Object.Get<Speaker>() ?? Object.Add<Speaker>()).PlayOnce(Media.Find<Sound>(Sounds.Whoosh_2));
        Pilot.Do("Clap");
        Object.StopMotion();
        Object.MoveTo(High, 2.6f).Ease(Ease.QuadIn).Then(() =>
        {
            Party.ExitCurrentBlock(Party.GetOutputParameters());
            // When the game doesn't lead on to anything else, he comes again.
            After(5, () =>
            {
                (_here, _leaves) = (false, false);
                Come();
            });
        });
    }
}
