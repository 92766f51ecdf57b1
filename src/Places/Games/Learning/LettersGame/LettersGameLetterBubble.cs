using Game.Characters.Props;

namespace Places.Games.Learning.LettersGame;

/// <summary>A speech bubble with a letter.</summary>
public sealed class LettersGameLetterBubble : HintBubble
{
    public Image Image { get; set; } = null!;

    public void SetImage(Picture sprite) => Image.Picture = sprite;
}
