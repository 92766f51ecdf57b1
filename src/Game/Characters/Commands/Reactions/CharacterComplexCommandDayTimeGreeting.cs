namespace Game.Characters.Commands.Reactions;

/// <summary>Good morning, good day or good evening, by the clock on the wall.</summary>
public sealed class CharacterComplexCommandDayTimeGreeting : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["GoodMorning", "GoodDay", "GoodEvening"];

    /// <summary>The one for this hour.</summary>
    public static string SoundBankId => SoundBankIds[App.WallClock().Hour switch { >= 4 and <= 10 => 0, >= 11 and <= 17 => 1, _ => 2 }];

    public CharacterComplexCommandDayTimeGreeting(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController)
    {
        var id = SoundBankId;
        Log.Info($"CharacterComplexCommandDayTimeGreeting: {id}");
        SayReply(id, onComplete);
    }
}
