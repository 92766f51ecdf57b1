using Game.Effects;

namespace Game.Edu.Places;

/// <summary>The animals step onto a stage one by one, each with a voice more. When the board has counted all of them in, they sing.</summary>
sealed class Choir : Seats
{
    /// <summary>Seconds until the last one stands on his drum, and from one voice to the next.</summary>
    const float Gather = 1.2f, Beat = 0.18f;

    readonly List<SceneObject> singers = [];
    ParticleSource notes = null!;

    protected override string Seat => Pictures.EduMat;
    protected override string Steps => Pictures.EduStairs;
    protected override float Above => 0.95f;
    public override Action<SceneObject>? Scenery => Sceneries.Town;
    public override SkyLook Sky => SkyLook.Evening with { SunPlace = new(-12, 5) };
    public override Color Sun => new(1.04f, 0.86f, 0.78f);
    public override Color Air => new(0.58f, 0.52f, 0.7f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.TownLoop, 0.16f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Zuri;

    public override void DressTarget(SceneObject slot, int number)
    {
        base.DressTarget(slot, number);
        var stage = slot.Find("Fence")!.Get<Sprite>()!;
        (stage.Picture, stage.DrawnSize) = (Media.Find<Picture>(Pictures.EduStage), new(8.2f, 7.4f));
        slot.Find("Sign")!.LocalPosition = new(-3.7f, 4.3f, 0);
        notes = new SceneObject("Notes", slot).Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Shape, p.Speed) = (false, Media.Find<Picture>(Pictures.EduNote), EmitShape.Fan(70, 2.4f), (1.6f, 2.6f));
            (p.Life, p.Size, p.Angle, p.Order) = ((1.4f, 2), (0.6f, 0.9f), (-20, 20), SlotMaker.Panel);
            (p.Colors, p.ColorOverLife) = (Recipes.Party, Gradient.Of("#FFFFFF #FFFFFF #FFFFFF00"));
        });
    }

    /// <summary>The round ends with their song.</summary>
    public override float Moment(SceneObject item) => Rules.RoundIsDone ? Gather + singers.Count * Beat + 0.4f : 0;

    public override void Right(SceneObject item, SceneObject? target)
    {
        base.Right(item, target);
        singers.Add(item);
        notes.Emit(singers.Count);
        if (Rules.RoundIsDone) item.GetBelow<EduCounted>()!.StartRoutine(Sing());
    }

    /// <summary>Once up the scale, in the order in which they have come.</summary>
    IEnumerator<Wait> Sing()
    {
        yield return Wait.Seconds(Gather);
        foreach (var (i, singer) in singers.Index())
        {
            singer.GetBelow<EduCounted>()!.Show(i + 1);
            notes.Emit(2);
            yield return Wait.Seconds(Beat);
        }
    }

    public override void NewThings()
    {
        base.NewThings();
        singers.Clear();
    }
}
