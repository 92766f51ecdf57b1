using Game.Characters.Looks;

namespace Places.Stories.TicklishCloud;

/// <summary>The little cloud still rains on Vavo and on nobody else. At last it snows, as Zuri has promised, and he gets a cap.</summary>
public sealed class AlbumSnow : LivingPicture
{
    static readonly string[] Notes = [Sounds.Flower_1, Sounds.Flower_3, Sounds.Flower_5, Sounds.Flower_4];

    readonly List<ThirstyFlower> flowers = [];
    Playmate vavo = null!, zuri = null!;
    SceneObject cap = null!, cloud = null!;
    CloudFace face = null!;
    Shower shower = null!;
    ParticleSource snow = null!;

    protected override void PutSet(SceneObject all)
    {
        Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#1F8AF0"), Color.Of("#5CBEF9"), Color.Of("#D4F3FF")) { SunPlace = new(-6, 9.4f), SunSize = 2.2f, Sun = Color.Of("#FFF9D0") });
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.14f, 1.07f, 0.9f), new(56, 22, 0)));
        var lawn = NoonGarden.Put(new("Garden", all));
        NoonGarden.Refresh(lawn, 1);
        all.Find("Tree")!.LocalPosition = new(-1.75f, -0.05f, 3.4f);
        all.Find("Watering can")!.LocalPosition = new(-0.98f, -0.03f, -0.35f);
        NoonGarden.Parasol(new("Parasol", all) { LocalPosition = new(0.72f, -0.03f, 0.5f) });
        foreach (var (x, z, petal) in new[] { (0.4f, -0.6f, "#FF7FA8"), (-0.28f, -0.6f, "#FFD257"), (1.12f, -0.3f, "#B78CF2"), (-0.92f, 0.5f, "#FF8A5C") })
        {
            var flower = new SceneObject("Flower", all) { LocalPosition = new(x, -0.03f, z) };
            flowers.Add(flower.Add<ThirstyFlower>(f => (f.Petal, f.Note, f.Tall, f.Side) = (petal, Notes[flowers.Count], 0.31f + flowers.Count / 2 * 0.11f, x < 0 ? -1 : 1)));
        }

        vavo = PutFriend(all, new Vavo(), new(0.08f, 0, 0), turn: 4);
        zuri = PutFriend(all, new Zuri(), new(-0.52f, 0, -0.1f), turn: -16, size: 0.9f);
        PutFriend(all, new Red(), new(0.72f, 0, -0.1f), turn: 14, size: 0.9f);
        var hat = vavo.Object.Find(Bone.Head)!;
        cap = new("Cap", hat) { LocalScale = default };
        foreach (var (x, y, z, size) in new[] { (0f, 0.36f, 0f, 0.17f), (-0.13f, 0.32f, 0.02f, 0.11f), (0.13f, 0.32f, 0.02f, 0.11f), (0.02f, 0.49f, 0, 0.08f) }) cap.Show("Snow", Forms.Ball(size, 22), new(x, y, z), "#FFFFFF", ink: 3, glow: 0.25f);

        cloud = new("Little cloud", all) { LocalPosition = new(0.08f, 1.4f, -0.08f), LocalScale = new(1.15f) };
        cloud.Add<Model>(m => (m.Mesh, m.Material) = (CloudFace.Puff(), new() { Name = "Little cloud", Color = Color.Of("#8E9FDB"), Ink = 3, Gloss = 0, Rim = 0.3f, Glow = 0.25f }));
        face = new SceneObject("Face", cloud) { LocalPosition = new(0, -0.01f, -0.115f) }.Add<CloudFace>();
        shower = new SceneObject("Shower", cloud) { LocalPosition = new(0, -0.09f, 0) }.Add<Shower>(s => s.Ends = 1);
        snow = new SceneObject("Snow", cloud) { LocalPosition = new(0, -0.09f, -0.3f) }.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture) = (false, Media.Find<Picture>(Pictures.Ball));
            (p.Rate, p.Life, p.Shape, p.Speed) = (60, (1.6f, 2.6f), EmitShape.Box(1.5f, 0.04f, 0.1f), (0, 0.1f));
            (p.Pull, p.Drag, p.Sway, p.Size) = (new(0, -1.2f, 0), 2, 0.3f, (0.025f, 0.055f));
        });
        cloud.MoveBy(new(0, 0.03f, 0), 1.5f).Ease(Ease.SineBoth).Loop(back: true);
        After(0.1f, () =>
        {
            face.Show(CloudFace.Mood.Awake);
            shower.On = true;
        });
    }

    public override void PlayJoke()
    {
        face.Show(CloudFace.Mood.Laughing);
        shower.On = false;
        snow.Play();
        cap.ScaleTo(1, 2.2f).Ease(Ease.SineBoth).Delay(0.5f);
        zuri.Do("Clap");
        for (var i = 0; i < flowers.Count; i++) After(1 + i * 0.35f, flowers[i].Drink);
        After(2.4f, () => vavo.Do("Laugh"));
    }
}
