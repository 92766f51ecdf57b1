using Engine.Texts;

namespace Game.Characters.Props;

/// <param name="letter">As the scripts write it.</param>
public sealed record NumbersGameNumberBubbleLetterTexture(string letter, Picture sprite);

/// <summary>
/// A bubble that shows a number, a letter or a fixed picture. <see cref="Put"/> makes one that stays with a friend.
/// </summary>
public sealed class NumbersGameNumberBubble : HintBubble
{
    const float SignSize = 1.05f;

    /// <summary>A single digit, letter or picture.</summary>
    public Image? Image { get; set; }
    /// <summary>The tens of a number from 10 on; <see cref="Image3"/> shows its ones.</summary>
    public Image? Image2 { get; set; }
    public Image? Image3 { get; set; }
    /// <summary>Shown only with numbers from 10 on.</summary>
    public SceneObject? Ten { get; set; }
    /// <summary>The ten digits.</summary>
    public IReadOnlyList<Picture> Sprites { get; set; } = [];
    public List<NumbersGameNumberBubbleLetterTexture> LettersSprites { get; set; } = [];

    public void SetNumber(int n)
    {
        var large = n >= 10;
        Show(Image, large ? null : n);
        Show(Image2, large ? n / 10 : null);
        Show(Image3, large ? n % 10 : null);
        Ten?.Active = large;
    }

    public void SetLetter(string letter)
    {
        if (LettersSprites.Find(l => l.letter == letter) is not { } found) return;
        Image?.Picture = found.sprite;
        Image?.Object.Active = true;
        Image2?.Object.Active = false;
        Image3?.Object.Active = false;
    }

    void Show(Image? image, int? digit)
    {
        if (image is null) return;
        image.Object.Active = digit >= 0 && digit < Sprites.Count;
        if (image.Object.Active) image.Picture = Sprites[digit!.Value];
    }

    /// <param name="offset">Its place relative to the friend's feet, in metres.</param>
    /// <param name="picture">The picture of a bubble that always shows the same one.</param>
    /// <param name="letters">The letters that it can show, besides all numbers. The child sees capitals.</param>
    public static SceneObject Put(SceneObject canvas, Vector3 offset, string? picture = null, string letters = "") => Put<NumbersGameNumberBubble>("NumberBubble", canvas, offset, b =>
    {
        Image Sign(float x)
        {
            var sign = new SceneObject("Sign", b.Pad) { LocalPosition = new(x, 20, 0) }.Add<Image>(i => i.TakesTouches = false);
            if (picture is not null) sign.Picture = Media.Find<Picture>(picture);
            return sign;
        }
        b.Image = Sign(0);
        if (picture is not null) return;
        (b.Image2, b.Image3) = (Sign(-32), Sign(32));
        b.Sprites = [.. "0123456789".Select(Paint)];
        b.LettersSprites = [.. letters.Select(letter => new NumbersGameNumberBubbleLetterTexture($"{letter}", Paint(char.ToUpperInvariant(letter))))];
    }).Object;

    static Picture Paint(char sign) => ToyLetters.Paint($"{sign}", SignSize, Color.Of("#FF8A3C"), Color.Of("#4B3A78"), Media.Find<Font>(Fonts.Letters));
}
