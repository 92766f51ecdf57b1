/*
 * Runs the friends' free time around four things and two group games. OnWake makes a point of
 * interest for each and keeps it under the name that the buttons send; OnStart, which needs Troupe
 * to be set, holds the friends back at first. Toggle and Send both go through Show, which brings
 * the things and moves the friends' start positions to the back row, and OnFrame undoes this after
 * a quiet while. The dictionary row tells the two states apart: it has entries while the things
 * are out and is empty otherwise.
 */
using Game.Characters.Faces;
using Game.Characters.PointsOfInterest;
using Game.Graph;
using Game.Input.Positions;

namespace Game.Characters.Playground;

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

    static readonly Vector3 Berries = new(-1.35f, 0, -0.45f), Snail = new(-0.6f, 0, -0.62f), Drum = new(0.45f, 0, -0.25f), Cushion = new(1.3f, 0, -0.25f);
    static readonly Vector3 BesideBush = new(0.28f, 0, 0.42f), DownFromDrum = Drum + new Vector3(-0.2f, 0, -0.5f);
    static readonly Role Actor = new(POIController.Actor);

    readonly Dictionary<string, POIController> points = [];
    readonly List<SceneObject> things = [];
    /// <summary>
    /// Whoever is in this list keeps the things from disappearing, even if nobody roams or visits.
    /// </summary>
    readonly List<CharacterAnimationController> sleepers = [];
    /// <summary>
    /// The homes from before the move to the back row, kept so that they can be given back.
    /// </summary>
    readonly Dictionary<CharacterAnimationController, Vector3> row = [];
    /// <summary>
    /// Seconds in one stretch without a roaming friend, a sleeper or a visitor; any of them sets it
    /// back to 0.
    /// </summary>
    float unwanted;
    POIService service = null!;

    public Troupe Troupe { get; set; } = null!;

    public override void OnWake()
    {
        service = Object.Add<POIService>();
        Object.Add<Speaker>();
        Single("Berries", Berries, bush =>
        {
            Scenery.Bush(bush, default, 0.27f, 1);
            bush.Add<InteractPositionBase>(p => p.interactPoint = new("Mark", bush) { LocalPosition = BesideBush });
        }, Sniff);
        Single("Snail", Snail, snail => Scenery.Snail(snail).LocalScale = new(2.4f), Watch);
        // The last argument calms a friend down. Above a height of 0.1 he is still on the drum and
        // has to jump off before anything else; on the ground he can rest at once.
        Single("Drum", Drum, Playthings.Drum, Bounce, friend =>
        {
            if (friend.Object.Position.Y > 0.1f) _ = new ActionJump(friend, DownFromDrum, jumpType: JumpTypeEnum.Forward);
            else Troupe.Rest(friend);
        });
        Single("Cushion", Cushion, Playthings.Cushion, Rest);
        Together<GroupPOIController>("Ring", RingDance.Steps, Enumerable.Range(0, RingDance.Dancers).Select(RingDance.Place), p => (p.ActorsCount, p.Weight) = (RingDance.Dancers, 0.4f));
        // The clapping game is for these two only, so it narrows the circle of characters that Put
        // has opened to All.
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

    /// <summary>
    /// Both kinds of points are made here. The name becomes the key in points, and Send looks it up
    /// without a check, so the names in Buttons must match it exactly.
    /// </summary>
    void Put<T>(string name, Func<GraphNode[]> steps, Action<T> settings, Action<CharacterAnimationController>? calm = null) where T : POIController, new()
    {
        var point = new SceneObject($"{name}Point", Object);
        point.Add<GraphOwner>(g => g.Plan = VisitPlan.Of(steps, calm));
        points[name] = point.Add<T>(p =>
        {
            (p.POI_name, p.EnabledCharacters) = (name, All);
            // Comes after the common values, so that a point can replace them, as the clapping
            // game does with EnabledCharacters.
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

    bool IsFreeTime => Troupe.Friends.Exists(f => f.Object.Get<CharacterPOIAgent>()!.Roams);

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
        // Ending free time sends all friends home, busy or not. The things stay until OnFrame has
        // counted out its patience.
        if (IsFreeTime) Troupe.Each(Troupe.GoHome);
        else
        {
            Show();
            service.RestoreAgents(Troupe.Friends.Select(Troupe.Self));
        }
    }

    void Show()
    {
        unwanted = 0;
        // The things are already out. Going on would store the homes a second time and make
        // everything pop up again; only the waiting time has been set back.
        if (row.Count > 0) return;
        foreach (var thing in things) thing.Come(Sounds.Pop_3);
        // The row keeps the home unchanged, while the copy with z 0.75 becomes the start position.
        // All get their new place before the first one is sent off.
        foreach (var friend in Troupe.Friends) Troupe.Self(friend).SavedState.StartPosition = (row[friend] = Troupe.Home(friend)) with { Z = BackRow };
        foreach (var friend in Troupe.Friends) GoHome(friend);
    }

    /// <summary>Only if he has nothing else to do by now.</summary>
    static void GoHome(CharacterAnimationController friend)
    {
        // No action at all in the base channel counts as idle too, since the pattern also lets
        // null through.
        if (Troupe.Self(friend).State == CharacterStateEnum.Available && friend.GetActionInChannel(BodyChanelEnum.Base) is not { IsActive: true }) Troupe.GoHome(friend);
    }

    public override void OnFrame()
    {
        if (row.Count == 0) return;
        // With frames of 0.02 seconds it takes about 125 quiet ones in a row to reach 2.5.
        unwanted = IsFreeTime || sleepers.Count > 0 || IsVisited ? 0 : unwanted + Clock.Delta;
        if (unwanted < Patience) return;
        foreach (var thing in things) thing.Go();
        foreach (var (friend, place) in row)
        {
            // The old home is put back even for a friend who is busy now and does not set off.
            Troupe.Self(friend).SavedState.StartPosition = place;
            GoHome(friend);
        }
        // Only after the loop, because a dictionary must not be cleared while it is being walked
        // through. From here on Show will bring the things again.
        row.Clear();
    }

    /// <summary>Sends the next friend who may visit this point. For a game of several, the others are set free too, so that he can invite them.</summary>
    void Send(string name)
    {
        Show();
        var point = points[name];
        // A press on a busy point still counts as interest, for Show has already set the waiting
        // time back.
        if (point.IsBusy) return;
        if (point is GatheringPOIController) service.RestoreAgents(Troupe.Friends.Select(Troupe.Self));
        // Asks for a free friend at most as often as there are friends, so the search ends even if
        // nobody fits. A friend whose name is None, or whom the point does not take, is passed
        // over. If none is left, nothing more happens.
        for (var tries = Troupe.Friends.Count; tries > 0; tries--)
            if (Troupe.NextFree() is { } friend && friend.Object.Get<CharacterPOIAgent>()!.CharacterPOIName is not POICharacterNamesEnum.None and var who && point.AvailiableForCharacter(who))
            {
                point.Interact(Troupe.Self(friend), () => GoHome(friend));
                return;
            }
    }

    /// <summary>
    /// The command gets done to report its end, and so the walk is over before the next step of the
    /// visit begins.
    /// </summary>
    static GraphTask GoTo(Vector3 place) => Actor.Does((who, done) => new CharacterCommandMove(who, place, MoveType.Walk, done));
    static GraphTask TurnTo(Vector3 place) => Actor.Does((who, done) => new CharacterCommandRotateTo(who, place, done));
    /// <summary>
    /// A thing without a Springy below it is left alone, and the visit goes on.
    /// </summary>
    static GraphTask Poke(SceneObject thing, float strength = 1) => Act.Call(() => thing.GetBelow<Springy>()?.Poke(strength));

    /// <summary>He sniffs until he sneezes, and then picks a berry.</summary>
    static GraphNode[] Sniff(SceneObject bush) =>
    [
        GoTo(Berries + BesideBush), TurnTo(Berries), Actor.Feel(EmotionTypeEnum.Interest, 2), Actor.Gesture(GestureTypeEnum.Sniff),
        Actor.Gesture(GestureTypeEnum.Sniff), Poke(bush), Actor.Gesture(GestureTypeEnum.Sneeze), Poke(bush, 2), Actor.Feel(EmotionTypeEnum.Joy),
        Actor.Does((who, done) => new CharacterCommandFakeTakeItem(who, bush, done)), Actor.Gesture(GestureTypeEnum.EatApple)
    ];

    /// <summary>He watches the snail, and the snail stretches to look at him.</summary>
    static GraphNode[] Watch(SceneObject snail) =>
    [
        GoTo(Snail + new Vector3(0.25f, 0, 0.42f)), TurnTo(Snail), Actor.Feel(EmotionTypeEnum.Surprise, 2), Actor.Gesture(GestureTypeEnum.Squat), Actor.Gesture(GestureTypeEnum.ShowSmall),
        Act.Call(() => snail.ScaleTo(new Vector3(0.8f, 1.25f, 0.8f), 0.25f).Then(() => snail.ScaleTo(Vector3.One, 0.6f).Ease(Ease.ElasticOut))),
        Actor.Gesture(GestureTypeEnum.Hello), Actor.Feel(EmotionTypeEnum.Joy)
    ];

    static GraphNode[] Bounce(SceneObject drum)
    {
        var top = Drum + new Vector3(0, Playthings.DrumTop, 0);
        GraphTask Jump(Vector3 to, JumpTypeEnum way) => Actor.Does((who, done) => new CharacterCommandJump(who, to, done, way));
        // Poke and sound follow the jump as steps of their own, so they come with the landing. The
        // drum gets its Speaker at the first hop and uses it again for the others.
        GraphNode[] Hop(string sound) => [Jump(top, JumpTypeEnum.InPlace), Poke(drum), Act.Call(() => (drum.Get<Speaker>() ?? drum.Add<Speaker>()).PlayOnce(Media.Find<Sound>(sound)))];
        // He comes from the back and leaves to the front. The point to turn to is 50 away along z,
        // so he looks almost straight ahead, even if he lands 0.1 beside the middle.
        return
        [
            GoTo(Drum + new Vector3(-0.1f, 0, 0.6f)), Jump(top, JumpTypeEnum.Forward), TurnTo(Drum - new Vector3(0, 0, 50)), .. Hop(Sounds.Drum_1), Actor.Feel(EmotionTypeEnum.Excitation, 4), .. Hop(Sounds.Drum_2), .. Hop(Sounds.Drum_1),
            .. Hop(Sounds.Drum_3), .. Hop(Sounds.Drum_2), Jump(DownFromDrum, JumpTypeEnum.Forward)
        ];
    }

    /// <summary>
    /// He walks to the front of the cushion and turns his back to it, because the jump into the
    /// seat goes backwards, from z -0.75 to -0.3. The last step makes him stand up again, so that
    /// he does not end the visit sitting.
    /// </summary>
    static GraphNode[] Rest(SceneObject cushion) =>
    [
        GoTo(Cushion + new Vector3(0, 0, -0.5f)), TurnTo(Cushion - new Vector3(0, 0, 50)),
        Actor.Does((who, done) => new CharacterCommandSitStartWithJump(who, Cushion + new Vector3(0, Playthings.CushionTop, -0.05f), done)), Poke(cushion), Actor.Feel(EmotionTypeEnum.Bored, 3),
        Actor.Gesture(GestureTypeEnum.Yawn), Act.Wait(2.5f), Actor.Feel(EmotionTypeEnum.Joy), Actor.Does((who, done) => new CharacterCommandSitEnd(who, done))
    ];

    /// <summary>In their free time the friends sleep while the light is off.</summary>
    void OnLightSwitched()
    {
        if (ServiceLocator.Resolve<SceneLightService>()!.IsLightOn)
        {
            // Each friend gets his free time back only when he has woken up, and not all at the
            // same moment. The callbacks hold the friend himself, so the list can be emptied right
            // away.
            foreach (var friend in sleepers) _ = new CharacterCommandSleepWakeUp(Troupe.Self(friend), SleepTypeEnum.Default, () => service.RestoreAgents([Troupe.Self(friend)]));
            sleepers.Clear();
        }
        else if (IsFreeTime)
        {
            // Filled before the delay of 0.3 seconds, so that the things are held from the moment
            // the light goes out. All friends lie down, even if only one of them was roaming.
            sleepers.AddRange(Troupe.Friends);
            After(0.3f, () => Troupe.Each(friend =>
            {
                _ = new ActionGesture(friend, GestureTypeEnum.Yawn);
                _ = new CharacterCommandSleep(Troupe.Self(friend), SleepTypeEnum.Default);
            }));
        }
    }
}
