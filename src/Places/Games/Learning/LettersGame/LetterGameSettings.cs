using System.Text.Json.Serialization;
using Engine.Texts;
using Places.Games.Learning.Shared;

namespace Places.Games.Learning.LettersGame;

/// <summary>All letters and digits that can be written. ./play ShowroomStrokes shows them.</summary>
public sealed class LetterGameSettings : SettingsAsset<LetterGameSettings>
{
    /// <summary>
    /// The lines of each sign in the order in which a child writes them, as SVG paths. They follow the font "Letters", which the child reads everywhere else. A key with two letters
    /// stands for a Russian and an English one that are written alike.
    /// </summary>
    public Dictionary<string, string[]> Lines = [];
    [JsonIgnore] public LettersGameUnit[] Letters = [];

    protected override void OnLoaded() => Letters =
    [
        .. from sign in Signs.Russian.Concat(Signs.English).Concat(Signs.Digits)
           from row in Lines
           where row.Key.Contains(sign.Text, StringComparison.Ordinal)
           select new LettersGameUnit(sign, [.. row.Value.Select(LetterStrokes.Curve)])
    ];
}

/// <summary>A letter or a digit, and the pictures on which it is written.</summary>
public sealed class LettersGameUnit(Sign sign, IReadOnlyList<BezierData> lines)
{
    static readonly Color Ink = Color.Of("#FF8A3C"), Edge = Color.Of("#4B3A78");

    public string Name => sign.Text;
    /// <summary>The first picture is empty. Then comes one for each line, which the child fills, and in the last one all is written.</summary>
    public LettersTextureInfo[] TextureInfos { get; } =
        [new([], null), .. lines.Select((line, i) => new LettersTextureInfo([.. lines.Take(i)], line)), new(lines, null)];
    /// <summary>For the speech bubble.</summary>
    public Picture Sprite => field ??= ToyLetters.Paint(Name, 1.05f, Ink, Edge, Media.Find<Font>(Fonts.Letters));
    public string LetterNameReplyId => sign.Name;
    public bool IsNumber => sign.IsNumber;
    public IReadOnlyList<BezierData> Lines => lines;
}

/// <param name="written">The lines that are done.</param>
/// <param name="line">The line that the child writes on this picture.</param>
public sealed class LettersTextureInfo(IReadOnlyList<BezierData> written, BezierData? line)
{
    /// <summary>What is written is white, and what is left to write has the colour of the mask. Each picture takes 4 MB, so nobody keeps them.</summary>
    public Texture Letter => PaintOn(LetterPicture.Sheet());
    public Texture PaintOn(Texture sheet) => LetterPicture.Paint(sheet, written, line);
    public BezierData? Data => line;
}
