namespace Engine.Graphs;

/// <summary>The most common steps, written so that a graph reads like the script of a scene.</summary>
public static class Act
{
    public static GraphTask Call(Action call) => new CallStep(_ => call());
    public static GraphTask Call(Action<GraphTask> call) => new CallStep(call);
    /// <summary>
    /// Steps that aren't repeated when the tasks of their state begin anew: those that start what then goes on by itself, such as a concert, and those that are over, such as a greeting.
    /// </summary>
    public static GraphNode Once(params GraphNode[] steps) => new OnceStep(new InTurn(steps) { GoesOn = true });
    public static GraphNode Once(Action begin) => Once(Call(begin));
    public static GraphNode Once(Action<GraphTask> begin) => Once(Call(begin));
    public static GraphTask Wait(Param<float> seconds) => new WaitStep { Seconds = seconds };
    public static GraphTask WaitUntil(Func<bool> met) => new UntilStep(met);
    public static GraphTask Set(string name, object? value) => new CallStep(t => t.Board.Set(name, value));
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

    internal sealed class OnceStep(GraphNode steps) : GraphNode
    {
        public override IReadOnlyList<GraphNode> Children { get; } = [steps];
        /// <summary>Its state forgets it when it is entered.</summary>
        public bool Done { get; set; }

        protected override void Begin() => Continue();

        protected override void Continue()
        {
            var run = ThisRun;
            var status = Done ? GraphStatus.Success : steps.Tick();
            if (!StillIn(run) || status == GraphStatus.Running) return;
            Done = true;
            EndRun(run, status == GraphStatus.Success);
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
