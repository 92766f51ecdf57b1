using Game.Play.Kit;

namespace Game.Unplayed;

/// <summary>A card that turns round and shows a number from 0 to 99. Its picture shows numbers of one digit.</summary>
public sealed class EduCipherCard : MemoGameCard
{
    public Sprite SpriteTens { get; set; } = null!;
    public Sprite SpriteOnes { get; set; } = null!;
    public Picture[] NumberSprites { get; set; } = [];

    public void SetNumber(int number)
    {
        var two = number > 9;
        (Sprite.Enabled, SpriteTens.Enabled, SpriteOnes.Enabled) = (!two, two, two);
        if (two) (SpriteTens.Picture, SpriteOnes.Picture) = (NumberSprites[number / 10], NumberSprites[number % 10]);
        else Sprite.Picture = NumberSprites[number];
    }

    public void Rotate() => Animator?.Fire("Rotate");
}

/// <summary>A card that shows a picture as often as its number says.</summary>
public sealed class EduNumbersCard : Component
{
    /// <summary>The places for three pictures stand at 3.</summary>
    public Sprite[][] SpriteLists { get; set; } = [];

    public void SetParameters(Picture picture, int count)
    {
        for (var i = 0; i < SpriteLists.Length; i++)
            foreach (var place in SpriteLists[i]) (place.Enabled, place.Picture) = (i == count, picture);
    }

    public bool IsOpen
    {
        get;
        set
        {
            field = value;
            Object.Get<Animator>()?.Set("IsOpen", value);
        }
    }

    public void Jump() => Object.Get<Animator>()?.Fire("Jump");
    public void Shake() => Object.Get<Animator>()?.Fire("Shake");
    public void Create() => Object.Active = true;
}
