using Game.Application.Start;
using Game.Characters.Friends;

namespace Places.Games.Arcade.BubblesGame2;

/// <summary>
/// Lavender in the evening wind. The friends lie between the rows, and each finger of the child is a bee that blows soap bubbles. The other file tells what the friends do.
/// </summary>
public sealed partial class BubblesGame2 : FriendsScene
{
    /// <summary>All but Vavo, who is too heavy.</summary>
    SceneObject[] fliers = [];
    Evening evening = null!;
    BigBubble bubble = null!;
    BubblesGame2Controller rules = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sounds"];

    /// <summary>On a narrow screen four who lie side by side need more room.</summary>
    static float Wider => Math.Clamp(1.73f * Screen.Height / Screen.Width, 1, 1.3f);

    protected override void Aim(Camera eye)
    {
        base.Aim(eye);
        eye.FieldOfView *= Wider;
    }

    public override void Build()
    {
        var alone = PutStage();
        evening = LavenderField.Put(this, TallBoard);
        var vavo = Lay(CharacterNamesEnum.Vavo, 0.345f, 0.25f);
        var zuri = Lay(CharacterNamesEnum.Zuri, 0.59f, 0.05f);
        var zimble = Lay(CharacterNamesEnum.Zimble, 0.835f, 0);
        var red = Lay(CharacterNamesEnum.Red, 0.11f, 0.2f);
        fliers = [zuri, zimble, red];
        var game = Put("Game");
        game.Add<Speaker>();
        bubble = Put("BigBubble").Add<BigBubble>(b => b.Sleeper = vavo);
        var graph = PutGraph(Write().Plan, game);
        Put("Scene").Add<BubblesSceneController>(s => s.fsmOwner = graph);
        rules = game.Add<BubblesGame2Controller>(g => (g.camera, g.anchor, g.figure, g.fsmOwner) = (Eye, Put("Anchor", new Vector3(0, 1, -0.9f)), Bee.Make(Put("Bee")), graph));
        rules.Leaves = static figure => figure.Get<Bee>()!.LetGo();
        rules.Came += Lift;
        rules.Came += _ => calls = 0;
        rules.Late = () => evening.Share >= 0.85f;
        bubble.Landed += () =>
        {
            foreach (var friend in fliers) friend.MoveBy(new(0, 0.22f, 0), 0.16f).Ease(Ease.SineBoth).Then(() => friend.MoveBy(new(0, -0.22f, 0), 0.16f).Ease(Ease.QuadIn));
        };
        TellsBedtime.Put(this, zimble);
        if (alone) Put("Start").Add<StartsAlone>();
    }

    SceneObject Lay(CharacterNamesEnum who, float at, float depth)
    {
        var friend = PutFriend(who, at);
        friend.Position += new Vector3(0, 0, depth);
        Cast.Seat(friend, true);
        return friend;
    }

    /// <summary>Whom the child touches gets a bubble around him, and flies.</summary>
    void Lift(Vector3 place)
    {
        if (!rules.HasBegun || bubble.Pop(place) || bubble.Flies) return;
        var at = Eye.ToView(place);
        float Far(SceneObject friend)
        {
            var way = Eye.ToView(friend.Position + new Vector3(0, 0.4f, 0)) - at;
            return new Vector2(way.X * Eye.Aspect, way.Y).Length();
        }
        if (Friends.MinBy(Far) is not { } friend || Far(friend) > 0.2f) return;
        Fly(friend);
        ParagraphsService.End(hint);
        rules.SendCommand("Fly");
    }
}

/// <summary>The scene of the bubbles is like any other with a graph.</summary>
public sealed class BubblesSceneController : ScenarioSceneController;
