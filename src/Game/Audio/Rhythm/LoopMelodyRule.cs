namespace Game.Audio.Rhythm;

/// <summary>
/// A recipe for a tune: which parts follow each other. The names of the parts tell what they are: "part0" begins, "part1" to "part3" follow, and "partWin" ends the tune. If one of them is missing, the
/// parts are played as they lie, so that it is never silent.
/// </summary>
public abstract class LoopMelodyRule
{
    public List<RhythmGamePresetMelody>? startList { get; protected set; }
    public List<RhythmGamePresetMelody>? coupletPartList { get; protected set; }
    public List<RhythmGamePresetMelody>? chorusesList { get; protected set; }
    /// <summary>What was made last.</summary>
    public List<RhythmGamePresetMelody> lastMelodyPartsList { get; private set; } = [];
    public RhythmGamePresetMelody? windPart { get; protected set; }

    /// <param name="length">So many times the middle is repeated.</param>
    public List<RhythmGamePresetMelody> ConfigurateMelody(List<RhythmGamePresetMelody> parts, int length)
    {
        (startList, coupletPartList, chorusesList) = (Named(parts, "part1"), Named(parts, "part2"), Named(parts, "part3"));
        windPart = Named(parts, "partWin")?[0];
        if (isValid() && Compose(parts, length) is { } list) return lastMelodyPartsList = list;
        Log.Error("MelodyRule: not valid parts");
        return lastMelodyPartsList = [.. parts];
    }

    public bool isValid()
    {
        var missing = startList is null ? "start list" : coupletPartList is null ? "couplet part 1 list" : chorusesList is null ? "choruses list" : windPart is null ? "win part" : null;
        if (missing is not null) Log.Error($"MelodyRule: {missing} is null");
        return missing is null;
    }

    /// <summary>Null when a part is missing that only this recipe needs.</summary>
    protected abstract List<RhythmGamePresetMelody>? Compose(List<RhythmGamePresetMelody> parts, int length);

    protected static List<RhythmGamePresetMelody>? Named(List<RhythmGamePresetMelody> parts, string kind) =>
        parts.FindAll(part => part.Name.Contains(kind, StringComparison.Ordinal)) is { Count: > 0 } found ? found : null;

    protected static RhythmGamePresetMelody AnyOf(List<RhythmGamePresetMelody>? list) => World.Luck.Of(list!);
}

public sealed class Rhythmshooter_melody1Rule : LoopMelodyRule
{
    protected override List<RhythmGamePresetMelody> Compose(List<RhythmGamePresetMelody> parts, int length)
    {
        List<RhythmGamePresetMelody> tune = [startList![0]];
        for (var i = 0; i <= length; i++) tune.AddRange(AnyOf(startList), AnyOf(coupletPartList), AnyOf(chorusesList));
        return [.. tune, windPart!];
    }
}

public sealed class Rhythmshooter_melody2Rule : LoopMelodyRule
{
    protected override List<RhythmGamePresetMelody>? Compose(List<RhythmGamePresetMelody> parts, int length)
    {
        if (Named(parts, "part0") is not { } intro) return null;
        List<RhythmGamePresetMelody> tune = [intro[0]];
        for (var i = 0; i <= length; i++)
        {
            if (i < length) tune.Add(AnyOf(startList));
            tune.AddRange(AnyOf(coupletPartList), AnyOf(chorusesList));
        }
        return [.. tune, windPart!];
    }
}

public sealed class Rhythmshooter_melody3Rule : LoopMelodyRule
{
    protected override List<RhythmGamePresetMelody>? Compose(List<RhythmGamePresetMelody> parts, int length)
    {
        if (Named(parts, "part0") is not { } intro) return null;
        List<RhythmGamePresetMelody> tune = [intro[0]];
        for (var i = 0; i <= length; i++) tune.AddRange(AnyOf(startList), AnyOf(coupletPartList));
        return [.. tune, AnyOf(chorusesList), windPart!];
    }
}
