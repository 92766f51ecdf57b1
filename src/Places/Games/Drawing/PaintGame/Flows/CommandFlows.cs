using Game.Script.Commands;
using Game.Script.Hints;

namespace Places.Games.Drawing.PaintGame.Flows;

/// <summary>A step that lasts as long as a command.</summary>
public class CommandFlow : Flow
{
    readonly ICommand command;

    public CommandFlow(ICommand command, params Flow[] outputs) : base(outputs)
    {
        this.command = command;
        command.OnComplete = OnComplete;
    }

    public override void OnStart()
    {
        base.OnStart();
        command.Start();
    }

    public override void OnCancel()
    {
        base.OnCancel();
        command.Cancel();
    }
}

public sealed class WaitSecondsFlow(float seconds, params Flow[] outputs) : CommandFlow(new WaitSecondsCommand(seconds), outputs);

/// <summary>Waits until the child touches a thing so.</summary>
public sealed class WaitInteractFlow(InteractType interact, InteractableObject target, params Flow[] outputs) : CommandFlow(new WaitInteractCommand(interact, target), outputs);

public sealed class CharacterSpeakFlow(CharacterBehaviorController character, string line, params Flow[] outputs)
    : CommandFlow(new CharacterSpeakCommand(character, line, priority: 0, disableIfHandled: false), outputs);

public sealed class PlayFxFlow(MultiFxPlayer player, Sound clip, params Flow[] outputs) : CommandFlow(new PlayFxCommand(player, clip), outputs);

public sealed class PlayWrongEffectFlow(UnhideEffect effect, params Flow[] outputs) : CommandFlow(new PlayWrongEffectCommand(effect), outputs);

/// <summary>A hand taps a place. It never ends by itself.</summary>
public sealed class TapHintFlow(float delay, Vector3 place, params Flow[] outputs) : CommandFlow(new HintCommand(delay, place, convertCoordinates: true), outputs);
