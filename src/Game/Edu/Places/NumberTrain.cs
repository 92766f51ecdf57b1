using Game.Effects;
using Game.Sets;

namespace Game.Edu.Places;

/// <summary>Five wagons full of animals want their numbers. When each has its own, Zuri whistles and the train leaves.</summary>
sealed class NumberTrain : EduPlace
{
    /// <summary>The engine is as long as so many wagons, and the train may begin so far to the left of the play area.</summary>
    const float Engine = 1.25f, Left = 1.7f;
    const float Journey = 2;

    public override Action<SceneObject>? Scenery => Sceneries.Forest;
    public override SkyLook Sky => SkyLook.Candy with { SunPlace = new(12, 10) };
    public override Color Sun => new(1.06f, 0.96f, 0.94f);
    public override Color Air => new(0.68f, 0.6f, 0.7f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.ForestLoop, 0.2f)];
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Faces"];

    public override void DressTarget(SceneObject slot, int number)
    {
        slot.Decorate(Pictures.EduWagonFrame, 0, -0.06f, 1.8f, SlotMaker.Back + 1);
        slot.Find("Match")!.LocalPosition = new(0, -1.06f, 0);
        Rolls.Put(slot, Journey, fromRight: true);
    }

    public override void DressItem(SceneObject slot, int number) => Rolls.PutAway(slot, Journey);

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        (board.showAnimTime, board.hideAnimTime) = (Journey, Journey);
        var wagons = board.Targets[0].Parent!;
        // The engine needs room before them. Above the host's shoulder there is some left.
        var length = board.Targets.Length + Engine;
        const float apart = 1.76f;
        var step = board.Targets.Align(apart, (PlayArea.Width / PlayArea.Scale + Left) * board.Targets.Length / length, most: 1.65f);
        // The row will be as large as this when the wagons have come.
        (wagons.LocalPosition, wagons.LocalScale) = (wagons.LocalPosition with { X = -(Left + Engine * step) / 2 }, new(step / apart));

        PutRails(wagons);
        var engine = wagons.Decorate(Pictures.EduEngine, 5.35f, -0.39f, 1.9f, SlotMaker.Back + 1).Object;
        Driver.Zuri.Sit(engine, new(-0.48f, 0.07f), SlotMaker.Back + 2, 0.36f);
        new SceneObject("Smoke", engine) { LocalPosition = new(0.43f, 0.75f, 0), LocalScale = new(0.45f) }.Add<ParticleSource>(p =>
        {
            Recipes.Smoke(p);
            (p.Rate, p.Order) = (2.5f, SlotMaker.Back);
        });
        var (comes, goes) = (engine.Add<Rolls>(r => (r.Time, r.FromRight) = (Journey, true)), engine.Add<Rolls>(r => (r.Time, r.Away) = (Journey, true)));
        var whistle = engine.Add<Speaker>();
        var place = engine.LocalPosition;
        rules.OnRoundStart += _ =>
        {
            engine.LocalPosition = place;
            comes.StartAnim();
        };
        rules.OnRoundEnd += _ =>
        {
            goes.StartAnim();
            whistle.PlayOnce(Media.Find<Sound>(Sounds.Trumpet));
        };
    }

    /// <summary>They lie behind the host, who stands close to the last wagon on a narrow screen: twice as far away, and twice as large.</summary>
    static void PutRails(SceneObject wagons)
    {
        const float size = 0.71f, further = 2;
        var rails = wagons.Decorate(Pictures.EduRails, 0, -1.49f, size, 2);
        (rails.Filling, rails.DrawnSize) = (Filling.Tiled, rails.Picture!.Size with { X = 40 });
        var eye = Camera.Main!.Object.Position;
        (rails.Object.Position, rails.Object.LocalScale) = (eye + (rails.Object.Position - eye) * further, new(size * further));
    }

    /// <summary>The number becomes the wagon's plate.</summary>
    public override void Right(SceneObject item, SceneObject? target) => item.ScaleTo(0.5f, 0.7f);
}
