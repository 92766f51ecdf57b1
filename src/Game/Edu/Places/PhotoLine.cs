namespace Game.Edu.Places;

/// <summary>Zuri has hung up her photographs of animals. Those on the right one are alive: they call and jump, and the camera takes them once more.</summary>
sealed class PhotoLine : EduPlace
{
    /// <summary>The middle of the photographs.</summary>
    const float High = 0.8f;
    const string Wood = "#8A5A3C";
    static readonly string[] Pegs = ["#FF8F7A", "#FFD052", "#8AD67A", "#7CC8F5", "#C9A0F5"];

    EduLayoutBase board = null!;
    SceneObject camera = null!;
    Sprite flash = null!;

    public override Action<SceneObject>? Scenery => Sceneries.House;
    public override SkyLook Sky => SkyLook.Day with { Top = Color.Of("#58B3C9"), Middle = Color.Of("#BFE5C9"), Horizon = Color.Of("#FFF3C4"), SunSize = 0, Cloud = Color.Of("#FFF9E8") };
    public override Color Sun => new(1.1f, 0.98f, 0.76f);
    public override Color Air => new(0.66f, 0.6f, 0.56f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.BeesLoop, 0.16f), (Sounds.GarageMorningBirds, 0.08f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Zuri;
    public override float Moment(SceneObject item) => item.AllBelow<EduCounted>().Count * EduCounted.Beat + 1;

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        this.board = board;
        board.Items[0].Parent!.LocalPosition = new(0, High, 0);
        board.Items.Align(1.76f, PlayArea.Width / PlayArea.Scale, most: 1.65f);
        var line = new HangingLine(-7.1f, 7.2f, High + 1.55f, Sag: 0.35f);
        line.Put(board.Object, SlotMaker.Back, Wood);
        foreach (var x in new[] { line.Left, line.Right })
            new SceneObject("Post", board.Object).Add<Line>(l =>
            {
                l.Own = true;
                l.Width = 0.2f * board.Object.WorldScale.X;
                l.Tint = Color.Of(Wood);
                l.Order = SlotMaker.Back;
                l.Points = [new(x, line.Ends + 0.3f, 0), new(x, -1.6f, 0)];
            });
        camera = board.Object.Decorate(Pictures.EduTripod, 4.4f, -3.3f, 2.3f, SlotMaker.Back).Object;
        flash = camera.Decorate(Pictures.Glow, 0.55f, 1.2f, 11, SlotMaker.Things + 8);
        (flash.Tint, flash.Glow) = (Color.Clear, 0.5f);
    }

    public override void DressItem(SceneObject slot, int number)
    {
        var (plate, photo) = (slot.Get<EduUniversalCard_compact>()!.quadBackgroundObj!.Get<Sprite>()!, Media.Find<Picture>(Pictures.EduPhoto)!);
        (plate.Picture, plate.DrawnSize, plate.Filling) = (photo, photo.Size * (1.7f / photo.Size.X), Filling.Stretched);
        plate.Object.LocalPosition = new(0, -0.12f, 0);
        slot.Decorate(Pictures.EduPeg, 0, 0.86f, 0.17f, SlotMaker.Things + 1).Tint = Color.Of(Pegs[number % Pegs.Length]);
    }

    public override void Right(SceneObject item, SceneObject? target)
    {
        camera.Punch(0.12f, 0.5f);
        flash.Tint = Color.White;
        flash.Object.FadeTo(0, 0.6f);
        camera.PlayOnce(Sounds.SwitchOn);
        item.PunchTurn(new(0, 0, 10), 1.4f);
    }
}
