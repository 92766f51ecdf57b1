namespace Places.Games.Drawing.PaintGame.Flows;

public sealed class CallbackFlow(Action? action, params Flow[] outputs) : Flow(outputs)
{
    public override void OnStart()
    {
        base.OnStart();
        action?.Invoke();
        // The action may have stopped everything, this step too.
        if (Active) OnComplete();
    }
}

/// <summary>Starts its outputs, which race from here on.</summary>
public sealed class StartGroupFlow : Flow
{
    public override void OnStart()
    {
        base.OnStart();
        OnComplete();
    }
}

/// <summary>Who arrives here first has won: all others of the group are cancelled.</summary>
public sealed class EndGroupFlow(StartGroupFlow startGroup, params Flow[] outputs) : Flow(outputs)
{
    public StartGroupFlow StartGroup => startGroup;

    public override void OnStart()
    {
        base.OnStart();
        FlowUtility.StopGroupFlow(startGroup);
        OnComplete();
    }
}

/// <summary>Goes on with one of its outputs.</summary>
public sealed class RandomFlow(params Flow[] outputs) : Flow(outputs)
{
    public override void OnStart()
    {
        base.OnStart();
        if (Outputs.Length == 0) return;
        World.Looks.Of(Outputs).OnStart();
        // It must not complete, or the others would start, too. Its output may have ended the whole group already.
        if (Active) OnCancel();
    }
}
