namespace Game.Ui.Numbers;

/// <summary>
/// The base of numbers that are shown as pictures, 0 to 9999, without leading zeros. There is a place for each digit; a number that needs more places shows
/// as many nines as fit.
/// </summary>
public abstract class NumberPictures<T> : Component where T : Component
{
    /// <summary>The places of the digits. The first is the units, unless the number is written from the left.</summary>
    public List<T> Ciphers { get; set; } = [];
    /// <summary>The pictures of 0 to 9.</summary>
    public IReadOnlyList<Picture> Digits { get; set; } = [];

    protected virtual bool FromLeft => false;

    public virtual void SetProgress(int number)
    {
        var most = 1;
        for (var i = 0; i < Math.Min(Ciphers.Count, 4); i++) most *= 10;
        number = Math.Clamp(number, 0, most - 1);
        var count = number switch { >= 1000 => 4, >= 100 => 3, >= 10 => 2, _ => 1 };
        for (var i = 0; i < Ciphers.Count; i++) Ciphers[i].Object.Active = i < count;
        for (var i = 0; i < count && Ciphers.Count > 0; i++, number /= 10) Show(Ciphers[FromLeft ? count - 1 - i : i], Digits[number % 10]);
    }

    protected abstract void Show(T place, Picture digit);
}

/// <summary>A number on the interface whose units stay in their place.</summary>
public sealed class NumberImageSimple : NumberPictures<Image>
{
    protected override void Show(Image place, Picture digit) => place.Picture = digit;
}

/// <summary>A number in the world.</summary>
public sealed class NumberImageSprite : NumberPictures<Sprite>
{
    protected override void Show(Sprite place, Picture digit) => place.Picture = digit;
}
