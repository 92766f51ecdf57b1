namespace Game.Ui.Menu;

/// <summary>Builds the energy panel: a little spark with a digit, in the upper left corner beside the arrow back.</summary>
public static class EnergyPanel
{
    const float DigitSize = 0.3f;

    public static void Put(SceneObject canvas)
    {
        var panel = new SceneObject("Energy", canvas);
        panel.Add<Image>(i => (i.Picture, i.Filling, i.Tint, i.TakesTouches) = (Shapes.Card(64), Filling.Sliced, Color.Of("#3A3391").Fade(0.7f), false)).Box.Pin(0, 1, 210, -32).Size = new(220, 128);
        var icon = panel.AddImage(Pictures.EnergyFull, 68, -62);
        icon.TakesTouches = true;
        icon.Object.Add<GUIProxyEffect>();
        icon.Object.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Press));
        icon.Object.Add<EnergyClicker>();
        var digits = Media.Find<Atlas>(Atlases.Digits)!;
        List<Picture> numbers = [.. Enumerable.Range(0, 6).Select(n => digits.Find(DefaultConverter.ToString(n))!)];
        var number = new SceneObject("Number", panel) { LocalPosition = new(160, -64, 0), LocalScale = new(DigitSize, DigitSize, 1) }.Add<Image>(i => (i.Picture, i.TakesTouches) = (numbers[0], false));
        canvas.Add<EnergyPanelService>(e =>
        {
            (e.energyPanel, e.iconImg, e.numberImg, e.numberSprites) = (panel, icon, number, numbers);
            (e.regularIconSprite, e.redIconSprite) = (icon.Picture, Media.Find<Picture>(Pictures.EnergyEmpty));
        });
    }
}

/// <summary>For places that always show it.</summary>
public sealed class EnergyPanelStarter : Component
{
    public override void OnStart() => ServiceLocator.Resolve<EnergyPanelService>()?.ShowPanel(true);
}
