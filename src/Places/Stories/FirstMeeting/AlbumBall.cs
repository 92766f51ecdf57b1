using Game.Characters.Looks;
using Places.Playground;

namespace Places.Stories.FirstMeeting;

/// <summary>Zimble looks for his ball, and everybody else sees where it is. At last it rolls off his head.</summary>
public sealed class AlbumBall : LivingPicture
{
    const float Foot = 0.13f;

    Playmate zimble = null!, zuri = null!, vavo = null!;
    SceneObject ball = null!, all = null!;

    protected override void PutSet(SceneObject all)
    {
        this.all = all;
        Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#8C8FE0"), Color.Of("#FFB9C8"), Color.Of("#FFE2B0")) { SunPlace = new(-7, 6), SunSize = 2.6f, Sun = Color.Of("#FFF6CE") });
        Put("Sunlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.16f, 0.98f, 0.82f), new(34, 40, 0)));
        Dawn.Put(new("Meadow", all));
        var bush = new SceneObject("Bush", all) { LocalPosition = new(-0.72f, 0, 0.42f) };
        FlowerBush.Put(bush);
        var far = Board(all, 12).AddSprite(Pictures.EduBalloon, -4.6f, 3.2f, 10);
        far.Tint = Color.Of("#FF7F9C");
        far.Object.MoveBy(new(0.1f, 0.1f, 0), 2.9f).Ease(Ease.SineBoth).Loop(back: true);
        var near = Board(all, 4.6f);
        foreach (var (picture, x) in new[] { (Pictures.StackingRings, -1.7f), (Pictures.ToyHorse, 5.2f) }) near.AddSprite(picture, x, -3.4f, 30);

        zimble = PutFriend(all, new Zimble(), new(0, 0, -0.25f), size: 1.08f);
        vavo = PutFriend(all, new Vavo(), new(0.68f, 0, 0.3f), turn: 18, size: 0.95f);
        zuri = PutFriend(all, new Zuri(), new(-0.66f, 0, 0), turn: -18, size: 0.92f);
        ball = new("Ball", zimble.Object.Find(Bone.Head)) { LocalPosition = new(0, 0.47f, 0) };
        Playthings.ShowBall(ball);
        ball.Add<Speaker>();
    }

    public override void PlayJoke()
    {
        zimble.Do("Look");
        After(1.2f, RollOff);
        After(2.2f, () => zimble.Do("Laugh"));
        After(2.4f, () => vavo.Do("Laugh"));
        After(1.6f, () => zuri.Do("Clap"));
    }

    /// <summary>It falls before his feet, hops twice, and rolls a little.</summary>
    void RollOff()
    {
        ball.MoveUnder(all);
        var from = ball.LocalPosition;
        ball.Value(0, 3, 1.8f, way =>
        {
            var hop = way < 1 ? Calc.Lerp(from.Y, Foot, way * way) : Foot + (way < 2 ? 1.4f : 0.5f) * (way % 1) * (1 - way % 1);
            (ball.LocalPosition, ball.LocalAngles) = (new(from.X + way * 0.13f, hop, from.Z - MathF.Min(way * 2.5f, 1) * 0.45f), new(0, 0, -way * 90));
        }).Ease(Ease.Linear);
        foreach (var (at, loud) in new[] { (0.6f, 0.9f), (1.2f, 0.6f), (1.8f, 0.3f) }) After(at, () => ball.PlayOnce(Sounds.Boing_3, loud));
    }
}
