namespace Game.Edu.Kit;

// Cards that turn over and show a number.

/// <summary>In digits, up to 99.</summary>
public sealed class EduCipherCard : Component
{
    /// <summary>Shows numbers of one digit.</summary>
    public Sprite? Face { get; set; }
    public Sprite? SpriteTens { get; set; }
    public Sprite? SpriteOnes { get; set; }
    /// <summary>The picture of 3 stands at 3.</summary>
    public List<Picture> NumberSprites { get; set; } = [];

    public void SetNumber(int number)
    {
        var two = number > 9;
        Put(Face, !two, number);
        Put(SpriteTens, two, number / 10);
        Put(SpriteOnes, two, number % 10);
    }

    void Put(Sprite? place, bool shown, int digit)
    {
        if (place.Alive() is not { } sprite) return;
        sprite.Enabled = shown;
        if (shown) sprite.Picture = NumberSprites[digit];
    }

    public void Rotate() => Object.GetBelow<Animator>()?.Fire("Rotate");
}

/// <summary>As so many equal pictures.</summary>
public sealed class EduNumbersCard : Component
{
    /// <summary>The arrangement for three stands at 3.</summary>
    public List<EduNumbersCardSpritesList> SpriteLists { get; set; } = [];

    public bool IsOpen
    {
        get;
        set
        {
            field = value;
            Object.GetBelow<Animator>()?.Set("IsOpen", value);
        }
    }

    public void SetParameters(Picture sprite, int count)
    {
        foreach (var list in SpriteLists) list.Object.Active = false;
        if (SpriteLists.ElementAtOrDefault(count) is not { } shown) return;
        shown.Object.Active = true;
        shown.SetImage(sprite);
    }

    public void Jump() => Object.GetBelow<Animator>()?.Fire("Jump");
    public void Shake() => Object.GetBelow<Animator>()?.Fire("Shake");
    public void Create() => Object.Active = true;
}

public sealed class EduNumbersCardSpritesList : Component
{
    public List<Sprite> Sprites { get; set; } = [];

    public void SetImage(Picture sprite)
    {
        foreach (var place in Sprites) place.Picture = sprite;
    }
}
