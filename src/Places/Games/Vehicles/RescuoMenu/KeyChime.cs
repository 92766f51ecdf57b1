namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>Car keys on a rail, from long to short. Each has its note, and a finger that wipes over them plays them all.</summary>
public sealed class KeyChime : Component
{
    const float Gap = 52;

    static readonly (string Look, string Note)[] Keys =
    [
        (Pictures.CarKey_1, Sounds.Spanner_1), (Pictures.CarKey_2, Sounds.Spanner_2), (Pictures.CarKey_3, Sounds.Spanner_3), (Pictures.CarKey_4, Sounds.Spanner_4),
        (Pictures.CarKey_5, Sounds.Spanner_5)
    ];

    /// <summary>Where the notes are heard.</summary>
    public MainMenu Menu { get; set; } = null!;

    public override void OnWake()
    {
        for (var i = 0; i < Keys.Length; i++)
        {
            var key = Object.AddPivoted(Keys[i].Look, (i - 2) * Gap, 0);
            key.TakesTouches = true;
            key.Object.Add<RingingKey>(k => (k.Menu, k.Note) = (Menu, Media.Find<Sound>(Keys[i].Note)));
        }
        Object.AddImage(Pictures.KeyRail);
    }
}
