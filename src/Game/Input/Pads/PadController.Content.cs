using Game.Audio;
using Game.Ui;

namespace Game.Input.Pads;

/// <summary>What a pad shows.</summary>
public sealed partial class PadController
{
    const float FilmLength = 3;

    /// <summary>A picture keeps the size in which it was drawn; else it fills its box.</summary>
    public bool SetContentNativeSize { get; set; } = true;

    // ---- badges of menus ----

    public Image? newItemImage { get; set; }
    public Image? bonusItemImage { get; set; }
    public Image? energyImage { get; set; }
    public Image? clockImage { get; set; }
    /// <summary>The lock of a game, and how much is missing to open it.</summary>
    public Image? hlopImage { get; set; }
    public Label? hlopText { get; set; }
    /// <summary>By the number of presents; from 10 on there is none.</summary>
    public List<Picture> bonusItemNumberSprites { get; set; } = [];

    /// <summary>The skin's own size, by which pads are laid out.</summary>
    public Vector2 ContentSize => skin.OwnSize;

    public void SetContent(int skinId, string spriteName, PadInteractMode mode) => SetContent(skinId, LocalizationService.GetLocalizedSpriteByCode(spriteName), mode);

    public void SetContent(int skinId, Picture? sprite, PadInteractMode mode)
    {
        (this.skinId, interactMode) = (skinId, mode);
        content.Object.Active = true;
        Put(content, sprite);
    }

    public void SetCustomSkin(int skinId, string spriteName, PadInteractMode mode)
    {
        (this.skinId, interactMode) = (skinId, mode);
        var sprite = LocalizationService.GetLocalizedSpriteByCode(spriteName);
        if (sprite is null) Log.Error($"Sprite not found : {spriteName}");
        Put(skin, sprite ?? Media.Find<Picture>(Pictures.PlaceholderGame));
    }

    public void SetVideoClip(int skinId, string videoName, bool locked, PadInteractMode mode)
    {
        (this.skinId, interactMode) = (skinId, mode);
        content.Object.Active = true;
        animatedImage.Alive()?.ShowImage(videoName, FilmLength, locked);
    }

    public void HideContent() => content.Object.Active = false;

    void Put(Image image, Picture? sprite)
    {
        image.Picture = sprite;
        if (SetContentNativeSize) image.TakeOwnSize();
    }

    public void ShowItemBadges(MenuItemConfig item, Image? locked, Label? lockCount)
    {
        Show(newItemImage, item.isNew);
        Show(bonusItemImage, item.bonusCount > 0);
        if (bonusItemImage is not null && item.bonusCount is > 0 and < 10 && item.bonusCount < bonusItemNumberSprites.Count)
        {
            bonusItemImage.Picture = bonusItemNumberSprites[item.bonusCount];
            Show(newItemImage, false);
        }
        Show(energyImage, item.noEnergy);
        Show(locked, item.locked);
        skin.Tint = Color.White.Fade(item.locked ? 0.5f : 1);
        if (lockCount is null) return;
        lockCount.Object.Active = item.lockCount >= 1;
        lockCount.Text = DefaultConverter.ToString(item.lockCount);
    }

    static void Show(Image? badge, bool on) => badge.Alive()?.Object.Active = on;
}
