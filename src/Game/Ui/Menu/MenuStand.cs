using Game.Input.Pads;

namespace Game.Ui.Menu;

/// <summary>Puts a menu into a scene: a row of pads along the lower edge, an arrow back, the friend who tells what they are, and the child's energy.</summary>
public static class MenuStand
{
    /// <summary>Room for two rows, and how far the upper one reaches above the screen's lower edge.</summary>
    const float Height = 540, Middle = 284;

    public static readonly string[] MediaFolders = ["Pictures/Pads", "Pictures/Buttons", "Ui/Menu"];

    /// <param name="canvas">Covers the whole screen.</param>
    /// <param name="guide">He stands behind the middle of the row.</param>
    public static MenuSceneController Put(SceneObject canvas, CharacterAnimationController guide)
    {
        var view = new SceneObject("Menu", canvas) { Active = false };
        view.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Anchored, b.Extra) = (new(0, 0), new(1, 0), new(0, Middle), new(0, Height)));
        // The row can also be pulled between its pads.
        view.Add<Image>(i => i.Tint = Color.Clear);
        var holder = new SceneObject("Pads", view).Add<Box>(b => b.Size = new(Height));
        var scroll = view.Add<ScrollView>(s => s.Content = holder);
        var row = view.Add<PadGroupController>(g => (g.padTemplate, g.videoPadTemplate, g.padsHolder, g.scrollRect) = (MenuPads.Tile, MenuPads.Story, holder, scroll));

        var back = PadTemplates.Back.Create(canvas);
        (back.Name, back.Active) = ("MenuBack", false);
        canvas.Add<MenuCharacterFollowController>(f => f.character = guide);
        EnergyPanel.Put(canvas);
        return canvas.Add<MenuSceneController>(m => (m.categoryVideoScenarioGameMenu, m.backButtonPadController) = (row, back.Get<PadController>()!));
    }
}
