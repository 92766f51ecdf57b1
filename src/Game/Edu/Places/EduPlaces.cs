namespace Game.Edu.Places;

/// <summary>Which place belongs to which exercise.</summary>
public static class EduPlaces
{
    public static EduPlace Of(string? gameName) => gameName switch
    {
        "sameDifferent.check" => new SleepyGrass(),
        "sameDifferent.educational.1" => new PuddleBoats(),
        "sameDifferent.educational.2" => new LanternTree(),
        "sameDifferent.control" => new WindyHill(),
        "numbers1to5.educational.2" => new SandPit(),
        "numbers6to10.educational.1" => new StarNet(),
        "numbers6to10.educational.2" => new LilyPond(),
        _ => new EduPlace()
    };
}
