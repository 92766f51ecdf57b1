using Game.Effects.Switches;
using Game.Script.Hints;

namespace Places.Garden.Berries;

/// <summary>
/// The child taps berries, and the friends run in turn and pick them. When he does nothing, one of them goes for a berry by himself, and another one asks him to tap
/// while a hand shows it.
/// <see cref="TaskCollectBerriesGame"/> starts it.
/// </summary>
public sealed class CollectBerriesGameController : Component
{
    public static readonly IReadOnlyList<string> SoundBankIds =
        ["MeetZuri.Strawberries.Zimble.nazhimaj_na_klub", "MeetZuri.Strawberries.Zimble.prosto_nazhimaj_", "Common.CallToAction.Zimble.nu_davaj"];

    static readonly Vector3 Above = new(0, 0.15f, 0);

    readonly Dictionary<SceneObject, CharacterBehaviorController> unfinishedCommands = [], stackedCommands = [];
    readonly Dictionary<SceneObject, bool> collectedItems = [];
    Action? onComplete;
    HintCommand? hint;
    float timeFromLastCollect, timeFromLastAction;
    int lastUsedCharacterIndex = -1;
    bool inited, broken;

    /// <summary>Each has a body, a collider, an <see cref="InteractableObject"/> and a place from which it is picked.</summary>
    public List<SceneObject> CollectableObjects { get; init; } = [];
    /// <summary>They run in this order.</summary>
    public List<CharacterBehaviorController> Characters { get; init; } = [];
    /// <summary>Where each of them waits for his next berry, in the same order. Without a place he stays where he picked the last one.</summary>
    public List<SceneObject> Places { get; init; } = [];
    public Template? ItemTakenEffect { get; set; }
    public List<string> hintReplics { get; init; } = [.. SoundBankIds];
    /// <summary>He asks the child to tap, and may be one of those who run.</summary>
    public CharacterBehaviorController? hintCharacter { get; set; }
    /// <summary>Where the child is.</summary>
    public SceneObject? camera { get; set; }
    /// <summary>Seconds after which one of them goes by himself.</summary>
    public float timeFromLastCollectMax { get; set; } = 10;
    /// <summary>Seconds without a tap after which the child is asked.</summary>
    public float timeFromLastActionMax { get; set; } = 8;
    /// <summary>Told who has picked which berry, when it is gone.</summary>
    public Signal<(CharacterBehaviorController Who, SceneObject Berry)> Taken { get; set; } = new();

    /// <summary>Starts the game, or goes on where it was when it was interrupted.</summary>
    public void Init(Action? onComplete)
    {
        this.onComplete = onComplete;
        foreach (var berry in CollectableObjects)
        {
            berry.Get<InteractableObject>()?.OnInteractableInput -= Hear;
            berry.Get<InteractableObject>()?.OnInteractableInput += Hear;
            berry.Get<Body>()?.Kind = BodyKind.Kinematic;
        }
        if (collectedItems.Count == 0)
        {
            Init();
            return;
        }
        inited = true;
        if (collectedItems.ContainsValue(false)) FetchAgain([.. unfinishedCommands.Keys, .. stackedCommands.Keys]);
        else Finish();
    }

    /// <summary>All berries count as unpicked.</summary>
    public void Init()
    {
        unfinishedCommands.Clear();
        stackedCommands.Clear();
        collectedItems.Clear();
        foreach (var berry in CollectableObjects) collectedItems[berry] = false;
        (timeFromLastCollect, inited) = (0, true);
    }

    /// <summary>The friends are needed elsewhere. What they were sent for is remembered.</summary>
    public void Rest()
    {
        (inited, onComplete) = (false, null);
        HideHint();
    }

    /// <summary>One more berry, which is fetched at once.</summary>
    public void AddItem(SceneObject item)
    {
        if (!CollectableObjects.Contains(item)) CollectableObjects.Add(item);
        collectedItems[item] = false;
        TakeTarget(item);
    }

    /// <summary>As if the child had tapped all berries that are left.</summary>
    public void Resume() => FetchAgain([.. collectedItems.Keys.Where(berry => !collectedItems[berry])]);

    void FetchAgain(SceneObject[] berries)
    {
        unfinishedCommands.Clear();
        stackedCommands.Clear();
        foreach (var berry in berries) TakeTarget(berry);
    }

    void Hear(InputType type, InteractableObject sender)
    {
        if (type != InputType.MouseUp || !inited) return;
        timeFromLastAction = 0;
        HideHint();
        TakeTarget(sender.Object);
    }

