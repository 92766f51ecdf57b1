using Game.Characters.Commands.Reactions;
using Game.Script;
using Game.Script.Hints;
using Game.Script.Tasks;
using Game.Ui;

namespace Game.Play.Stories;

/// <summary>
/// Waits until the child has touched something so many times. Each touch is answered, also one that comes before the wish has been spoken to its end.
/// </summary>
public sealed class AskState : WaitAvailableState
{
    /// <summary>Whoever shall be pulled or flicked is shown so: upwards, from his feet to here.</summary>
    static readonly Vector3 Pull = new(0, 0.8f, 0);
    /// <summary>How near to its goal a thing must be dropped.</summary>
    const float Near = 0.5f;
    /// <summary>After so many touches that weren't what was asked for, a friend helps.</summary>
    const int Tries = 6;
    /// <summary>After so many touches of friends who weren't meant, too.</summary>
    const int Strays = 3;

    readonly Thing target;
    readonly InteractType how;
    readonly int times;
    readonly SceneObject? to;
    readonly GraphState waits, goesOnAlone;
    readonly CharacterTaskSpeak? asks;
    readonly bool answersInWords;
    SceneObject? thing;
    InteractLayer? layer;
    // Touches as they were asked for, and how many of them have been answered; others of the same thing; touches of friends who weren't meant.
    int touched, answered, misses, strays;
    // What comes next, as soon as nobody speaks.
    bool wishNext, handNext;
    bool handWasShown, gaveUp, pressCounted;

    /// <summary>Told what the child shall touch, if it is there.</summary>
    public Action<AskState, SceneObject?>? Began { get; init; }
    /// <summary>The hand shows a throw to there. Any throw counts.</summary>
    public SceneObject? Towards { get; init; }
    public Action? Left { get; init; }
    public Action? Touched { get; init; }
    /// <summary>The child has been asked for the same before.</summary>
    public bool Again { get; init; }

    /// <summary>Whether it is the child's turn and nothing else happens.</summary>
    public bool Waits => waits.Running;

    public AskState(Thing target, InteractType how, int times, SceneObject? to, GraphNode[] wish, GraphNode[] each, GraphNode[] otherwise)
    {
        (this.target, this.how, this.times, this.to) = (target, how, times, to);
        asks = wish.SelectMany(static step => step.Below<CharacterTaskSpeak>()).LastOrDefault();
        answersInWords = each.Any(static step => step.Below<SpeakingTask>().Any());
        var machine = new StateMachine();
        var begins = machine.State("begin");
        var wishes = machine.Add(new TalkState { Name = "wish", Actions = new InTurn([Act.Call(() => wishNext = false), .. wish]) { GoesOn = true } });
        waits = machine.State("wait", Act.WaitUntil(static () => false));
        var shows = machine.Add(new TalkState { Name = "show", Actions = new InTurn(Act.Call(() => (handWasShown, handNext) = (true, false)), Act.Call(ShowHand), Reminder.Of(LikeThis())) { GoesOn = true } });
        var answers = machine.State("answer", [new InTurn(each) { GoesOn = true }, Act.Call(() => answered++), Act.Call(Praise)]);
        goesOnAlone = machine.State("otherwise", otherwise);
        var done = machine.State("done");
        done.EndsAll = true;
        // An answer that was interrupted is given again, and nobody is asked for what he has done already.
        foreach (var state in new[] { begins, wishes, waits, shows }) state.To(answers, _ => touched > answered);
        begins.To(wishes);
        foreach (var state in new[] { wishes, waits, shows }) state.To(goesOnAlone, _ => gaveUp);
        wishes.To(waits);
        waits.To(shows, _ => handNext).To(wishes, _ => wishNext);
        shows.To(waits);
        answers.To(done, _ => !answers!.Running && answered >= times).To(waits);
        goesOnAlone.To(done);
        Actions = new InTurn(machine);
    }

