namespace Game.Graph.Tasks;

/// <summary>Steps that go on beside the script: they are cancelled all together when a state is left early.</summary>
static class Paragraphs
{
    public static void Start(ICommand command)
    {
        if (ServiceLocator.Resolve<ParagraphsService>() is { } paragraphs) paragraphs.StartCommand(command);
        else command.Start();
    }
}
