using Game.Characters;
using Game.Effects;

namespace Game.Games.Arcade.BalloonMeadow;

/// <summary>Opens after a tap, lets some balloons out and the friend in. It shows a child who doesn't find the door where to tap.</summary>
public sealed class HillDoor : Component, IClick
{
    const float Patience = 9;
    static readonly Vector3 Threshold = new(2.9f, -3.9f, 4);

    bool _open;
    float _waited = 4;
    SceneObject? _hand;

    public Playmate Friend { get; set; } = null!;

    public override void OnStart() => After(0.7f, () =>
    {
        Friend.Do("Wave");
        Friend.Say(Voices.Balloons_Zimble_door);
    });

    public override void OnFrame()
    {
        _waited = _open || Hands.Held ? 0 : _waited + Clock.Delta;
        if (_waited >= Patience && _hand is null) ShowTheWay();
        else if (_waited < Patience && _hand is not null) StopShowing();
    }

    void ShowTheWay()
    {
        Friend.PointAt(Object.Position + new Vector3(1.5f, 2.4f, -2));
        Friend.Say(Voices.Balloons_Zimble_knock);
        _hand = Countryside.Show(Pictures.HintHand, new(4, -2.3f, 0), 20);
        _hand.Position = _hand.Position with { Z = -3 };
        _hand.MoveBy(new(-0.3f, 0.35f, 0), 0.45f).Ease(Ease.SineBoth).Loop(back: true);
        Hint.Show(Object);
    }

    void StopShowing()
    {
        _hand?.Destroy();
        _hand = null;
        Hint.Hide();
        Friend.Rest();
    }

    public void OnClicked(Touch touch)
    {
        if (!_open) StartRoutine(GoThrough());
    }

    IEnumerator<Wait> GoThrough()
    {
        _open = true;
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

    void LetOut(int number)
    {
        var balloon = Countryside.Show(Balloon.Colors[number], Threshold + new Vector3(0, 1, 0), 4, 0.2f);
        var away = new Vector3(World.Looks.Float(-6, 5), 12, 0);
        balloon.ScaleTo(0.8f, 0.6f).Ease(Ease.BackOut).Delay(number * 0.1f);
        balloon.MoveBy(away, 3.5f).Ease(Ease.SineBoth).Delay(number * 0.1f).Then(() => balloon.Destroy());
    }

    void Sound(string name) => (Object.Get<Speaker>() ?? Object.Add<Speaker>()).PlayOnce(Media.Find<Sound>(name));

    public override void OnDestroyed() => Hint.Hide();
}
