namespace Game.Tests.Characters;

public sealed class ExtendedStateTests : GameTest
{
    sealed class Hint(List<string> heard) : ICommand
    {
        public Action? OnComplete { get; set; }
        public void Start() => heard.Add("shown");
        public void Cancel() => heard.Add("hidden");
    }

    sealed class Waits(List<string> heard) : GraphTask, ICancelableTask
    {
        public override void OnExecute() { }
        public void Cancel() => heard.Add("called off");
    }

    [Theory]
    [InlineData(true, "shown, called off, hidden")]
    [InlineData(false, "shown")]
    public void Who_leaves_a_state_that_waits_for_the_child_ends_its_hints(bool stops, string expected)
    {
        var heard = new List<string>();
        var hints = new SceneObject("Paragraphs").Add<ParagraphsService>();
        var go = false;
        new SceneObject("Graph").Add<GraphOwner>(o => o.Plan = new(() =>
        {
            var machine = new StateMachine();
            machine.Add(new ExtendedState { StopAllTasks = stops, Actions = new InTurn(Act.Call(() => hints.StartCommand(new Hint(heard))), new Waits(heard)) }).To(machine.State("Next"), _ => go);
            return machine;
        }));
        Steps(5);
        go = true;
        Steps(2);
        Assert.Equal(expected, string.Join(", ", heard));
        Assert.Equal(["cant find command"], Lines(() => hints.StopCommand(new Hint(heard))));
    }
}
