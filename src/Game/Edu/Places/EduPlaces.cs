namespace Game.Edu.Places;

/// <summary>Which place belongs to which exercise.</summary>
public static class EduPlaces
{
    public static EduPlace Of(string? gameName) => gameName switch
    {
        _ => new()
    };
}
