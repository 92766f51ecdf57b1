using Game.Characters.PointsOfInterest;
using Game.Input.Positions;

namespace Places.Playground;

/// <summary>
/// What there is to do in the friends' free time: berries to sniff at, a snail to watch, a drum to bounce on, a cushion to rest on, a ring dance and a clapping
/// game. When the light goes out, all lie down; when it goes on, they get up again.
/// </summary>
public sealed class Leisure : Component
{
    const POICharacterNamesEnum Zimble = POICharacterNamesEnum.Zimble, Zuri = POICharacterNamesEnum.Zuri, All = Zimble | Zuri | POICharacterNamesEnum.Vavo;
    /// <summary>Friends who have nothing to do stand in a row at this z, behind the things.</summary>
    const float BackRow = 0.75f;
    /// <summary>The things disappear after so many seconds without a visitor.</summary>
    const float Patience = 2.5f;

    readonly Dictionary<string, POIController> points = [];
    readonly List<SceneObject> things = [];
    readonly List<CharacterAnimationController> sleepers = [];
    readonly Dictionary<CharacterAnimationController, Vector3> row = [];
    float unwanted;
    POIService service = null!;

    public Troupe Troupe { get; set; } = null!;
    /// <summary>Removes things of other games that stand in the same places.</summary>
    public Action? MakeRoom { get; set; }

    public override void OnWake()
    {
        service = Object.Add<POIService>();
        Object.Add<Speaker>();
        Single("Berries", Pastimes.Berries, bush =>
        {
            Scenery.Bush(bush, default, 0.27f, 1);
            bush.Add<InteractPositionBase>(p => p.interactPoint = new("Mark", bush) { LocalPosition = Pastimes.BesideBush });
        }, Pastimes.Sniff);
        Single("Snail", Pastimes.Snail, snail => Scenery.Snail(snail).LocalScale = new(2.4f), Pastimes.Watch);
        Single("Drum", Pastimes.Drum, Playthings.Drum, Pastimes.Bounce, friend =>
        {
            if (Troupe.IsUp(friend)) _ = new ActionJump(friend, Pastimes.DownFromDrum, jumpType: JumpTypeEnum.Forward);
            else Troupe.Rest(friend);
        });
        Single("Cushion", Pastimes.Cushion, Playthings.Cushion, Pastimes.Rest);
        Together<GroupPOIController>("Ring", RingDance.Steps, Enumerable.Range(0, RingDance.Dancers).Select(RingDance.Place), p => (p.ActorsCount, p.Weight) = (RingDance.Dancers, 0.4f));
        Together<ExactGroupPOIController>("Clap", ClappingGame.Steps, ClappingGame.Places, p => (p.Actors, p.EnabledCharacters) = ([Zimble, Zuri], Zimble | Zuri));
    }

    void Single(string name, Vector3 place, Action<SceneObject> build, Func<SceneObject, GraphNode[]> steps, Action<CharacterAnimationController>? calm = null)
    {
        var thing = new SceneObject(name, Object) { Position = place };
        build(thing);
        thing.Active = false;
        things.Add(thing);
        // The point stays active while its thing is hidden.
        Put<POIController>(name, () => steps(thing), _ => { }, calm);
    }

    void Together<T>(string name, Func<GraphNode[]> steps, IEnumerable<Vector3> places, Action<T> settings) where T : GatheringPOIController, new() => Put<T>(name, steps, p =>
    {
        p.StartPoints = [.. places.Select(place => new SceneObject("Mark", p.Object) { Position = place })];
        settings(p);
    });

    void Put<T>(string name, Func<GraphNode[]> steps, Action<T> settings, Action<CharacterAnimationController>? calm = null) where T : POIController, new()
    {
        var point = new SceneObject($"{name}Point", Object);
        point.Add<GraphOwner>(g => g.Plan = VisitPlan.Of(steps, calm));
        points[name] = point.Add<T>(p =>
        {
            (p.POI_name, p.EnabledCharacters) = (name, All);
            settings(p);
        });
    }

    public override void OnStart()
    {
        ServiceLocator.Resolve<SceneLightService>()!.Switched += OnLightSwitched;
        // They stand in a row until the child gives them free time.
        foreach (var friend in Troupe.Friends) service.CancelForCharacter(Troupe.Self(friend));
    }

    public IReadOnlyList<(string Button, string? Sign, Action Does)> Buttons =>
    [
        (Pictures.ButtonYellow, Pictures.SignFreeTime, Toggle),
        (Pictures.ButtonGreen, Pictures.SignBerries, () => Send("Berries")), (Pictures.ButtonGreen, Pictures.SignSnail, () => Send("Snail")),
        (Pictures.ButtonGreen, Pictures.SignDrum, () => Send("Drum")), (Pictures.ButtonGreen, Pictures.SignCushion, () => Send("Cushion")),
        (Pictures.ButtonPink, Pictures.SignRing, () => Send("Ring")), (Pictures.ButtonPink, Pictures.SignClap, () => Send("Clap"))
    ];