    public override void OnEnter()
    {
        touched = answered = misses = strays = 0;
        wishNext = handNext = handWasShown = gaveUp = false;
        thing = target.Value(this).Alive();
        if (thing is null)
        {
            Log.Warning($"{Agent.Path}: nothing is there to be touched in \"{Name}\"");
            gaveUp = true;
        }
        else
        {
            // Nobody else gets his touches now.
            layer = thing.Get<InteractLayerController>()?.GetLayer(LayerEnum.ScenarioLayer);
            layer?.EnableLayer(this, true);
            (thing.Get<InteractableObject>() ?? thing.Add<InteractableObject>()).OnInteractableInput += Hear;
        }
        Began?.Invoke(this, thing);
        base.OnEnter();
    }

    public override void OnExit()
    {
        layer?.EnableLayer(this, false);
        layer = null;
        thing.Alive()?.Get<InteractableObject>()?.OnInteractableInput -= Hear;
        Left?.Invoke();
        base.OnExit();
    }

    /// <summary>Who has done it once knows what is wanted, and a hand is enough.</summary>
    public void Repeat()
    {
        if (answered == 0) wishNext = true;
        else ShowHand();
    }

    /// <summary>A hand shows how, and whoever has asked says so.</summary>
    public void Show() => handNext = true;
    /// <summary>The friends go on without him.</summary>
    public void GiveUp() => gaveUp = true;

    /// <summary>He would rather play with a friend. First the hand reminds him, then the story goes on.</summary>
    protected override void TouchedAgain()
    {
        if (touched > answered || goesOnAlone.Running) return;
        if (++strays < Strays) Show();
        else GiveUp();
    }

    /// <summary>Whoever asks falls silent when the child has done it already, because another friend may answer. The hand stays.</summary>
    sealed class TalkState : ExtendedState
    {
        protected override void StopParagraphs() { }
    }

    GraphNode[] LikeThis() => asks is null ? [] : [new CharacterTaskSpeakFromSoundBank("LikeThis") { characterTransform = asks.characterTransform }];

    /// <summary>Where nobody answers in words, whoever needs the hand for each touch would otherwise play in silence.</summary>
    void Praise()
    {
        if (!handWasShown || answersInWords || answered >= times || CharactersService.SomebodySpeaks) return;
        if (asks?.GetCharacterTransform().Alive()?.Get<CharacterBehaviorController>() is { } friend) _ = new CharacterComplexCommandCorrectActionShort(friend, null);
    }

    /// <summary>Only the hand, without a word.</summary>
    public void ShowHand()
    {
        if (thing.Alive() is null) return;
        var shows = how == InteractType.Tap ? new HintCommand(0, thing!, true) : (ICommand)new DragHintCommand(0, thing!, Goal());
        ServiceLocator.Resolve<ParagraphsService>()?.StartCommand(shows);
    }

    HintPlace Goal() => to.Alive() ?? Towards.Alive() ?? HintPlace.Beside(thing!, Pull);

    void Hear(InputType type, InteractableObject sender)
    {
        if (type == InputType.MouseDown)
        {
            pressCounted = false;
            Touched?.Invoke();
            ServiceLocator.Resolve<ParagraphsService>()?.StopCommands();
        }
        if (Fits(type)) Hit();
        else if (type == InputType.Click) Miss();
    }

    /// <summary>One press may fit twice, such as a flick that is also a drag.</summary>
    void Hit()
    {
        if (pressCounted || touched == times) return;
        touched++;
        pressCounted = true;
        misses = strays = 0;
    }

    /// <summary>He has tapped the right thing instead of pulling it: the hand shows how, the first time with a word.</summary>
    void Miss()
    {
        if (!pressCounted && ++misses >= Tries) GiveUp();
        if (touched > answered) return;
        if (handWasShown) ShowHand();
        else Show();
    }

    bool Fits(InputType type) => how switch
    {
        // Small hands mean to tap a friend and carry him off. What can't be carried is stroked.
        InteractType.Tap => type == InputType.Click || type == InputType.StartDrag && (thing!.Get<CharacterPivot>() is not null || thing.Get<ActiveObjectAnimationController>() is null),
        InteractType.Drag when to.Alive() is { } goal => type == InputType.StopDrag && Vector2.Distance(thing!.Position.Flat(), goal.Position.Flat()) < Near,
        // A friend answers at once, a thing when it is let go.
        InteractType.Drag => type == (thing!.Get<CharacterPivot>() is null ? InputType.StopDrag : InputType.StartDrag),
        // A slow flick is a drag.
        _ => type is InputType.Swipe or InputType.StopDrag
    };
}
