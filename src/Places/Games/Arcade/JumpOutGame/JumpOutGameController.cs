using Game.Audio;
using Game.Characters.Walls;
using Game.Effects;

namespace Places.Games.Arcade.JumpOutGame;

/// <summary>
/// Friends pop up here and there and hide again, and the child taps the one who is sought. Nobody can lose; the friends' table says when it is over.
/// </summary>
public sealed class JumpOutGameController : GameBaseController
{
    /// <summary>Seconds of hiding, and of being seen.</summary>
    const float Shortest = 2, Longest = 5;
    const float Slide = 0.3f;
    /// <summary>How far up a friend waits for his next turn, out of sight.</summary>
    const float Away = 100;
    /// <summary>Without a touch for so many seconds the hand shows the one who is sought.</summary>
    const float Patience = 8;

    readonly JumpOutGameOutputParameters record = new();
    readonly Dictionary<CharacterBehaviorController, JumpOutPlace?> characterPlaces = [];
    readonly HashSet<CharacterBehaviorController> characterTouches = [];
    readonly List<Routine> turns = [];
    FrustumSidesService frustumSidesService = null!;
    Routine? comment;
    bool stuck, explained;

    public List<JumpOutPlace> AppearPlacesList { get; } = [];
    public List<CharacterBehaviorController> Characters { get; } = [];
    public Sound? touchSound { get; set; }
    /// <summary>Who is sought.</summary>
    public CharacterNamesEnum currentCharacter { get; set; } = CharacterNamesEnum.Zuri;

    /// <summary>A friend has come out of hiding, or was touched by a child who seeks another one.</summary>
    public Signal<CharacterBehaviorController> Appeared { get; set; } = new();
    public Signal<CharacterBehaviorController> Mistaken { get; set; } = new();
    public Signal<CharacterBehaviorController> Hidden { get; set; } = new();

    /// <summary>How long it has been going on.</summary>
    public float Seconds => PlayTime;

    CharacterBehaviorController? Sought => Characters.Find(c => c.CharacterName == currentCharacter);
    // Who peeks comes into the picture a moment after he has got his place.
    bool SoughtIsSeen => Sought is { } friend && characterPlaces.GetValueOrDefault(friend) is not null && !characterTouches.Contains(friend)
        && Camera.Main!.ToView(Face(friend).Position) is { X: > 0 and < 1, Y: > 0 and < 1 };

    public override GameOutputParametersBase GetOutputParameters() => record;
    protected override bool ChildCanAct => turns.Count > 0;
    public override Deed Wanted => SoughtIsSeen ? Deed.Tap(Face(Sought!)) : default;

    static SceneObject Face(CharacterBehaviorController friend) => friend.Object.Get<CharacterPivot>()!.Head!;

    // The friends' table begins by itself, and the hide-and-seek a moment later.
    public override void Init()
    {
        base.Init();
        After(1, Begin);
    }

    void Begin()
    {
        frustumSidesService = ServiceLocator.Resolve<FrustumSidesService>()!;
        foreach (var character in Characters)
        {
            character.Object.Get<InteractableObject>()!.OnInteractableInput += OnCharacterInteract;
            characterPlaces[character] = null;
            turns.Add(StartRoutine(ShowCharacter(character)));
        }
        Silence.After(Patience, () => stuck = true);
    }

    IEnumerator<Wait> ShowCharacter(CharacterBehaviorController character)
    {
        while (true)
        {
            yield return Wait.Seconds(World.Luck.Float(Shortest, Longest));
            // When all places are taken, he tries again at his next turn.
            if (!AppearCharacter(character)) continue;
            yield return Wait.Seconds(World.Luck.Float(Shortest, Longest));
            var hidden = false;
            HideCharacter(character, () => hidden = true);
            yield return Wait.Until(() => hidden);
        }
    }

    /// <summary>Returns false when there is no place for him.</summary>
    public bool AppearCharacter(CharacterBehaviorController character)
    {
        var free = AppearPlacesList.FindAll(place => !place.busy && place.Neighbour?.busy != true && !(character.CharacterName == CharacterNamesEnum.Zuri && place.frustumSide == FrustumSide.Top));
        if (free.Count == 0) return false;
        AppearCharacter(character, World.Luck.Of(free));
        return true;
    }

