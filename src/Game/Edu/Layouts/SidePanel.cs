using Game.Effects;

namespace Game.Edu.Layouts;

/// <summary>The panel at the right edge, in which things wait to be dragged out.</summary>
static class SidePanel
{
    /// <summary>How large things are in it.</summary>
    public const float Side = 2.1f;
    const float Slot = 2.3f, Gap = 0.25f, X = 5.6f, Top = 3.5f, Outside = 3.6f;
    /// <summary>Above it the parents' button has its corner.</summary>
    const float Height = -0.3f;

    /// <param name="stays">A thing that is wanted stays where it was dropped. Otherwise it disappears, like food.</param>
    public static SceneObject[] Put(EduDragLayout board, SlotMaker make, int count, bool stays)
    {
        var panel = new SceneObject("Panel", board.Object) { LocalPosition = new(Outside, Height, 0) };
        panel.Add<ItemsPanelMover>(m => m.showOffcet = new(-Outside, 0, 0));
        new SceneObject("Wall", panel) { LocalPosition = new(X, -0.25f, 0) }.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Filling, s.Order) = (Media.Find<Picture>(Pictures.EduCard), new(2.9f, 8.6f), Filling.Sliced, SlotMaker.Panel));
        panel.Add<Speaker>();
        var items = Enumerable.Range(0, count).Select(i => SlotMaker.Movable(make.Put($"Item{i}", new(X, 0), Side, under: panel, order: SlotMaker.Panel + 3))).ToArray();
        var view = panel.Add<EduItemsPanelView>(p =>
        {
            (p.elemHeight, p.spacing, p.placeInstant, p.clickToArrowClip) = (Slot, Gap, true, Media.Find<Sound>(Sounds.Tap));
            p.pivot = new("Pivot", panel) { LocalPosition = new(X, Top, 0) };
            p.elems = [.. items];
            (p.upBtn, p.upBtnView) = Arrow(Pictures.ButtonUp, 4);
            (p.downBtn, p.downBtnView) = Arrow(Pictures.ButtonDown, -4.5f);
            p.hintPlace = p.downBtnView;
            p.Scrolled += NoteStep;
        });
        foreach (var item in items)
        {
            if (stays) item.Add<EduAnimatedCardOnPanel_onlyWrong>(c => (c.panel, c.rightOutlineAnim, c.wrongOutlineAnim) = (view, Flash(item, "#35D94F"), Flash(item, "#FF4A4A")));
            else item.Add<EduAnimatedCardOnPanel>(c => c.panel = view);
        }
        board.updatableGroups.Add(view);
        board.Object.Get<EduHintsBase>()!.itemsPanelView = view;
        return items;

        static EduSingleAnimation_bumpOutline Flash(SceneObject item, string color) =>
            item.Add<EduSingleAnimation_bumpOutline>(f => (f.outlineEffect, f.color) = (item.Get<ShowOutlineEffect>(), Color.Of(color)));

        static void NoteStep(bool up)
        {
            var notes = ServiceLocator.Resolve<EduInjectionService>()?.EduGameplaySaver;
            if (up) notes?.ItemsPanelMoveUp();
            else notes?.ItemsPanelMoveDown();
        }

        (InteractableObject, SceneObject) Arrow(string picture, float y)
        {
            var arrow = panel.AddTouchPicture(picture, X, y, 1.1f, SlotMaker.Panel + 6);
            return (arrow, arrow.Object.Find("Picture")!);
        }
    }
}