    static bool Roams(CharacterAnimationController friend) => friend.Object.Get<CharacterPOIAgent>()!.Roams;
    bool IsFreeTime => Troupe.Friends.Exists(Roams);

    bool IsVisited
    {
        get
        {
            foreach (var (_, point) in points) if (point.IsVisited) return true;
            return false;
        }
    }

    void Toggle()
    {
        if (IsFreeTime) GoBackToWork();
        else
        {
            Show();
            service.RestoreAgents(Troupe.Friends.Select(Troupe.Self));
        }
    }

    /// <summary>Ends the free time of all friends.</summary>
    void GoBackToWork()
    {
        foreach (var friend in Troupe.Friends.FindAll(Roams))
        {
            service.CancelForCharacter(Troupe.Self(friend));
            SendHome(friend);
        }
    }

    /// <summary>A friend whom the child is touching goes home when she has let him go.</summary>
    static void SendHome(CharacterAnimationController friend)
    {
        if (Troupe.Self(friend).State == CharacterStateEnum.Available) Troupe.GoHome(friend);
        else Troupe.Belong(friend, Troupe.Home(friend));
    }

    void Show()
    {
        unwanted = 0;
        if (row.Count > 0) return;
        MakeRoom?.Invoke();
        foreach (var thing in things) thing.Come(Sounds.Pop_3);
        foreach (var friend in Troupe.Friends) Troupe.Self(friend).SavedState.StartPosition = (row[friend] = Troupe.Home(friend)) with { Z = BackRow };
        foreach (var friend in Troupe.Friends) GoHome(friend);
    }

    /// <summary>True when he has nothing else to do. A friend on his way home has time, too.</summary>
    static bool HasTime(CharacterAnimationController friend) => Troupe.Self(friend).State == CharacterStateEnum.Available
        && (friend.GetActionInChannel(BodyChanelEnum.Base) is not { IsActive: true } || Troupe.Self(friend).SavedState.Position == Troupe.Home(friend));

    static void GoHome(CharacterAnimationController friend)
    {
        if (HasTime(friend)) Troupe.GoHome(friend);
    }

    bool IsWanted => IsFreeTime || sleepers.Count > 0 || IsVisited || Troupe.Friends.Exists(f => Troupe.Self(f).State != CharacterStateEnum.Available);

    public override void OnFrame()
    {
        if (row.Count == 0) return;
        unwanted = IsWanted ? 0 : unwanted + Clock.Delta;
        if (unwanted >= Patience) PackUp(HasTime);
    }

    /// <summary>Removes the things and sends the friends home, so that another game has room.</summary>
    public void Clear()
    {
        if (row.Count == 0) return;
        foreach (var friend in Troupe.Friends) service.CancelForCharacter(Troupe.Self(friend));
        PackUp(_ => true);
    }

    void PackUp(Predicate<CharacterAnimationController> goesHome)
    {
        foreach (var thing in things) thing.Go();
        foreach (var (friend, place) in row)
        {
            var goes = goesHome(friend);
            Troupe.Self(friend).SavedState.StartPosition = place;
            if (goes) SendHome(friend);
        }
        row.Clear();
    }

    /// <summary>Sends the next friend who may visit this point. For a game of several, the others are set free too, so that he can invite them.</summary>
    void Send(string name)
    {
        Show();
        var point = points[name];
        if (point.IsBusy) return;
        var free = IsFreeTime;
        bool May(CharacterAnimationController friend) =>
            friend.Object.Get<CharacterPOIAgent>()!.CharacterPOIName is not POICharacterNamesEnum.None and var who && point.AvailiableForCharacter(who);
        if (point is GatheringPOIController) service.RestoreAgents(Troupe.Friends.FindAll(May).Select(Troupe.Self));
        for (var tries = Troupe.Friends.Count; tries > 0; tries--)
            if (Troupe.NextFree() is { } friend && May(friend))
            {
                point.Interact(Troupe.Self(friend), () =>
                {
                    if (free || !IsFreeTime) GoHome(friend);
                    else GoBackToWork();
                });
                return;
            }
    }

    /// <summary>In their free time the friends sleep while the light is off.</summary>
    void OnLightSwitched()
    {
        if (ServiceLocator.Resolve<SceneLightService>()!.IsLightOn)
        {
            foreach (var friend in sleepers) _ = new CharacterCommandSleepWakeUp(Troupe.Self(friend), SleepTypeEnum.Default, () => service.RestoreAgents([Troupe.Self(friend)]));
            sleepers.Clear();
        }
        else if (IsFreeTime)
        {
            sleepers.AddRange(Troupe.Friends);
            After(0.3f, () => Troupe.Each(LieDown));
        }
    }

    /// <summary>In their row there is room for all to lie side by side.</summary>
    static void LieDown(CharacterAnimationController friend)
    {
        var (who, place) = (Troupe.Self(friend), Troupe.Home(friend));
        _ = new CharacterCommandMove(who, place, MoveType.Run, () =>
            _ = new CharacterCommandRotateTo(who, Troupe.Child(place), () => _ = new CharacterCommandSleep(who, SleepTypeEnum.Default)));
    }
}
