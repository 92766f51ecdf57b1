using Game.Play.Kit;

namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>A trolley with three shelves at the right edge. The variants of a part lie on it, and at the end it rolls away.</summary>
sealed class PartTrolley
{
    /// <summary>Of its picture: above it the parents' button has its corner.</summary>
    const float Size = 0.9f;
    /// <summary>What fits on a shelf.</summary>
    public static readonly Vector2 Room = new Vector2(2.8f, 2.05f) * Size;
    const int Order = 50;
    const float Width = 3.7f * Size, Shelf = 2.86f * Size, Part = 2.4f * Size;

    public PuzzleGame_itemsPanelElemsAnim Back { get; }
    public PuzzleGame_itemsPanelElemsAnim Items { get; }
    public EduItemsPanelView Panel { get; }

    public PartTrolley(SceneObject board, float edge)
    {
        var place = new Vector3(edge - Width / 2, -0.52f, -0.1f);
        Back = new SceneObject("Trolley", board) { LocalPosition = place }.Add<PuzzleGame_itemsPanelElemsAnim>(a =>
            (a.hideOffcet, a.source, a.moveClip) = (Width + 0.4f, a.Object.Add<Speaker>(), Media.Find<Sound>(Sounds.TrolleyRoll)));
        var shelves = Back.Object.AddSprite(Pictures.PartTrolley, 0, 0, Order).Object;
        shelves.LocalScale = new(Size);
        shelves.Add<BoxShape>();
        shelves.Add<Springy>(s => (s.Sound, s.Give) = (Media.Find<Sound>(Sounds.Knock_3), 0.02f));
        Items = new SceneObject("TrolleyItems", board) { LocalPosition = place + new Vector3(0, 0, -0.1f) }.Add<PuzzleGame_itemsPanelElemsAnim>(a => a.hideOffcet = Width + 0.4f);
        var top = new SceneObject("Top", Items.Object) { LocalPosition = new(0, 4.24f * Size, 0) };
        Panel = Items.Object.Add<EduItemsPanelView>(p =>
        {
            p.pivot = top;
            p.elemHeight = Part;
            p.spacing = Shelf - Part;
            p.placeInstant = false;
            p.forceDisableBtns = true;
        });
    }
}
