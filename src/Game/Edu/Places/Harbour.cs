namespace Game.Edu.Places;

/// <summary>A ship waits with a number on its sail. Each right family goes on board, a head for each porthole, and then the ship leaves.</summary>
sealed class Harbour : EduPlace
{
    const int Portholes = 10;

    EduBaseGameController rules = null!;
    SceneObject ship = null!, sail = null!;
    int aboard;

    public override SkyLook Sky => SkyLook.Day with { SunPlace = new(15, 12) };
    public override Action<SceneObject>? Scenery => Sceneries.Sea;
    public override Color Sun => new(1.05f, 1.02f, 0.94f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.SurfLoop, 0.14f), (Sounds.GullsLoop, 0.16f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Vavo;

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        this.rules = rules;
        ship = board.Object.Decorate(Pictures.EduShip, 0, 2.15f, 7.4f, 1).Object;
        ship.LocalScale = new(0.86f);
        ship.Sways(1.2f, 2.4f);
    }

    /// <summary>The number stands on the sail.</summary>
    public override void DressTarget(SceneObject slot, int number)
    {
        sail = slot;
        slot.Get<EduChangableBackgroudElement>()!.quadBack!.LocalScale = default;
        slot.LocalPosition = new(0, 2.95f, 0);
        slot.Shown().LocalScale *= 0.8f;
    }

    public override void Right(SceneObject item, SceneObject? target)
    {
        if (aboard == Portholes || rules.LastAnswer?.view?.contentId is not { } kind || Template.Named(EduResourceLoader.GetResourceKey(kind)) is not { } template) return;
        var passenger = template.Create(ship);
        (passenger.LocalPosition, passenger.LocalScale) = (new((aboard - (Portholes - 1) / 2f) * 0.56f, -1.5f, 0), default);
        passenger.SetOrder(3);
        passenger.ScaleTo(0.24f, 0.6f).Delay(1).Ease(Ease.BackOut);
        if (++aboard < Portholes) return;
        foreach (var part in new[] { ship, sail }) part.MoveBy(new(16, 0, 0), 4).Delay(2).Ease(Ease.SineIn);
    }
}
