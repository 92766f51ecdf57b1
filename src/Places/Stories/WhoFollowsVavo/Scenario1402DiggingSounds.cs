namespace Places.Stories.WhoFollowsVavo;

/// <summary>What friends say while they dig.</summary>
public static class Scenario1402DiggingSounds
{
    public static readonly IReadOnlyList<string> ReplicsIds =
    [
        "Vavo_14_2_digging_1", "Vavo_14_2_digging_2", "Vavo_14_2_digging_3", "Vavo_14_2_digging_4", "Vavo_14_2_digging_5",
        "Gardening.Digging.Zimble.it", "Gardening.Digging.Zimble.it.2", "Gardening.Digging.Zimble.it.3", "Gardening.Digging.Zimble.it.4",
        "Gardening.Digging.Zuri.it", "Gardening.Digging.Zuri.it.2", "Gardening.Digging.Zuri.it.3"
    ];
}
