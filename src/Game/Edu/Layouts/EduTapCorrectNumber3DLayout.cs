using Game.Effects.Switches;
using Game.Script;

namespace Game.Edu.Layouts;

/// <summary>Herds of one, two and three come running, and the child taps the one that is asked for. They stay as long as the next rounds are about them.</summary>
public sealed class EduTapCorrectNumber3DLayout : EduTapLayout
{
    const float Moment = 0.5f, Leaving = 1;

    /// <summary>What the herds are, with the answers of the present round.</summary>
    List<EduGameElement> herds = [];
    SceneObject[] packs = [];

    /// <summary>Where the herds stand.</summary>
    public SceneObject[] Places { get; set; } = [];
    /// <summary>How a herd of three stands is found at 3.</summary>
    public Template[] PackTemplates { get; set; } = [];

    public override SceneObject[] Items => Places;

    public override void InitRound(
        List<EduGameElement> items, IReadOnlyDictionary<string, Template> loadedContent, List<EduGameElement>? targets, bool clearContent, bool showRoundCompleteWindow)
    {
        this.showRoundCompleteWindow = showRoundCompleteWindow;
        Log.Info("init round!");
        Fit(items, Places, item => item.balance is { isCorrectAnswer: true });
        // Others come also when the one that is asked for isn't there yet.
        if (clearContent || !items.Exists(item => item.balance is { isCorrectAnswer: true } && herds.Contains(item))) Build(items, loadedContent);
        else
        {
            // The herds stay where they are, whatever the order of the new round is. No other one comes.
            var (free, staying) = (packs.ToList(), new List<SceneObject>());
            items.RemoveAll(item =>
            {
                if (free.Find(pack => herds[Array.IndexOf(packs, pack)].Equals(item)) is not { } known) return true;
                free.Remove(known);
                staying.Add(known);
                return false;
            });
            responseInstances = [.. staying];
            AddElemsToDictionaries(items, responseInstances, true, 0);
        }
        InteractionActiveSelf(true);
        Object.Get<EduFsmController>()?.SendCommand(CharacterGameCommand.StartGame, null);
    }

    void Build(List<EduGameElement> items, IReadOnlyDictionary<string, Template> content)
    {
        Log.Info("clearing!");
        foreach (var pack in packs)
        {
            pack.Get<InteractableObject>()!.OnInteractableInput -= Interact;
            pack.Destroy();
        }
        Place.NewThings();
        herds = items;
        responseInstances = packs = [.. items.Select((item, i) =>
        {
            var pack = PackTemplates[Math.Clamp(item.view!.count, 0, PackTemplates.Length - 1)].Create(Places[i]);
            pack.Get<CountObjectsPack>()!.SetTemplate(content[item.view.contentId!]);
            pack.SetOrder(SlotMaker.Things);
            pack.Get<InteractableObject>()!.OnInteractableInput += Interact;
            return pack;
        })];
        AddElemsToDictionaries(items, packs, true, 0);
        PlayShowReactionClip();
        foreach (var pack in packs) pack.Get<RunningAnimalsPack>()!.RunAppear();
    }

    protected override void Interact(InputType input, InteractableObject target)
    {
        if (input == InputType.MouseDown) Tapped(target.Object, target.Object.Parent!);
    }

    public override void RightReaction(EduGameElement element, Action? onComplete, bool clearAfter)
    {
        var pack = GameElementsInverted[element];
        pack.Get<RunningAnimalsPack>()!.RightClick();
        Place.Right(pack, null);
        fxEffectsControl?.PlayLocalEffect(EduFXEffectType.RightAction, pack.Position);
        fxEffectsControl?.PlayGlobalEffect(EduFXEffectType.Confetti);
        PlayRightReactionClip(pack);
        if (clearAfter) StartRoutine(Clear(onComplete));
        else onComplete?.Invoke();
    }

    IEnumerator<Wait> Clear(Action? onComplete)
    {
        yield return Wait.Seconds(Moment);
        PlayHideReactionClip();
        foreach (var pack in packs) pack.Get<RunningAnimalsPack>()!.RunDisappear();
        yield return Wait.Seconds(Leaving);
        onComplete?.Invoke();
    }

    public override void WrongReaction(EduGameElement element, Action? onComplete)
    {
        var pack = GameElementsInverted[element];
        pack.Get<RunningAnimalsPack>()!.WrongClick();
        After(Moment, () => onComplete?.Invoke());
        fxEffectsControl?.PlayGlobalEffect(EduFXEffectType.RedLight);
        PlayWrongReactionClip(pack);
    }
}

/// <summary>Makes the places of a herd.</summary>
static class Herd
{
    const float Arrival = 1.3f, Apart = 0.4f, Hop = 0.35f;

    /// <summary>The board's own script: when something new is asked, one herd after the other hops, from left to right. So the child looks at each of them.</summary>
    public static void PutRollCall(EduTapCorrectNumber3DLayout board)
    {
        var table = new CommandGraph().On(CharacterGameCommand.StartGame, () =>
            [Act.Wait(Arrival), .. board.Places.SelectMany(place => new GraphNode[] { Act.Call(() => place.PunchMove(new(0, Hop, 0), 0.6f)), Act.Wait(Apart) })]);
        var script = new SceneObject("Script", board.Object);
        script.Add<Blackboard>(b => b.Set(CommandGraph.CallbackObject, board.Object));
        board.Object.Add<EduFsmController>(f => f.fsmOwner = script.Add<GraphOwner>(o => o.Plan = table.Plan));
    }

    public static Template Of(int count, float side) => new($"Herd{count}", () =>
    {
        var herd = new SceneObject($"Herd{count}");
        var (places, room) = CountSpots.Of(count);
        herd.Add<BoxShape>(b => b.Size = new(side, side, 0.1f));
        herd.Add<InteractableObject>();
        herd.Add<CountObjectsPack>(p => p.Transforms = [.. places.Select(place => new SceneObject("Slot", herd) { LocalPosition = (place * side).Deep(), LocalScale = new(MathF.Min(room * side / 2, 1.3f)) })]);
        herd.Add<RunningAnimalsPack>();
        // The hint's hand taps an animal, not the air between them.
        if (count > 0) herd.Get<CountObjectsPack>()!.Transforms[0].Add<EduGamesHintPlace>();
        return herd;
    });
}
