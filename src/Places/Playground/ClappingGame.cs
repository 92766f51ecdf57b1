namespace Places.Playground;

/// <summary>Two friends clap into each other's hands, faster and faster, and say a rhyme to it.</summary>
static class ClappingGame
{
    const float Apart = 0.31f;

    static readonly Role Zimble = new("Actor1"), Zuri = new("Actor2");

    public static IReadOnlyList<Vector3> Places { get; } = [new(-0.48f - Apart, 0, 0.3f), new(-0.48f + Apart, 0, 0.3f)];

    public static GraphNode[] Steps() =>
    [
        new AtOnce(Turn(Zimble, Places[1]), Turn(Zuri, Places[0])),
        Clap(TargetedGestureTypeEnum.PushScreen), Clap(TargetedGestureTypeEnum.PushScreen),
        new AtOnce(Zimble.Say(Voices.ClapGame_one), new InTurn(Clap(TargetedGestureTypeEnum.PushButtonRight), Clap(TargetedGestureTypeEnum.PushButtonLeft))),
        new AtOnce(Zuri.Say(Voices.ClapGame_two), new InTurn(Clap(TargetedGestureTypeEnum.PushScreen), Clap(TargetedGestureTypeEnum.PushScreen))),
        new AtOnce(Zimble.Gesture(GestureTypeEnum.LaughLoud), Zuri.Gesture(GestureTypeEnum.JoyJumpWithClap))
    ];

    static GraphTask Turn(Role who, Vector3 to) => who.Does((friend, done) => new CharacterCommandRotateTo(friend, to, done));

    /// <summary>Both use the right hand or both the left one, so the hands meet crosswise.</summary>
    static GraphNode Clap(TargetedGestureTypeEnum hands) => new AtOnce(
        Zimble.Does((who, done) => Reach(who, CharacterNamesEnum.Zuri, hands, done, () => who.Object.Get<CharacterPivot>()!.PlayFx(Media.Find<Sound>(World.Looks.Of([Sounds.Clap_1, Sounds.Clap_2]))))),
        Zuri.Does((who, done) => Reach(who, CharacterNamesEnum.Zimble, hands, done)));

    static CharacterCommandTargetedGesture Reach(CharacterBehaviorController who, CharacterNamesEnum partner, TargetedGestureTypeEnum hands, Action? done, Action? met = null)
    {
        // Each looks at the other.
        if (ServiceLocator.Resolve<CharactersService>()?.GetCharacterByName(partner)?.Object.Get<CharacterPivot>()?.Head is { } face) who.Object.Get<Curiosity>()?.Attend(face);
        return new(who, hands, done, met);
    }
}
