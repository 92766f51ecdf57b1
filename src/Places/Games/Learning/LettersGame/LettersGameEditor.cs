namespace Places.Games.Learning.LettersGame;

/// <summary>
/// For who designs the letters: shows one picture of one letter, and over it the curve of its line with the handles.
/// <code>(editor.letterName, editor.letterIndex) = ("Ж", 2); editor.UpdateLetter();</code>
/// </summary>
public sealed class LettersGameEditor : Component, IBezierData
{
    LettersTextureInfo? info;

    /// <summary>A plane, one unit wide and high before its scale.</summary>
    public Model renderer { get; set; } = null!;
    public string letterName { get; set; } = "";
    /// <summary>0 is the empty picture; then comes one for each line, and the written letter.</summary>
    public int letterIndex { get; set; }

    public BezierData? Data => info?.Data;

    public void UpdateLetter()
    {
        (info, renderer.Material.Texture) = (null, null);
        var unit = Array.Find(LetterGameSettings.Instance.Letters, unit => unit.Name.Equals(letterName, StringComparison.InvariantCultureIgnoreCase));
        if (unit is null) Log.Error($"Letter name not found : {letterName}");
        else if (letterIndex < 0 || letterIndex >= unit.TextureInfos.Length) Log.Error($"Letter index not found : {letterIndex}");
        else renderer.Material.Texture = (info = unit.TextureInfos[letterIndex]).Letter;
    }

    public override void OnFrame()
    {
        if (Data is not { } line) return;
        var (way, curve, handle) = (line.Way(), Color.Of("#E8483F"), Color.Of("#3A6FE0"));
        for (var at = 0.02f; at < way.Length + 0.02f; at += 0.02f) Sketch.Line(Place(way.At(at - 0.02f)), Place(way.At(at)), curve);
        for (var i = 0; i < line.Points.Length - 1; i++) if (i % 3 != 1) Sketch.Line(Place(line.Points[i].Deep()), Place(line.Points[i + 1].Deep()), handle);

        Vector3 Place(Vector3 at) => renderer.Object.ToWorld(at - new Vector3(0.5f, 0.5f, 0));
    }
}
