using Game.Effects;

namespace Game.Edu.Places;

/// <summary>Sunset at the lake. The stones of the right tower ring one after the other and glow, and the flamingos dance to it.</summary>
sealed class SingingStones : EduPlace
{
    static readonly Color Shine = Color.Of("#FFF3B0");

    readonly List<SceneObject> flamingos = [];
    EduLayoutBase board = null!;
    ParticleSource notes = null!;

    public override SkyLook Sky => SkyLook.Evening with { SunPlace = new(6.2f, 5), SunSize = 4.2f };
    public override Color Sun => new(1.02f, 0.68f, 0.56f);
    public override Color Air => new(0.58f, 0.44f, 0.66f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.FrogsLoop, 0.14f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Vavo;
    /// <summary>All of them are heard.</summary>
    public override float Moment(SceneObject item) => item.AllBelow<EduCounted>().Count * EduCounted.Beat + 0.8f;

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        this.board = board;
        notes = new SceneObject("Notes", board.Object).Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Note);
            p.Colors = Recipes.Party;
            p.PlaysItself = false;
            p.Life = (1.3f, 1.7f);
            p.Shape = EmitShape.Fan(50);
            p.Speed = (1.6f, 2.4f);
            p.Size = (0.9f, 1.1f);
            p.SizeOverLife = Curve.Smooth((0, 0), (0.15f, 1.2f), (0.7f, 1), (1, 0));
            p.Sway = 0.4f;
            p.Angle = (-15, 15);
            p.Order = SlotMaker.Things + 4;
        });
        foreach (var (x, y, width) in new[] { (-0.75f, -1.5f, 1.35f), (0.7f, -1.85f, 1.6f) })
        {
            var bird = board.Object.Decorate(Pictures.EduFlamingo, x, y, width, 2);
            bird.FlipX = x > 0;
            flamingos.Add(bird.Object.Sways(2, 1.8f));
        }
    }

    public override void DressItem(SceneObject slot, int number) => slot.Decorate(Pictures.EduPlinth, 0, -2.75f, 4.4f, SlotMaker.Back);

    public override void Right(SceneObject item, SceneObject? target) => board.StartRoutine(Ring(item.AllBelow<EduCounted>()));

    IEnumerator<Wait> Ring(IReadOnlyList<EduCounted> stones)
    {
        foreach (var (i, stone) in stones.Index())
        {
            var picture = stone.Object.Get<Sprite>()!;
            picture.BlendColor = Shine;
            stone.Object.Value(0.85f, 0, 0.7f, share => picture.Blend = share).Ease(Ease.QuadIn);
            notes.Emit(1, stone.Object.Position);
            flamingos[i % 2].PunchMove(new(0, 0.35f, 0), 0.5f);
            yield return Wait.Seconds(EduCounted.Beat);
        }
    }
}
