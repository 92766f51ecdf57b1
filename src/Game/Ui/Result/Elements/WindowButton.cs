using Game.Effects;

namespace Game.Ui.Result.Elements;

/// <summary>The look of the window's buttons: a round picture that pops up. The button is a child of the popping object, because each motion scales an object of its own.</summary>
static class WindowButton
{
    public static BumpEffect Create(SceneObject under, string name, string picture, float size)
    {
        var place = new SceneObject($"{name}Place", under);
        place.Add<Box>(b => b.Size = new(size));
        var image = place.AddImage(picture);
        (image.TakesTouches, image.Box.Size, image.Object.Name) = (true, new(size), name);
        image.Object.Add<Button>();
        image.Object.Add<UIPulseAnimation>(p => p.cycleTime = 0.8f);
        return place.Add<BumpEffect>();
    }

    public static void Resize(BumpEffect button, float size)
    {
        button.Object.Get<Box>()!.Size = new(size);
        button.Object.Children[0].Get<Box>()!.Size = new(size);
    }
}
