using Game.Audio;

namespace Game.Characters.Commands.Reactions;

/// <summary>
/// Says hello when a friend and the child meet, at home and in every game. The first time in a morning, a day or an evening he wishes a good one; later he only welcomes the child, or the
/// friends would seem to get up again in every room. Who plays the same game once more hasn't been away.
/// </summary>
public sealed class CharacterCommandGreet : CharacterComplexCommandBase
{
    /// <summary>The night belongs to the evening before it.</summary>
    const int DayBegins = 4;

    public CharacterCommandGreet(CharacterBehaviorController friend, Action? onComplete = null) : base(friend)
    {
        if (Director.PlaysAgain) onComplete?.Invoke();
        else SayReply(TakeGreeting(friend.Object.Scene), onComplete);
    }

    /// <summary>The group of the sound bank that fits now, for those who speak in another way. It counts as said: the next one who asks only gets a welcome.</summary>
    /// <param name="place">Moon and stars are greeted only where they are seen, and below them nobody says good morning.</param>
    public static string TakeGreeting(Scene place)
    {
        var (stars, part) = (Sky.Over(place).Stars > 0, CharacterComplexCommandDayTimeGreeting.SoundBankId);
        var now = (App.WallClock().AddHours(-DayBegins).Date, part);
        if (SoundBank.Instance.Wished == now || (stars && part != "GoodEvening")) return "Welcome";
        SoundBank.Instance.Wished = now;
        return stars ? "StarryEvening" : part;
    }
}
