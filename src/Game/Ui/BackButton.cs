using Game.Input.Pads;

namespace Game.Ui;

/// <summary>The look of the back button: an arrow in the corner, and a little house that pops up beside it, or another arrow where a game only goes back a step.</summary>
public static class BackButton
{
    public static BackButtonService Create()
    {
        var corner = new SceneObject("BackButton");
        corner.Add<Canvas>(c => c.Order = 50);
        var arrow = corner.AddImage(Pictures.BackBtn_empty);
        (arrow.TakesTouches, arrow.Object.Name) = (true, "Back");
        (arrow.Box.AnchorMin, arrow.Box.AnchorMax, arrow.Box.Anchored) = (new(0, 1), new(0, 1), new(104, -104));
        arrow.Object.Add<Springy>();
        var button = arrow.Object.Add<Button>();
        arrow.Object.Add<SimpleButtonPadController>();
        var home = arrow.Object.AddImage(Pictures.BackBtn_home, 172, 0);
        // A tap on it does the same as one on the arrow.
        home.TakesTouches = true;
        return corner.Add<BackButtonService>(b => (b.backBtn, b.mainImg, b.btnBackObj) = (button, arrow, home.Object));
    }
}
