namespace Game.Tests.Flow;

public class StateChangeTests : FlowTest
{
    [Fact]
    public void The_start_leads_from_the_root_scene_through_the_services_to_the_first_block()
    {
        var lines = new List<string>();
        void Hear(LogLevel level, string text)
        {
            if (level != LogLevel.Info || text.StartsWith("STARTAPP") || text.StartsWith("SSSS") || text is "InitialisableUtility IInitialisable Complete") lines.Add(text);
        }
        Log.Written += Hear;
        try { Begin(); }
        finally { Log.Written -= Hear; }
        Assert.Equal(
        [
            "STARTAPP StartApp", "InitialisableUtility IInitialisable Complete", "STARTAPP Go online mode", lines.Find(l => l.StartsWith("STARTAPP test locale"))!,
            "SSSS SetState data.Name RescuoMenu", "SSSS Transition BEGIN RescuoMenu", "SSSS Transition END RescuoMenu",
        ], lines);
        Assert.Equal(["AnotherBystander load later [Menu]", "Bystander load [Menu]", "AnotherBystander start next [Menu]", "Bystander start [Menu]"], Told);
        Assert.False(Window.Visible);
    }

    [Fact]
    public void A_change_tells_all_services_in_the_order_of_their_names_around_the_change_of_scenes()
    {
        Begin();
        Told.Clear();
        Director.ExitCurrentBlock(null);
        Settle();
        Assert.Equal(
        [
            "AnotherBystander stop later [Menu]", "Bystander stop [Menu]",
            "AnotherBystander unload next [Menu]", "Bystander unload [Menu]",
            "AnotherBystander load later [Garden]", "Bystander load [Garden]",
            "AnotherBystander start next [Garden]", "Bystander start [Garden]",
        ], Told);
    }
}