    CharacterBehaviorController NextCharacter() => Characters[lastUsedCharacterIndex = (lastUsedCharacterIndex + 1) % Characters.Count];

    void TakeTarget(SceneObject berry)
    {
        var character = NextCharacter();
        if (character == hintCharacter)
        {
            broken = true;
            LookAt(character, null);
        }
        if (!unfinishedCommands.ContainsKey(berry) && !stackedCommands.ContainsKey(berry)) CreateTakeCommand(character, berry);
        berry.Get<SimpleActivatingObject>()?.Activate();
    }

    void CreateTakeCommand(CharacterBehaviorController character, SceneObject berry)
    {
        timeFromLastCollect = 0;
        if (unfinishedCommands.ContainsValue(character))
        {
            stackedCommands[berry] = character;
            return;
        }
        LookAt(character, null);
        _ = new CharacterCommandFakeTakeItem(character, berry, null, () => OnItemTaken(character, berry), simpleAction: true, MoveType.Run);
        berry.Get<Collider>()?.Enabled = false;
        unfinishedCommands[berry] = character;
    }

    void OnItemTaken(CharacterBehaviorController character, SceneObject berry)
    {
        // The command reports its end, too.
        if (!inited || collectedItems[berry]) return;
        Vanish(berry);
        _ = new ActionHandsIdle(character.Object.Get<CharacterAnimationController>()!);
        (timeFromLastCollect, collectedItems[berry]) = (0, true);
        Taken.Send((character, berry));
        if (unfinishedCommands.Remove(berry) && stackedCommands.FirstOrDefault(waiting => waiting.Value == character).Key is { } next)
        {
            stackedCommands.Remove(next);
            CreateTakeCommand(character, next);
        }
        else StepBack(character);
        if (!collectedItems.ContainsValue(false)) Finish();
    }

    /// <summary>So that nobody hides another friend for long.</summary>
    void StepBack(CharacterBehaviorController character)
    {
        if (Places.ElementAtOrDefault(Characters.IndexOf(character)) is not { } place) return;
        _ = new CharacterCommandMove(character, place.Position, MoveType.Walk, () =>
        {
            if (camera.Alive() is { } child) _ = new CharacterCommandRotateTo(character, child.Position);
        });
    }

    void Vanish(SceneObject berry)
    {
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(ItemTakenEffect, berry.Position + Above, autoRemove: true);
        berry.Active = false;
    }

    void Finish()
    {
        inited = false;
        HideHint();
        onComplete?.Invoke();
    }

    public override void OnFrame()
    {
        if (!inited) return;
        timeFromLastCollect += Clock.Delta;
        if (unfinishedCommands.Count == 0 && timeFromLastCollect > timeFromLastCollectMax && CollectableObjects.Find(berry => !collectedItems[berry]) is { } left)
        {
            CreateTakeCommand(NextCharacter(), left);
            return;
        }
        timeFromLastAction += Clock.Delta;
        if (timeFromLastAction <= timeFromLastActionMax) return;
        timeFromLastAction = 0;
        ShowHint();
        Help();
    }

    void ShowHint()
    {
        HideHint();
        if (CollectableObjects.Find(berry => !collectedItems[berry] && !unfinishedCommands.ContainsKey(berry) && !stackedCommands.ContainsKey(berry)) is { } left)
            ParagraphsService.Run(hint = new HintCommand(0, left, true));
    }

    void HideHint()
    {
        ParagraphsService.End(hint);
        hint = null;
    }

    void Help()
    {
        // Whoever turned round now would forget his berry.
        if (hintCharacter.Alive() is not { } friend || camera.Alive() is not { } child || unfinishedCommands.ContainsValue(friend)) return;
        if (hintReplics.FindAll(line => !friend.Object.Get<CharacterAnimationController>()!.HasJustSaid(line)) is not { Count: > 0 } lines) return;
        broken = false;
        _ = new CharacterCommandRotateTo(friend, child.Position, () =>
        {
            if (broken) return;
            if (inited && !CharactersService.SomebodySpeaks) _ = new CharacterCommandSayReply(friend, () => LookAt(friend, null), World.Luck.Of(lines));
            else LookAt(friend, null);
        });
        LookAt(friend, child);
    }

    static void LookAt(CharacterBehaviorController who, SceneObject? target) => _ = new ActionLookAt(who.Object.Get<CharacterAnimationController>()!, target);

    public override void OnDestroyed()
    {
        HideHint();
        foreach (var berry in CollectableObjects) berry.Alive()?.Get<InteractableObject>()?.OnInteractableInput -= Hear;
    }
}
