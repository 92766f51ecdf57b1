using Game.Application.Start;
using Game.Characters.Friends;
using Game.Characters.Walls;
using Game.Effects;
using Game.Script;

namespace Game.Play;

/// <summary>What games and stories have in common: a camera, a floor with edges, friends on it, and a graph by which they speak.</summary>
public abstract class FriendsScene : Scene
{
    /// <summary>Metres from the camera to the line on which the friends stand, and on which y is 0 on the ground.</summary>
    protected const float Depth = 5.2f;

    readonly List<SceneObject> friends = [];

    /// <summary>False for a scene beside another one that has them already.</summary>
    protected virtual bool BringsServices => true;
    /// <summary>Behind the friends it is dark. So the parents' button is light.</summary>
    protected virtual bool Night => false;
    protected Camera Eye { get; private set; } = null!;
    /// <summary>In a game the host comes first.</summary>
    protected IReadOnlyList<SceneObject> Friends => friends;

    /// <summary>Camera, services and ground. Returns true when the scene was opened alone and has to start itself.</summary>
    protected bool PutStage()
    {
        var alone = StandAlone.Put();
        Eye = Put("Camera").Add<Camera>(Aim);
        if (BringsServices)
        {
            Put("Characters").Add<CharactersService>();
            Put("Paragraphs").Add<ParagraphsService>();
        }
        FriendsFloor.Put(this, Eye, -Eye.Object.Position.Z, WalkArea.X, WalkArea.Y);
        // Nobody sees the ground, so fingers reach what lies behind it.
        Eye.Layers &= ~Layers.Mask("Ground");
        return alone;
    }

    /// <summary>How the camera looks at the friends. Its distance from them is its z.</summary>
    protected virtual void Aim(Camera eye)
    {
        (eye.Object.Position, eye.Object.Angles) = (new(0, 1.05f, -Depth), new(2.5f, 0, 0));
        (eye.FieldOfView, eye.Backdrop) = (26, Backdrop.Sky);
    }

    /// <summary>Where the friends may walk: metres from left to right and from front to back.</summary>
    protected virtual Vector2 WalkArea => new(4.4f, 1.6f);

    /// <summary>The scene's controller with the graph by which the friends act.</summary>
    /// <param name="answersTo">Hears what has been carried out.</param>
    protected ScenarioSceneController PutScript(GraphPlan plan, SceneObject? answersTo = null)
    {
        var graph = PutGraph(plan, answersTo);
        return Put("Scene").Add<ScenarioSceneController>(s => (s.fsmOwner, s.SkyboxType) = (graph, Night ? SkyboxType.Night : SkyboxType.Day));
    }

    /// <summary>The graph by which the friends act. It knows them by their names, and begins when the scene's controller switches it on.</summary>
    protected GraphOwner PutGraph(GraphPlan plan, SceneObject? answersTo)
    {
        var graph = Put("CharactersGraph");
        graph.Active = false;
        graph.Add<Blackboard>(b =>
        {
            b.Set(CommandGraph.CallbackObject, answersTo);
            foreach (var friend in friends) b.Set(friend.Name, friend);
        });
        return graph.Add<GraphOwner>(o => o.Plan = plan);
    }

    /// <param name="at">His place as a share of the picture's width.</param>
    protected SceneObject PutFriend(CharacterNamesEnum who, float at)
    {
        var friend = Cast.Of(who).Create();
        var place = FriendsSpot(at);
        (friend.Position, friend.Angles) = (place, new(0, 180 + place.X * 12, 0));
        // If the child drags him away, he comes back here and faces the child again.
        (friend.Get<CharacterBehaviorController>()!.SavedState.Position, friend.Get<CharacterBehaviorController>()!.SavedState.ForwardLook) = (place, friend.Forward);
        friend.Add<StandsAbout>();
        friends.Add(friend);
        return friend;
    }

    /// <summary>
    /// For drawings: a flat world that stands so far before the camera, 19.2 units wide and 10.8 high, with (0, 0) in the middle. What stands nearer than
    /// <see cref="Depth"/> covers the friends. All of it is seen on every screen: on a narrow one it shrinks, and stays on the lower edge of the picture.
    /// </summary>
    protected SceneObject Board(string name, float distance) => Board(name, distance, MathF.Min(1, Screen.Width / 1920f));

    /// <summary>A board that always fills the height of the picture, so a narrow screen cuts off its sides: for scenery, and for games that arrange their things by the width.</summary>
    protected SceneObject TallBoard(string name, float distance) => Board(name, distance, 1);

    SceneObject Board(string name, float distance, float size)
    {
        var board = Put(name);
        (board.Position, board.Turn, board.LocalScale) = (Eye.FromView(new(0.5f, size / 2, distance)), Eye.Object.Turn, new(Eye.HeightAt(distance) / 10.8f * size));
        return board;
    }

    /// <summary>A place on the friends' line, by its share of the picture's width: so they fit on narrow and on wide screens.</summary>
    protected Vector3 Spot(float at) => Eye.FromView(new(at, 0.5f, -Eye.Object.Position.Z)) with { Y = 0, Z = 0 };

    /// <summary>The same for a friend: on a narrow screen, too, the edge doesn't cut him, unless he shall stand outside the picture.</summary>
    protected Vector3 FriendsSpot(float at)
    {
        const float elbow = 0.36f;
        var place = Spot(at);
        return at is <= 0 or >= 1 ? place : place with { X = Math.Clamp(place.X, Spot(0).X + elbow, Spot(1).X - elbow) };
    }

    /// <summary>From the beginning he looks about, yawns or scratches himself while nobody needs him.</summary>
    sealed class StandsAbout : Component
    {
        public override void OnStart()
        {
            var body = Object.Get<CharacterAnimationController>()!;
            // Who has sat down or set out already goes on with that.
            if (body.GetActionInChannel(BodyChanelEnum.Base) is ActionIdle)
                _ = new CharacterActionIdle(body, Object.Get<CharacterPivot>()!.DefaultIdleType, null, null, setKinematicImmediately: true);
        }
    }
}
