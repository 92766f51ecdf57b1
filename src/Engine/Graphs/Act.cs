namespace Engine.Graphs;

/// <summary>The most common steps, written so that a graph reads like the script of a scene.</summary>
public static class Act
{
    public static GraphTask Call(Action call) => new CallStep(_ => call());
    public static GraphTask Call(Action<GraphTask> call) => new CallStep(call);
    /// <summary>Begins what then goes on by itself, such as a concert. When the tasks of its state begin anew, it isn't begun a second time.</summary>
    public static GraphTask Once(Action begin) => new OnceStep(_ => begin());
    public static GraphTask Once(Action<GraphTask> begin) => new OnceStep(begin);
    public static GraphTask Wait(Param<float> seconds) => new WaitStep { Seconds = seconds };
    public static GraphTask WaitUntil(Func<bool> met) => new UntilStep(met);
    public static GraphTask Set(string name, object? value) => new CallStep(t => t.Board.Set(name, value));
    public static GraphTask Say(string text) => new CallStep(_ => Log.Info(text));
    /// <summary>Runs a routine as a task. When the task is stopped, the routine ends too.</summary>
    public static GraphTask Steps(Func<IEnumerator<Wait>> steps) => new RoutineStep(steps);

    sealed class CallStep(Action<GraphTask> call) : GraphTask
    {
        public override bool TakesTime => false;
        public override void OnExecute()
        {
            call(this);
            EndAction();
        }
    }

    internal sealed class OnceStep(Action<GraphTask> begin) : GraphTask
    {
        public override bool TakesTime => false;
        /// <summary>Its state forgets it when it is entered.</summary>
        public bool Begun { get; set; }
        public override void OnExecute()
        {
            if (!Begun)
            {
                Begun = true;
                begin(this);
            }
            EndAction();
        }
    }

    sealed class WaitStep : GraphTask
    {
        public Param<float> Seconds { get; init; } = 1f;
        double end;
        public override void OnExecute() => end = Clock.Now + Seconds.Value;
        public override void OnUpdate() { if (Clock.Now >= end - 1e-6) EndAction(); }
    }

    sealed class UntilStep(Func<bool> met) : GraphTask
    {
        public override void OnExecute() => OnUpdate();
        public override void OnUpdate() { if (met()) EndAction(); }
    }

    sealed class RoutineStep(Func<IEnumerator<Wait>> steps) : GraphTask
    {
        Routine? routine;
        public override void OnExecute()
        {
            routine = StartRoutine(steps());
            OnUpdate();
        }
        public override void OnUpdate() { if (!routine!.Running) EndAction(); }
        public override void OnStop(bool interrupted) => routine?.Stop();
    }
}
