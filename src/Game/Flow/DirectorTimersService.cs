namespace Game.Flow;

/// <summary>What the friends do by themselves beside a video.</summary>
[RuntimeService(Order = 9)]
public sealed class DirectorTimersService;
