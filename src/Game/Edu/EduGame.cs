using Game.Application.Start;
using Game.Characters.Commands.Reactions;
using Game.Edu.Catalogue;
using Game.Effects;
using Game.Play;
using Game.Play.Kit;
using Game.Script;
using Game.Sets;

namespace Game.Edu;

/// <summary>
/// The scene of all exercises. Zimble asks, the child answers on a board before him, and a friend may watch. What lies on the board comes from the block, the world
/// around it from the <see cref="EduPlace"/>.
/// </summary>
public sealed class EduGame : FriendsScene
{
    const float BoardDistance = 3.7f, HostAt = 0.1f, GuestAt = 0.225f, GuestBehind = 3.4f;
    /// <summary>Seconds after bedtime. Even slow hands need less for a whole exercise.</summary>
    const float TimeToFinish = 240;

    static readonly Role Zimble = Role.Of(CharacterNamesEnum.Zimble);

    // The block may change before the scene is closed.
    readonly EduGameModel? model = Director.CurrentBlock?.eduGameModel;
    readonly EduPlace place;

    public EduGame() => place = EduPlaces.Of(model?.gameName);

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sets", "Edu/Cards", "Edu/Voices", .. model?.ContentPacks().Select(pack => $"Edu/{pack}") ?? [], .. place.MediaFolders];

    public override void Build()
    {
        EduElements.ListAll();
        EduLayouts.ListAll();
        Landscapes.ListAll();

        var alone = PutStage();
        Put("Sky").Add<Sky>(s => s.Look = place.Sky);
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (place.Sun, new(42, 34, 0)));
        Put("Air").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, place.Air));
        foreach (var (sound, volume) in place.Noises) Put("Noise").AddNoise(sound, volume);
        PutFriend(CharacterNamesEnum.Zimble, HostAt);
        PutGuest();
        Warm();

        var hud = GameHud.Create(Put("Hud")).Object;
        var exercise = TallBoard("Exercise", BoardDistance);
        Put("Shared").Add<EduInjectionService>(s => (s.Place, s.Land, s.RoundCompleteWindow) = (place, Put("Land"), EduFurniture.RoundWindow(hud)));
        Put("Replay").Add<EduReplayManager>();
        EduFurniture.Bar(hud);
        // Beside the way back on a narrow screen, too.
        EduFurniture.Bubble(exercise, new(MathF.Max((HostAt * 2 - 1) * PlayArea.Side + 0.4f, 2.55f - PlayArea.Side), 2.8f));
        EmptyTapController.Put(this);

        exercise.Add<Speaker>();
        exercise.Add<EduSoundController>(s => s.audioSource = exercise.Get<Speaker>());
        exercise.Add<EduHintController>();
        exercise.Add<EduFXEffectsControl>(f =>
            (f.redLightEffect, f.confettiEffect, f.rightActionEffect, f.levelCompleteEffect) = (EduFurniture.RedLight(hud), Praise.Confetti(exercise), Praise.Found(exercise), Praise.Complete(exercise)));
        exercise.Add<EduCharacterSpeakControl>(s => s.characterBehaviorController = Friends[0].Get<CharacterBehaviorController>());
        var table = StandardRows.Of(Zimble);
        Write(table);
        exercise.Add<EduFsmController>(f => f.fsmOwner = PutScript(table.Plan, exercise).fsmOwner);
        exercise.Add<EduInitializer>();
        TellsBedtime.Put(this, Friends[0]);
        Put("Bedtime").Add<Bedtime>(b =>
        {
            (b.Friend, b.Patience) = (Friends[0].Get<CharacterBehaviorController>()!, TimeToFinish);
            // The quiet time begins anew. Otherwise he would ask once more, in the middle of his good night.
            b.Hush = static () => { foreach (var hints in Scenes.All<EduHintsBase>()) hints.InitDynamicHints(false); };
        });
        if (alone) Put("Start").Add<StartsAlone>();
    }

    /// <summary>What the rules tell the host. Numbers are said by the rules themselves.</summary>
    static void Write(CommandGraph table)
    {
        const string word = "word";
        // He names what was touched, and leaves the rest to the child.
        table.On(CharacterGameCommand.WrongReaction, () => [Find((rules, last) => EduWords.Wrong(last, rules.CurrentRound)), Zimble.SayFrom(word, GestureTypeEnum.TalkInterrupt1)]);
        table.On(CharacterGameCommand.RightReaction, () =>
        [
            Find((rules, last) => rules.RoundIsDone ? EduWords.Together(last, rules.CurrentRound) : null), Zimble.Gesture(GestureTypeEnum.JoyJump, waits: false),
            new While(new Ask(board => board.Get<string?>(word) is null), Zimble.React(ComplexCommandType.CorrectAction)), Zimble.SayFrom(word)
        ]);
        table.On(CharacterGameCommand.FinishGame, () => [new AtOnce(Zimble.React(ComplexCommandType.GamePass), Zimble.Gesture(GestureTypeEnum.JoyJumpWithClap))]);

        static GraphTask Find(Func<EduBaseGameController, EduGameElement, string?> find) => Act.Call(task =>
            task.Board.Set(word, ServiceLocator.Resolve<EduInjectionService>()?.EduBaseGameController is { LastAnswer: { } last } rules ? find(rules, last) : null));
    }

    /// <summary>Evening, night and rain would turn Zimble brown. A warm lamp before the friends keeps their colours.</summary>
    void Warm()
    {
        var light = MathF.Min(place.Sun.R, place.Sun.G);
        if (light >= 0.9f) return;
        var before = Friends[0].Position + new Vector3(0.7f, 1, -1.3f);
        Put("Warmth").Add<Light>(l =>
        {
            l.Kind = LightKind.Lamp;
            l.Color = Color.Of("#FFD092");
            l.Reach = 6;
            l.Strength = MathF.Min(0.4f, 1.5f * (1 - light));
            l.Object.Position = before;
        });
    }

    void PutGuest()
    {
        if (place.Guest is not { } who) return;
        var guest = PutFriend(who, GuestAt);
        guest.Position = Eye.FromView(new(GuestAt, 0.5f, Depth + GuestBehind)) with { Y = 0, Z = GuestBehind };
        guest.Get<CharacterBehaviorController>()!.SavedState.Position = guest.Position;
        guest.Add<EduGuest>();
    }
}
