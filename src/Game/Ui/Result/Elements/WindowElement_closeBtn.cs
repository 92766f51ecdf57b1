namespace Game.Ui.Result.Elements;

/// <summary>
/// A button that leads back, at the place of the usual back button. A window that gives it a place of its own has no other way on: there it is a big green arrow.
/// </summary>
public sealed class WindowElement_closeBtn : ResultWindowElement
{
    Image image = null!;
    UIPulseAnimation pulse = null!;
    bool leadsOn;

    public static WindowElement_closeBtn Create(SceneObject under)
    {
        var image = under.AddImage(Pictures.BackBtn_active);
        (image.TakesTouches, image.Object.Name) = (true, "Close");
        image.Object.Add<Button>();
        image.Object.Add<UIPulseAnimation>(p => p.cycleTime = 0.8f);
        return image.Object.Add<WindowElement_closeBtn>(c => (c.image, c.pulse) = (image, image.Object.Get<UIPulseAnimation>()!));
    }

    public override SceneObject? WayOn => leadsOn ? Object : null;

    public override void OnWake() => Object.Get<Button>()!.Clicked += _ => PlayOnce(leadsOn ? Sounds.Right : Sounds.BackBtn_click);

    public override void SetPosition(Vector2 position)
    {
        leadsOn = true;
        Dress(Pictures.ButtonPlay, 180, new(0.5f), position);
    }

    void Dress(string picture, float size, Vector2 anchor, Vector2 position)
    {
        (image.Picture, image.Box.Size) = (Media.Find<Picture>(picture), new(size));
        (image.Box.AnchorMin, image.Box.AnchorMax, image.Box.Anchored) = (anchor, anchor, position);
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        if (!isActive)
        {
            Reset();
            yield break;
        }
        Object.Active = true;
        if (!leadsOn) yield break;
        PlayOnce(Sounds.Show);
        pulse.Play();
    }

    public override void Reset()
    {
        pulse.Stop();
        (Object.Active, leadsOn) = (false, false);
        Dress(Pictures.BackBtn_active, 114, new(0, 1), new(74, -74));
    }
}
