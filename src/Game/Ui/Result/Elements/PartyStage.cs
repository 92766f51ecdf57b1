using Game.Characters.Clips;
using Game.Characters.Clothes;
using Game.Characters.Friends;
using Game.Characters.Looks;

namespace Game.Ui.Result.Elements;

/// <summary>The friend who hosted the game. He claps, and Zimble has his hat on.</summary>
public sealed class PartyStage : FriendStage
{
    /// <summary>So many metres more than on other stages are seen above him, because he jumps with his hat on.</summary>
    public const float RoomForHat = 0.45f;

    static readonly AnimatorPlan Party = new AnimatorPlan("Party")
        .Triggers("Clap", "Jump", "Wave", "Hop")
        .State("Stand", Idles.Stand)
        .State("Clap", Greetings.Clap).Enter("Clap").To("Stand")
        .State("Jump", Joys.JoyJumpWithClap).Enter("Jump").To("Stand")
        .State("Wave", Greetings.Wave).Enter("Wave").To("Stand")
        .State("Hop", Ways.Hop).Enter("Hop").To("Stand")
        .Layer("Breath", adds: true)
        .State("Breathe", Idles.Breathe);

    static readonly string[] Applause = ["Clap", "Clap", "Jump"], Cheers = ["Wave", "Hop", "Clap"];

    CharacterCustomization? clothes;
    float patience;

    protected override AnimatorPlan Plan => Party;

    /// <summary>False when the child has no star: then he cheers the child up instead.</summary>
    public bool Claps { get; set; } = true;

    public override void OnWake()
    {
        base.OnWake();
        Eye.FlatHeight += RoomForHat;
        Eye.Object.LocalPosition += new Vector3(0, RoomForHat / 2, 0);
        if (Who == CharacterNamesEnum.Zimble) clothes = Cast.LetWearHats(Friend, Cast.Curious);
    }

    public override void OnEnabled()
    {
        patience = 0.2f;
        clothes?.Change(CustomizationGroup.Head, ServiceLocator.Resolve<CharactersDataService>()?.GetCharacterClothesByType(Who, CharacterClothes.Hat));
    }

    public override void OnFrame()
    {
        if (Moves.State() != "Stand") return;
        Face.Feel(Emotion.Joy, 0.6f, 0.13f);
        if ((patience -= Clock.Delta) > 0) return;
        patience = World.Looks.Float(0.2f, 0.7f);
        Moves.Fire(World.Looks.Of(Claps ? Applause : Cheers));
    }
}
