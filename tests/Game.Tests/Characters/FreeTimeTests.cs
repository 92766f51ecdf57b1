using Game.Characters.Friends;
using Game.Characters.PointsOfInterest;

namespace Game.Tests.Characters;

/// <summary>Friends visit points of interest in their free time.</summary>
public sealed class FreeTimeTests : GameTest
{
    const POICharacterNamesEnum Zimble = POICharacterNamesEnum.Zimble, Zuri = POICharacterNamesEnum.Zuri, Vavo = POICharacterNamesEnum.Vavo, All = Zimble | Zuri | Vavo;

    readonly POIService service;
    readonly SceneLightService light;
    readonly List<string> heard = [];

    public FreeTimeTests()
    {
        new SceneObject("Loop").Add<UpdateService>();
        new SceneObject("Floor").Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0, 8, 8)]);
        new SceneObject("Characters").Add<CharactersService>();
        service = new SceneObject("Points").Add<POIService>();
        light = new SceneObject("Light").Add<SceneLightService>();
    }

    CharacterBehaviorController Friend(Template who, float x, bool roams = false)
    {
        var friend = who.Create();
        friend.Position = new(x, 0, 0);
        friend.Get<CharacterPOIAgent>()!.Enabled = roams;
        return friend.Get<CharacterBehaviorController>()!;
    }

    /// <summary>A visit lasts as long as the given time.</summary>
    T Point<T>(string name, float seconds = 1, Action<T>? settings = null) where T : POIController, new()
    {
        var thing = new SceneObject(name);
        thing.Add<GraphOwner>(g => g.Plan = VisitPlan.Of(() =>
            [Act.Call(t => heard.Add($"{name}: {string.Join(" ", t.Board.Names.Where(n => n.StartsWith(POIController.Actor, StringComparison.Ordinal)).Select(n => t.Board.Get<SceneObject>(n)?.Name))}")), Act.Wait(seconds)],
            friend => heard.Add($"{friend.Object.Name} calms down")));
        return thing.Add<T>(p =>
        {
            (p.POI_name, p.EnabledCharacters) = (name, All);
            settings?.Invoke(p);
        });
    }

    GroupPOIController Ring(int actors) => Point<GroupPOIController>("Ring", settings: p =>
        (p.ActorsCount, p.StartPoints) = (actors, [.. Enumerable.Range(0, actors).Select(i => new SceneObject("Mark") { Position = new(i, 0, 1) })]));

    string Heard => string.Join(", ", heard);

    [Fact]
    public void They_visit_one_point_after_the_other_and_stay_when_there_is_none()
    {
        Friend(Cast.Zimble, 0, roams: true);
        Friend(Cast.Red, 1, roams: true);
        Steps(120);
        Assert.Empty(heard);
        Point<POIController>("Berries");
        Point<POIController>("Snail");
        Steps(60 * 40);
        // Never the same point twice in a row, and Red has no points.
        Assert.InRange(heard.Count, 5, 14);
        Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
        Assert.All(heard, visit => Assert.EndsWith(": Zimble", visit));
    }

    [Fact]
    public void Heavier_points_are_chosen_more_often()
    {
        var points = new[] { 1, 1, 2, 0 }.Select(w => Point<POIController>($"{w}", settings: p => p.Weight = w)).ToArray();
        Steps(2);
        var count = points.ToDictionary(p => p, _ => 0);
        for (var i = 0; i < 4000; i++) count[service.GetRandomPOI(Zuri, null)!]++;
        Assert.Equal([1000, 1000, 2000, 0], points.Select(p => count[p]), (a, b) => Math.Abs(a - b) < 150);
        Assert.Null(service.GetRandomPOI(POICharacterNamesEnum.None, null));
    }

    /// <summary>OnComplete is called once, whatever ends the visit.</summary>
    [Theory]
    [InlineData("its end", "Berries: Zimble")]
    [InlineData("a touch", "Berries: Zimble")]
    [InlineData("the dark", "Berries: Zimble, Zimble calms down")]
    [InlineData("other plans", "Berries: Zimble")]
    [InlineData("cancel", "Berries: Zimble")]
    [InlineData("the point has gone", "Berries: Zimble")]
    [InlineData("somebody else", "Berries: Zimble, Berries: Zuri")]
    [InlineData("he has gone", "Berries: Zimble")]
    public void A_visit_ends(string by, string heard)
    {
        var (point, zimble, ends) = (Point<POIController>("Berries"), Friend(Cast.Zimble, 0), 0);
        Steps(2);
        point.Interact(zimble, () => ends++);
        Assert.True(point.IsBusy && point.IsActiveForCharacter(zimble));
        Steps(20);
        if (by == "a touch") zimble.ChangeState(CharacterStateEnum.Unavailable);
        if (by == "the dark") light.SwitchLight(false);
        if (by == "other plans") service.CancelForCharacter(zimble);
        if (by == "cancel") point.Cancel();
        if (by == "the point has gone") point.Object.Destroy();
        if (by == "he has gone") zimble.Object.Destroy();
        if (by == "somebody else") point.Interact(Friend(Cast.Zuri, 1), null);
        Steps(by == "its end" ? 70 : 10);
        var told = by == "he has gone" ? 0 : 1;
        Assert.Equal((told, heard), (ends, Heard));
        Steps(200);
        Assert.Equal(told, ends);
        if (point.Alive() is not null) Assert.Equal(by == "the dark", point.IsBusy);
    }

    [Fact]
    public void Three_come_together_and_part_again()
    {
        foreach (var (who, x) in new[] { (Cast.Zimble, -1f), (Cast.Zuri, 0), (Cast.Vavo, 1) }) Friend(who, x, roams: true);
        Steps(60);
        Ring(3);
        Steps(60 * 30);
        Assert.InRange(heard.Count, 3, 9);
        foreach (var name in new[] { "Zimble", "Zuri", "Vavo" }) Assert.All(heard, visit => Assert.Contains(name, visit));
    }

    [Fact]
    public void Without_enough_friends_nobody_waits()
    {
        var (ring, zimble, ends) = (Ring(3), Friend(Cast.Zimble, 0, roams: true), 0);
        Friend(Cast.Zuri, 1, roams: true);
        Steps(2);
        ring.Interact(zimble, () => ends++);
        Assert.Equal((1, false), (ends, ring.IsBusy));
    }

    [Fact]
    public void An_invitation_holds_although_he_has_just_tried_to_gather_others()
    {
        var (zimble, zuri, ends) = (Friend(Cast.Zimble, 0, roams: true), Friend(Cast.Zuri, 1), 0);
        var (crowd, pair) = (Ring(3), Ring(2));
        Steps(2);
        pair.Interact(zuri, () => ends++);
        crowd.Interact(zimble, null);
        Steps(60 * 6);
        Assert.Equal((1, "Ring: Zuri Zimble"), (ends, Heard.Split(", ")[0]));
    }

    [Fact]
    public void Who_is_called_away_from_a_gathering_comes_when_it_is_over()
    {
        var (zimble, zuri) = (Friend(Cast.Zimble, 0, roams: true), Friend(Cast.Zuri, 1));
        var (pair, door) = (Ring(2), Point<POIController>("Door", settings: p => p.Weight = 0));
        Steps(2);
        pair.Interact(zuri, null);
        Until(() => heard.Count > 0, otherwise: "they never meet");
        zimble.Object.Get<CharacterPOIAgent>()!.SetPassivePOI(door);
        Steps(60 * 9);
        Assert.Contains("Door: Zimble", Heard);
    }

    [Fact]
    public void A_gathering_to_which_somebody_never_comes_is_given_up()
    {
        var (zimble, zuri, ends) = (Friend(Cast.Zimble, 0), Friend(Cast.Zuri, 1, roams: true), 0);
        var ring = Ring(2);
        Steps(2);
        // Her own graph must not react to the invitation.
        zuri.Object.Get<GraphOwner>()!.Paused = true;
        ring.Interact(zimble, () => ends++);
        Steps(60 * 19);
        Assert.Equal((0, true), (ends, ring.IsBusy));
        Steps(90);
        Assert.Equal((1, false), (ends, ring.IsBusy));
        Assert.False(zuri.Object.Get<Blackboard>()!.Get<bool>(CharacterPOIAgent.IsPassivePOI));
        Assert.Empty(heard);
    }

    [Fact]
    public void A_scene_with_a_cast_comes_again_only_after_a_pause_and_another_one()
    {
        ExactGroupPOIController Scene(string name) => Point<ExactGroupPOIController>(name, settings: p => (p.Actors, p.EnabledCharacters) = ([Zuri, Zimble], Zuri | Zimble));
        var (clapping, hiding) = (Scene("Clapping"), Scene("Hiding"));
        var (zimble, zuri, ends) = (Friend(Cast.Zimble, 0), Friend(Cast.Zuri, 1, roams: true), 0);
        Friend(Cast.Vavo, 2, roams: true);
        zuri.Object.Get<GraphOwner>()!.Paused = true;
        Steps(2);
        clapping.Interact(zimble, () => ends++);
        clapping.Interact(zuri, () => ends++, mainCharacter: false);
        Steps(90);
        // Each friend always has the same role, whoever begins the visit.
        Assert.Equal((2, "Clapping: Zimble Zuri"), (ends, Heard));
        Assert.Empty(service.GetFreePOIs(Zuri));
        Steps(60 * 20);
        Assert.Equal([hiding], service.GetFreePOIs(Zuri));
    }

    [Fact]
    public void The_dark_has_only_points_of_its_own()
    {
        Point<POIController>("Berries");
        var moon = Point<POIController>("Moon", settings: p => p.CanStartInDarkness = true);
        Steps(2);
        Assert.Equal(2, service.GetFreePOIs(Vavo).Count);
        light.SwitchLight(false);
        Assert.Equal([moon], service.GetFreePOIs(Vavo));
    }

    [Fact]
    public void Whom_the_child_holds_goes_nowhere()
    {
        Point<POIController>("Berries");
        var zimble = Friend(Cast.Zimble, 0, roams: true);
        Steps(10);
        zimble.ChangeState(CharacterStateEnum.Unavailable);
        Steps(170);
        Assert.Equal("Berries: Zimble", Heard);
        zimble.ChangeState(CharacterStateEnum.Available);
        Steps(60 * 7);
        Assert.InRange(heard.Count, 2, 4);
    }
}