    public void AppearCharacter(CharacterBehaviorController character, JumpOutPlace place)
    {
        var moves = character.Object.Get<CharacterAnimationController>()!;
        if (place.frustumSide != FrustumSide.None)
            _ = new ActionLookOutOfScreen(moves, place.frustumSide, frustumSidesService.GetRandomPointForShowingOutOfScreen(place.frustumSide));
        else if (place is { from: { } from, to: { } to })
        {
            if (character.CharacterName != CharacterNamesEnum.Zuri) _ = new ActionLookOutOfScreen(moves, FrustumSide.Bottom, to.Position);
            else
            {
                character.Object.Turn = from.Turn;
                _ = new ActionTweenPosition(moves, from.Position, to.Position, Slide);
            }
        }
        characterPlaces[character] = place;
        characterTouches.Remove(character);
        place.busy = true;
        Appeared.Send(character);
    }

    public void HideCharacter(CharacterBehaviorController character) => HideCharacter(character, null);

    void HideCharacter(CharacterBehaviorController character, Action? then)
    {
        if (character.CharacterName == currentCharacter) HideHand();
        var moves = character.Object.Get<CharacterAnimationController>()!;
        if (character.CharacterName == CharacterNamesEnum.Zuri && characterPlaces[character] is { frustumSide: FrustumSide.None, from: { } from, to: { } to })
            _ = new ActionTweenPosition(moves, to.Position, from.Position, Slide, Gone, Gone);
        else _ = new ActionHideOutOfScreen(moves, Gone, Gone);

        void Gone()
        {
            if (characterPlaces[character] is not { } place) return;
            character.Object.Position += new Vector3(0, Away, 0);
            place.busy = false;
            characterPlaces[character] = null;
            Hidden.Send(character);
            then?.Invoke();
        }
    }

    void OnCharacterInteract(InputType inputType, InteractableObject target)
    {
        if (inputType != InputType.MouseDown || turns.Count == 0 || target.Object.Get<CharacterPivot>() is null) return;
        var character = target.Object.Get<CharacterBehaviorController>()!;
        if (characterPlaces[character] is null || !characterTouches.Add(character)) return;
        PlaySound(touchSound);
        stuck = false;
        ChildActed();
        if (character.CharacterName == currentCharacter) Correct(character);
        else Wrong(character);
    }

    void Correct(CharacterBehaviorController found)
    {
        Comment("CorrectAction");
        record.userRightCount++;
        PlayEffect(Bursts.Stars, Face(found));
    }

    void Wrong(CharacterBehaviorController other)
    {
        Comment("WrongAction");
        record.userWrongCount++;
        Mistaken.Send(other);
    }

    /// <summary>The seeker finishes his sentence first: a quick child still hears whom he shall find.</summary>
    void Comment(string subject)
    {
        if (SoundBank.Instance.GetSoundById(CharacterNamesEnum.Zimble, subject) is not { } line) return;
        comment?.Stop();
        comment = StartRoutine(Say(line));
    }

    IEnumerator<Wait> Say(Sound line)
    {
        var seeker = Host!.Object.Get<CharacterAnimationController>()!;
        yield return Wait.Until(() => explained && !seeker.HasActiveAction<ActionSpeak>());
        _ = new ActionSpeak(seeker, line);
    }

    public override void OnFrame()
    {
        if (!stuck || !SoughtIsSeen) return;
        stuck = false;
        ShowHand(Face(Sought!));
    }

    /// <summary>From now on nobody comes out of hiding, and who is still seen goes.</summary>
    public void Finish()
    {
        comment?.Stop();
        foreach (var turn in turns) turn.Stop();
        turns.Clear();
        foreach (var (character, place) in characterPlaces.ToArray()) if (place is not null) HideCharacter(character);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        explained |= command == CharacterGameCommand.StartGame;
        if (command == CharacterGameCommand.Complete) ExitBlock(true);
        return command == CharacterGameCommand.Complete;
    }
}

public sealed class JumpOutGameOutputParameters : GameOutputParametersBase
{
    public int userRightCount { get; set; }
    public int userWrongCount { get; set; }
}
