using Game.Application.Start;
using Game.Effects.Switches;
using Game.Ui.Menu;
using Game.Video;

namespace Places.Television;

/// <summary>
/// A meadow before the friends' house. The television has come out, and they watch films with the child. Whoever taps a friend is shown what else there is to play.
/// </summary>
public sealed class Television : FriendsScene
{
    public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds", "Fonts", "Sets", "Video", "Television/Evening", .. MenuStand.MediaFolders];

    /// <summary>There is room for the buttons below the friends' feet.</summary>
    protected override void Aim(Camera eye)
    {
        (eye.Object.Position, eye.Object.Angles) = (new(0, 0.95f, -Depth), new(4.6f, 0, 0));
        (eye.FieldOfView, eye.Backdrop) = (26, Backdrop.Sky);
    }

    /// <summary>They also walk behind the set.</summary>
    protected override Vector2 WalkArea => new(4.8f, 3);

    /// <summary>Around a friend who was tapped.</summary>
    static readonly Template Sparkles = new("Sparkles", static () =>
    {
        var stars = Bursts.Stars.Create();
        stars.LocalScale = new(0.16f);
        stars.Add<EffectAutoRemover>();
        return stars;
    });

    public override void Build()
    {
        var alone = PutStage();
        FilmMeadow.Put(this);
        var set = PutSet();
        PutFriend(CharacterNamesEnum.Zimble, 0.12f);
        PutFriend(CharacterNamesEnum.Vavo, 0.88f);

        var canvas = Put("Buttons");
        canvas.Add<Canvas>(c => c.Order = 10);
        var tv = Furniture.Put(canvas, set);
        Furniture.PutToolBar(canvas);
        Put("Screen").Add<ScreenPlace>(p => (p.Set, p.Eye, p.Canvas) = (set, Eye, canvas.Get<Canvas>()!));
        ScreenPlace.PutSides(this, set);

        var behavior = PutBehavior(set);
        Put("Scene").Add<ScenarioSceneController>();
        Put("Evening").Add<VideoSceneController>(s =>
        {
            (s.videoSceneBehavior, s.videoTVController) = (behavior, tv);
            s.OnPushTv += set.Leave;
            s.OnMenuEnabled += shown => { if (shown) set.Leave(); };
        });
        Put("Timers").Add<VideoTimersService>();
        Put("Warnings").Add<VideoSceneGlobalEventListener>();
        Put("Fullscreen").Add<VideoFullscreenManager>(m => m.Object.Add<ObjectsDisabler>(o => o.mainCamera = Eye));
        MenuStand.Put(canvas, Friends[0].Get<CharacterAnimationController>()!).MenuVisibleStateChanged += MakeRoom;
        Put("Sparks").Add<EffectSpawner>(e => e.Sparkles = Sparkles);
        EmptyTapController.Put(this);
        if (alone) Put("Start").Add<StartsAlone>();
    }

    /// <summary>The camera steps back and looks lower, so that the friends stand between the pads and the parents' button. They have no eyes for the sleeping set.</summary>
    void MakeRoom(bool menu)
    {
        Eye.Object.MoveTo(new(0, 0.95f, menu ? -Depth * 1.13f : -Depth), 0.9f).Ease(Ease.SineBoth);
        Eye.Object.TurnTo(new(menu ? 8.7f : 4.6f, 0, 0), 0.9f).Ease(Ease.SineBoth);
        if (menu) foreach (var friend in Friends) _ = new ActionLookAt(friend.Get<CharacterAnimationController>()!, null);
    }

    WalkingSet PutSet()
    {
        var place = Put("Television");
        // On a narrow screen it is smaller, so that there is room for its friends.
        (place.Position, place.LocalScale) = (new(-0.05f, 0, 0.5f), new(Calc.Lerp(0.86f, 1.16f, Calc.InverseLerp(4 / 3f, 16 / 9f, Eye.Aspect))));
        var set = WalkingSet.Put(place, Eye.Object.Angles.X);
        set.BeginsAway = Director.CurrentBlock?.videoModel?.NoVideoOnStartUp() == true;
        set.Screen.Add<ScreenLight>();
        return set;
    }

    VideoSceneBehavior PutBehavior(WalkingSet set)
    {
        var graph = Put("Show");
        var board = graph.Add<Blackboard>(EveningShow.Begin);
        foreach (var friend in Friends) board.Set(friend.Name, friend);
        var owner = graph.Add<GraphOwner>(o => o.BeginsItself = false);
        var moments = graph.Add<FilmMoments>(m => m.Board = board);
        Find("Dresser")!.Get<VideoSceneChanger>()!.fsmOwner = owner;
        var show = new EveningShow
        {
            Moments = moments, Set = set, Audience = Mark("Audience", 0.5f, -1.4f), ZimblesPlace = Mark("Zimble's place", 0.12f, 0), VavosPlace = Mark("Vavo's place", 0.88f, 0),
            PushesFrom = Mark("Where he pushes", 0.25f, 0.1f), Counter = FacingChild(Mark("Behind the menu", 0.5f, 0)),
            Behind = Mark("Behind the set", 0.74f, 1.3f), PeeksOut = Mark("Where he peeks out", 0.22f, 1.15f), Together = Mark("Beside Zimble", 0.22f, 0.5f)
        };
        return Put("Behavior").Add<VideoSceneBehavior>(b =>
        {
            (b.AttractAttentionTree, b.MenuTree) = (show.Attraction, show.Waiting);
            (b.EngagedTree, b.EngagedWithVavoTree) = (show.Engaged, show.EngagedWithVavo);
            (b.treeOwner, b.blackboard) = (owner, board);
            (b.characterBehaviorController, b.characterVavoBehaviorController) = (Friends[0].Get<CharacterBehaviorController>(), Friends[1].Get<CharacterBehaviorController>());
        });
    }

    SceneObject Mark(string name, float at, float z)
    {
        var mark = Put(name);
        mark.Position = Spot(at) with { Z = z };
        return mark;
    }

    static SceneObject FacingChild(SceneObject mark)
    {
        mark.Angles = new(0, 180, 0);
        return mark;
    }
}
