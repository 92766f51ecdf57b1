using Game.Ui;

namespace Game.Input.Pads;

/// <summary>Builds the pads and puts them into their places.</summary>
public sealed partial class PadGroupController
{
    Vector2 contentSize;
    float actualPadWidth;

    public Template? padTemplate { get; set; }
    public Template? videoPadTemplate { get; set; }
    /// <summary>Holds the pads, and grows with them.</summary>
    public Box padsHolder { get; set; } = null!;
    /// <summary>Free room to the left and right of them.</summary>
    public float padding { get; set; }

    /// <summary>Call <see cref="Clean"/> first when there are pads already.</summary>
    /// <param name="icons">Names of pictures, one for each pad; or give the pictures themselves as <paramref name="sprites"/>.</param>
    /// <param name="skins">Names of faces; an empty one keeps the pad's own.</param>
    /// <param name="offsetCoeff">The distance from pad to pad, in pads.</param>
    /// <param name="items">What the menu knows about each: new, locked, with a present.</param>
    /// <param name="twoLines">Two rows; the lower one is shifted by half a pad.</param>
    public void CreatePadWithIconNames(
        IReadOnlyList<string>? icons = null, IReadOnlyList<string?>? skins = null, IReadOnlyList<Picture>? sprites = null, PadIconType iconType = PadIconType.PadContent,
        float offsetCoeff = 1, bool videoPad = false, IReadOnlyList<MenuItemConfig>? items = null, bool twoLines = false, float scale = 1)
    {
        var size = Measure() * scale;
        var width = size.X * offsetCoeff;
        var count = icons?.Count ?? sprites?.Count ?? 0;
        contentSize = new(Width(count, width, twoLines) + 2 * padding, padsHolder.Height);
        padsHolder.Size = contentSize;

        padControllers = new PadController[count];
        for (var i = 0; i < count; i++)
        {
            var pad = padControllers[i] = Make((videoPad ? videoPadTemplate : padTemplate)!, Place(i, count, width, size.Y, twoLines), scale);
            if (items is not null)
            {
                var game = items[i].type == MenuItemType.Game;
                pad.ShowItemBadges(items[i], game ? pad.hlopImage : pad.clockImage, game ? pad.hlopText : null);
            }
            if (videoPad) pad.SetVideoClip(i, icons![i], items?[i].locked ?? false, PadInteractMode.Scale);
            else if (iconType == PadIconType.PadSkin)
            {
                pad.SetCustomSkin(i, icons![i], PadInteractMode.Scale);
                pad.HideContent();
            }
            else if (icons is not null) pad.SetContent(i, icons[i], PadInteractMode.SwitchSkin);
            else pad.SetContent(i, sprites![i], PadInteractMode.SwitchSkin);
            if (iconType != PadIconType.PadSkin && skins?[i] is { Length: > 0 } skin) pad.SetCustomSkin(i, skin, PadInteractMode.Scale);
        }
        actualPadWidth = width;
        if (scrollRect.Alive() is { } scroll)
        {
            // A short row rests in the middle.
            scroll.Enabled = scroll.Usable = scrollEnabled = contentSize.X > Viewport;
            if (scrollEnabled) scroll.Scrolled = new(0.5f, 0);
            else padsHolder.Anchored = padsHolder.Anchored with { X = 0 };
        }
        Init();
    }

    /// <summary>How big a pad of the template is.</summary>
    Vector2 Measure()
    {
        var probe = padTemplate!.Create();
        var size = probe.Get<PadController>()!.ContentSize;
        probe.DestroyNow();
        return size;
    }

    /// <summary>A pad knows its full size from its waking on.</summary>
    PadController Make(Template template, Vector3 place, float scale) => new Template(template.Name, () =>
    {
        var pad = template.Create(padsHolder.Object);
        (pad.LocalPosition, pad.LocalScale) = (place, new(scale));
        return pad;
    }).Create().Get<PadController>()!;

    static float Width(int count, float pad, bool twoLines) =>
        !twoLines ? pad * count : count % 2 == 0 ? pad / 2 + pad * count / 2 : pad * (count + 1) / 2;

    /// <summary>Rows are centred. Of two rows the upper one has the even pads; equal ones stand half a pad apart, a shorter one stands in the gaps of the longer.</summary>
    static Vector3 Place(int i, int count, float pad, float height, bool twoLines)
    {
        if (!twoLines) return new(pad / 2 - pad * count / 2 + pad * i, 0, 0);
        var (column, lower) = (i / 2, i % 2 == 1);
        var inRow = lower ? count / 2 : (count + 1) / 2;
        var shift = count % 2 == 1 ? 0 : lower ? -pad / 4 : pad / 4;
        return new(pad / 2 - pad * inRow / 2 + shift + pad * column, lower ? -height / 2 : height / 2, 0);
    }
}
