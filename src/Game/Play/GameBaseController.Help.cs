using Game.Script.Hints;
using Game.Ui;

namespace Game.Play;

// Help for a child who is stuck.
public abstract partial class GameBaseController
{
    ICommand? hand;
    DragHelp? dragHelp;

    /// <summary>Counts while the child could act and does nothing: <c>Silence.After(8, ShowApple).After(15, SayHelp)</c></summary>
    protected SilenceClock Silence => field ??= Object.Add<SilenceClock>(c => c.Counts = () => ChildIsFree && !exited && !isBeingInterrupted);

    /// <summary>
    /// What a child who understands the game would do now, also while no hand shows it. The stage's small hands do it, late and badly (<c>./stage clumsy</c>).
    /// Unless a game overrides it, they wait for the hint hand.
    /// </summary>
    public virtual Deed Wanted => new(Hint.Way, Fingers: Hint.Fingers);

    /// <summary>A game overrides it if the child sometimes has to wait.</summary>
    protected virtual bool ChildCanAct => true;
    bool ChildIsFree => blackboard is not null && ChildCanAct && Table?.IsNeeded(currentCommand) != true;

    /// <summary>To be called for each touch that means something in the game. Right and wrong reactions call it themselves.</summary>
    /// <param name="right">It has brought him on, so nobody need show him how to drag.</param>
    /// <param name="inVain">It was a mistake that nobody answers. Who makes one after the other is helped, too, and the hand stays until he follows it.</param>
    protected void ChildActed(bool right = false, bool inVain = false)
    {
        if (right) dragHelp?.Done();
        // Who taps on what a hand shows him to drag gets nowhere, either.
        if (inVain || ShowsDrag)
        {
            Silence.Tried();
            return;
        }
        Silence.Restart();
        HideHand();
    }

    /// <summary>A hand shows a child who only taps how to drag. It leaves by itself when he does, but not when his finger slips.</summary>
    protected bool ShowsDrag => dragHelp?.Shown == true;

    /// <summary>For a child who only taps, a hand drags the thing that the game wants to be dragged. False when there is none.</summary>
    protected virtual bool ShowDrag()
    {
        if (exited || Wanted is not { Rests: false, Way: [{ Thing: not null } from, .., var to] }) return false;
        // Some games have shown it already.
        if (!HandIsShown) ShowHand(from, to);
        return true;
    }

    /// <summary>A hand taps this thing, and follows it, or this place in the world. There is one hand at a time.</summary>
    protected void ShowHand(HintPlace place) => ShowHand(new HintCommand(0, place, true));
    /// <summary>The hand drags from one thing or place to another.</summary>
    protected void ShowHand(HintPlace from, HintPlace to) => ShowHand(new DragHintCommand(0, from, to));

    /// <summary>Shows any other hint.</summary>
    protected void ShowHand(ICommand hint)
    {
        HideHand();
        hand = hint;
        ParagraphsService.Run(hint);
    }

    protected bool HandIsShown => ParagraphsService.Runs(hand);

    protected void HideHand()
    {
        ParagraphsService.End(hand);
        hand = null;
    }
}
