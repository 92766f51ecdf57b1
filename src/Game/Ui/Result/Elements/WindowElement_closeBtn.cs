namespace Game.Ui.Result.Elements;

/// <summary>A button that leads back, at the place of the usual back button.</summary>
public sealed class WindowElement_closeBtn : ResultWindowElement
{
    public static WindowElement_closeBtn Create(SceneObject under)
    {
        var image = under.AddImage(Pictures.BackBtn_active, size: 0.71f);
        (image.TakesTouches, image.Object.Name) = (true, "Close");
        (image.Box.AnchorMin, image.Box.AnchorMax, image.Box.Anchored) = (new(0, 1), new(0, 1), new(74, -74));
        image.Object.Add<Button>();
        return image.Object.Add<WindowElement_closeBtn>();
    }

    public override void OnWake() => Object.Get<Button>()!.Clicked += _ => PlayOnce(Sounds.BackBtn_click);

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (Switch(isActive)) Object.Active = isActive;
        yield break;
    }

    public override void Reset() => Object.Active = false;
}
