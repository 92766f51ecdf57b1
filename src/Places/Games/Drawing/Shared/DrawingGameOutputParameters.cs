using Game.Ui.Result;

namespace Places.Games.Drawing.Shared;

/// <summary>How a colour was used.</summary>
public sealed class DrawingGameInstrumentOutputParameters
{
    public int id;
    /// <summary>Whole seconds for which it was chosen, and for which it was painted with.</summary>
    public int time, usageTime;
    public int touches;
}

/// <summary>The same while the game runs.</summary>
public sealed class DrawingGameInstrumentLocalParameters
{
    public int id, touches;
    public float time, usageTime;
}

public class DrawingGameOutputParameters : GameOutputParametersBase, IScreenshotGameOutputParameters
{
    public List<DrawingGameInstrumentOutputParameters> instruments = [];
    [System.Text.Json.Serialization.JsonIgnore] public Texture? screenShot;

    /// <summary>Takes down how each colour has been used up to now.</summary>
    public void Count(IEnumerable<DrawingGameInstrumentLocalParameters> used) =>
        instruments = [.. used.Select(static u => new DrawingGameInstrumentOutputParameters { id = u.id, time = (int)u.time, usageTime = (int)u.usageTime, touches = u.touches })];

    public Picture? GetScreenShot() => screenShot is { } picture ? new(picture) : null;
}
