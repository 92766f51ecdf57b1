namespace Game.Play.Kit;

/// <summary>A game that can tell what comes next: the piece to drag and the place for it, or twice null.</summary>
public interface IPuzzleGameHintGetter
{
    KeyValuePair<SceneObject?, SceneObject?> GetHintTarget();
}

/// <summary>Drag hints for a game. It belongs on the object of the game's controller, beside an <see cref="EduHintController"/> and an <see cref="EduSoundController"/>.</summary>
public sealed class PuzzleGameHints : HintsDragBase
{
    IPuzzleGameHintGetter? gameController;

    public override void OnStart()
    {
        base.OnStart();
        (hintController, soundController, gameController) = (Object.Get<EduHintController>(), Object.Get<EduSoundController>(), Object.Get<IPuzzleGameHintGetter>());
    }

    protected override bool GetHintTarget()
    {
        hintTarget = gameController?.GetHintTarget() ?? default;
        return HintTargetKeyIsValid() && HintTargetValueIsValid();
    }

    protected override bool HintTargetKeyIsValid() => hintTarget.Key.Alive() is not null;
    protected override bool HintTargetValueIsValid() => hintTarget.Value.Alive() is not null;

    public override void OnFrame()
    {
        if (DeveloperMode.Pressed(Key.F)) InitDynamicHints(true);
    }
}
