namespace Game.Characters.Commands.Reactions;

/// <summary>What a friend may say to something that happens in a game.</summary>
public enum ComplexCommandType
{
    None, CallToTap, CorrectAction, GameInterrupt, GameNext, GameOver, GamePass, InspireUser, NoAction, WrongAction, DayTimeGreeting, MainMenu,
    CallToTapPiano, PianoFreePlay, CorrectActionShort, WrongActionShort, SleepWarning, SleepWarningSoon, SleepWarningInstant, GameWarningInstant,
    DirtWarning, DirtHardWarning
}
