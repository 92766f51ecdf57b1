namespace Game.Edu.Places;

/// <summary>Breakfast at a long table at the lake. Five families wait with their napkins, Zuri brings the dishes.</summary>
sealed class LongTable : EduPlace
{
    public override Action<SceneObject>? Scenery => Sceneries.Room;
    public override SkyLook Sky => SkyLook.Morning with { SunPlace = new(10, 8) };
    public override Color Sun => new(1.06f, 0.96f, 0.84f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.ClockLoop, 0.14f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Zuri;

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        // On a wide screen there is more to be laid.
        var wide = PlayArea.Width / PlayArea.Scale + 0.8f;
        var cloth = board.Object.Decorate(Pictures.EduTable, 0, -1.95f, wide, 1);
        cloth.DrawnSize = new(wide, 5.8f);
    }

    public override void DressItem(SceneObject slot, int number) => Change(slot, Pictures.EduPlate);

    public override void DressTarget(SceneObject slot, int number)
    {
        Change(slot, Pictures.EduNapkin);
        slot.Get<EduMatchableElement_singlePoint>()!.matchPoint!.LocalPosition = new(0, -1.24f, 0);
    }

    /// <summary>The dish stands before its family, and nobody disappears behind it.</summary>
    public override void Right(SceneObject item, SceneObject? target) => item.ScaleTo(0.64f, 0.5f);

    /// <summary>What a slot lies on looks different.</summary>
    static void Change(SceneObject slot, string picture) => slot.Get<EduChangableBackgroudElement>()!.quadBack!.Get<Sprite>()!.Picture = Media.Find<Picture>(picture);
}
