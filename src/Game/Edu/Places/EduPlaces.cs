namespace Game.Edu.Places;

/// <summary>Which place belongs to which exercise.</summary>
public static class EduPlaces
{
    public static EduPlace Of(string? gameName) => gameName switch
    {
        "sameDifferent.educational.2" => new LanternTree(),
        _ => new EduPlace()
    };
}
