/*
 * Runs the red door from the first request to the friend's return. OnStart lets him wave and ask
 * for a knock, and a tap starts GoThrough, which opens the leaf, releases six balloons, walks him
 * in and asks the Director to leave. If the scene is still there five seconds later, the same
 * routine brings him back and closes the door. While _open is set, further taps do nothing.
 */
using Game.Characters;
using Game.Effects;

namespace Game.Games.Arcade.BalloonMeadow;

/// <summary>Opens after a tap, lets some balloons out and the friend in.</summary>
public sealed class HillDoor : Component, IClick
{
    /// <summary>
    /// Its x and y are those at which DoorHill puts the mound; if the mound moves, this has to move
    /// too.
    /// </summary>
    static readonly Vector3 Threshold = new(2.9f, -3.9f, 4);

    bool _open;

    public Playmate Friend { get; set; } = null!;

    public override void OnStart() => After(0.7f, () =>
    {
        Friend.Do("Wave");
        Friend.Say(Voices.Balloons_Zimble_door);
        // While the door is open the guide gets null instead of a thing to point at.
        Object.Add<Guide>().Ask(Friend, Voices.Balloons_Zimble_knock, () => _open ? null : Object);
    });

    public void OnClicked(Touch touch)
    {
        if (!_open) StartRoutine(GoThrough());
    }

    IEnumerator<Wait> GoThrough()
    {
        _open = true;
        // Kept for the way back, because the walk changes both his place and his size.
        var (home, size) = (Friend.Object.Position, Friend.Object.LocalScale);
        Sound(Sounds.Knock_2);
        Object.PunchTurn(new(0, 0, 2), 0.3f);
        yield return Wait.Seconds(0.25f);

        Sound(Sounds.Show);
        Object.ScaleTo(new Vector3(0.2f, 1, 1), 0.7f).Ease(Ease.BackOut);
        Friend.Do("Hop");
        for (var i = 0; i < 6; i++) LetOut(i);
        yield return Wait.Seconds(0.9f);

        Friend.Object.TurnTo(new(0, 60, 0), 0.25f);
        Friend.Do("Walk");
        Friend.Object.MoveTo(Threshold, 1.1f).Ease(Ease.SineBoth);
        Friend.Object.ScaleTo(2.4f, 1.1f).Ease(Ease.SineBoth);
        yield return Wait.Seconds(1);
        Friend.Rest();
        ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(null);

        // When the door doesn't lead to another place, he comes out again.
        yield return Wait.Seconds(5);
        Friend.Object.TurnTo(new(0, 180, 0), 0.4f);
        Friend.Object.MoveTo(home, 1);
        Friend.Object.ScaleTo(size, 1);
        Object.ScaleTo(1, 0.7f).Ease(Ease.BounceOut).Delay(0.6f);
        _open = false;
    }

    /// <summary>
    /// The number picks the colour and delays the start by a tenth of a second each: number 5
    /// leaves after 0.5 seconds and is destroyed after about 4.
    /// </summary>
    void LetOut(int number)
    {
        var balloon = Countryside.Show(Balloon.Colors[number], Threshold + new Vector3(0, 1, 0), 4, 0.2f);
        var away = new Vector3(World.Looks.Float(-6, 5), 12, 0);
        balloon.ScaleTo(0.8f, 0.6f).Ease(Ease.BackOut).Delay(number * 0.1f);
        balloon.MoveBy(away, 3.5f).Ease(Ease.SineBoth).Delay(number * 0.1f).Then(() => balloon.Destroy());
    }

    void Sound(string name) => (Object.Get<Speaker>() ?? Object.Add<Speaker>()).PlayOnce(Media.Find<Sound>(name));
}
