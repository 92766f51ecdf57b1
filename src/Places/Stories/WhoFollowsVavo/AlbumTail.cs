using Game.Characters.Looks;

namespace Places.Stories.WhoFollowsVavo;

/// <summary>Something green sticks out of the hole. It waves, and then its owner looks out, too.</summary>
public sealed class AlbumTail : LivingPicture
{
    static readonly Vector3 Hole = new(0.05f, 0, -0.15f);
    /// <summary>As seen from the hole: how he hides in it, how far he comes up, and where the tip of his tail is.</summary>
    static readonly Vector3 Hidden = new(-0.05f, -1.3f, 0.1f), Up = new(-0.16f, -0.5f, 0.1f), Tip = new(0.26f, 0.62f, 0), Rim = new(0.2f, 0.1f, 0);

    Playmate vavo = null!, zimble = null!, zuri = null!;
    LongTail tail = null!;
    DugHole hole = null!;

    public override float JokeTime => 5;

    protected override void PutSet(SceneObject all)
    {
        Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#3E8FE6"), Color.Of("#9AD0F2"), Color.Of("#FFE7B8")) { SunPlace = new(6, 9), SunSize = 2.4f, Sun = Color.Of("#FFF1B4") });
        Put("Sunlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.18f, 1.02f, 0.8f), new(38, 52, 0)));
        var meadow = new SceneObject("Meadow", all);
        Outdoors.Land(meadow);
        foreach (var tuft in meadow.Find("Grass")!.Children.Where(tuft => Vector3.Distance(tuft.LocalPosition, Hole) < 0.55f).ToArray()) tuft.Destroy();
        hole = new SceneObject("Hole", all) { LocalPosition = Hole }.Add<DugHole>();

        vavo = PutFriend(all, new Vavo(), Hole + Hidden);
        vavo.Object.Get<Shadow>()!.Enabled = false;
        zimble = PutFriend(all, new Zimble(), new(-0.7f, 0, 0), turn: -28);
        zuri = PutFriend(all, new Zuri(), new(0.78f, 0, 0.05f), turn: 26);
        new SceneObject("Tree", all) { LocalPosition = new(-0.75f, -0.05f, 1.9f), LocalScale = new(1.15f) }.Add<Model>(m => (m.Mesh, m.Material) = (RoundTree.Form("#B6EA72", "#6CC257", 0.9f), new() { Name = "Tree", Ink = 5, Gloss = 0.1f }));
        var crown = Board(all, 6);
        foreach (var (picture, x, y) in new[] { (Pictures.EduBranch, -4.4f, 2.5f), (Pictures.Woodpecker, -4.3f, 2.5f), (Pictures.Nest, -0.8f, 2.9f) }) crown.AddSprite(picture, x, y, 10);
        foreach (var (picture, x, y, seconds) in new[] { (Pictures.ButterflyGold, 4.3f, 3.4f, 0.31f), (Pictures.ButterflyBlue, 1.1f, 1.2f, 0.27f), (Pictures.ButterflyBlue, 5.9f, 1, 0.35f) })
        {
            var butterfly = crown.AddSprite(picture, x, y, 20).Object;
            butterfly.LocalScale = new(1.4f);
            butterfly.ScaleTo(new Vector3(0.8f, 1.4f, 1), seconds).Ease(Ease.SineBoth).Loop(back: true);
        }
        foreach (var (x, petal, deep) in new[] { (-0.98f, "#FF9EC0", "#F0628F"), (0.62f, "#FFFFFF", "#FFD04A"), (0.98f, "#C3A6F7", "#9069DE") })
            new SceneObject("Flower", all) { LocalPosition = new(x, -0.03f, -0.7f) }.Add<SingingFlower>(f => (f.Petal, f.Deep, f.Tall, f.Tone) = (Color.Of(petal), Color.Of(deep), 0.17f, 2));
        tail = vavo.Object.Add<LongTail>(t => (t.Goal, t.Past) = (all.ToWorld(Hole + Tip), all.ToWorld(Hole + Rim)));
        After(0.1f, () =>
        {
            hole.Finish();
            Wave(0.05f, 2.4f);
        });
    }

    /// <summary>From side to side.</summary>
    void Wave(float wide, float seconds) => vavo.Object.Value(0, MathF.Tau, seconds, way =>
    {
        if (tail.Goal is not null) tail.Goal = vavo.Object.Parent!.ToWorld(Hole + Tip + new Vector3(MathF.Sin(way) * wide, 0, 0));
    }).Ease(Ease.Linear).Loop();

    public override void PlayJoke()
    {
        Wave(0.16f, 0.5f);
        zimble.Do("Wave");
        After(1.8f, () =>
        {
            vavo.Object.MoveTo(Hole + Up, 0.5f, local: true).Ease(Ease.BackOut);
            vavo.Giggle();
        });
        After(2.3f, () => zimble.Do("Laugh"));
        After(2.5f, () => zuri.Do("Clap"));
    }
}
