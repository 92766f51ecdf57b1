using Game.Application.Start;
using Game.Effects.Switches;
using Game.Ui.Menu;
using Game.Video;

namespace Places.Television;

/// <summary>
/// A summer night before the friends' house. The television has come out, and they watch films with the child. Whoever taps a friend is shown what else there is to play.
/// </summary>
public sealed class Television : FriendsScene
{
    public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds", "Fonts", "Sets", "Video", "Pictures/Buttons", "Pictures/Frames", "Television/Evening"];

    protected override void Aim(Camera eye)
    {
        (eye.Object.Position, eye.Object.Angles) = (new(0, 0.95f, -Depth), new(4.6f, 0, 0));
        (eye.FieldOfView, eye.Backdrop) = (26, Backdrop.Sky);
    }

    public override void Build()
    {
        var alone = PutStage();
        Put("Sky").Add<Sky>(s => s.Look = SkyLook.Night with { SunPlace = new(-13, 10), SunSize = 1.6f });
        Put("Moonlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(0.62f, 0.66f, 1), new(42, 34, 0)));
        Put("Air").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.4f, 0.38f, 0.72f)));
        Outdoors.House(Put("Meadow"), night: true);
        var set = PutSet();
        var (zimble, vavo) = (PutFriend(CharacterNamesEnum.Zimble, 0.12f), PutFriend(CharacterNamesEnum.Vavo, 0.88f));

        var canvas = Put("Buttons");
        canvas.Add<Canvas>(c => c.Order = 10);
        var tv = Furniture.Put(canvas, set);
        Furniture.PutToolBar(canvas);

        Put("Screen").Add<ScreenPlace>(p => (p.Set, p.Eye, p.Canvas) = (set, Eye, canvas.Get<Canvas>()!));

        var graph = Put("Show");
        var board = graph.Add<Blackboard>();
        foreach (var friend in Friends) board.Set(friend.Name, friend);
        foreach (var (name, value) in new (string, object)[]
            { ("endingShow", false), ("endingActionType", ""), ("currentIdleNodeName", "idle"), ("timeEventNodeName", "idle"), ("sayReplyId", 0), ("showVideoPlayer", false), ("showVavo", true), (EveningShow.Moment, "") }) board.Set(name, value);
        var owner = graph.Add<GraphOwner>(o => o.BeginsItself = false);
        graph.Add<FilmMoments>(m => m.Board = board);

        var show = new EveningShow(set.Screen, Mark("Pushes", 0.27f, -0.1f), Mark("Behind", 0.2f, 1.2f), Mark("Together", 0.2f, 0))
        {
            ZimblesPlace = Mark("Zimble's place", 0.12f, 0), VavosPlace = Mark("Vavo's place", 0.88f, 0), Audience = Mark("Audience", 0.5f, -1.4f)
        };
        var behavior = Put("Behavior").Add<VideoSceneBehavior>(b =>
        {
            (b.AttractAttentionTree, b.EngagedTree, b.MenuTree, b.EngagedWithVavoTree) = (show.Attraction, show.Engaged, show.Waiting, show.EngagedWithVavo);
            (b.treeOwner, b.blackboard) = (owner, board);
            (b.characterBehaviorController, b.characterVavoBehaviorController) = (zimble.Get<CharacterBehaviorController>(), vavo.Get<CharacterBehaviorController>());
        });
        Put("Scene").Add<ScenarioSceneController>();
        Put("Evening").Add<VideoSceneController>(s => (s.videoSceneBehavior, s.videoTVController, s.OnPushTv) = (behavior, tv, s.OnPushTv + set.Leave));
        Put("Timers").Add<VideoTimersService>();
        Put("Warnings").Add<VideoSceneGlobalEventListener>();
        Put("Fullscreen").Add<VideoFullscreenManager>(m => m.Object.Add<ObjectsDisabler>(o => o.mainCamera = Eye));
        Put("Menu").Add<MenuSceneController>();
        Put("Energy").Add<EnergyPanelService>();
        EmptyTapController.Put(this);
        if (alone) Put("Start").Add<StartsAlone>();
    }

    WalkingSet PutSet()
    {
        var set = Put("Television");
        (set.Position, set.LocalScale) = (new(-0.05f, 0, 0.5f), new(1.18f));
        return WalkingSet.Put(set, Eye.Object.Angles.X);
    }

    SceneObject Mark(string name, float at, float z)
    {
        var mark = Put(name);
        mark.Position = Spot(at) with { Z = z };
        return mark;
    }
}
