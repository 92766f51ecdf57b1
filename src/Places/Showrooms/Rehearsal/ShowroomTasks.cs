using Game.Application.Start;
using Game.Characters.Props;
using Game.Characters.Walls;
using Game.Effects;
using Game.Effects.Cameras;
using Game.Effects.Pulses;
using Game.Effects.Switches;
using Game.Script.Tasks;
using Game.Video;
using Places.Playground;
using Places.Showrooms.Lights;
using Places.Showrooms.SnowParty;

namespace Places.Showrooms.Rehearsal;

/// <summary>
/// The rehearsal: every task of the scripts by its name. Zimble does it, with the ball or with the door, whichever was touched last. The play button shows a chain of
/// nodes instead.
/// </summary>
public sealed class ShowroomTasks : FriendsScene
{
    const float Behind = 0.5f;
    /// <summary>Where bubbles appear, from his feet.</summary>
    static readonly Vector3 Aside = new(0.5f, 1.1f, 0);

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sets", "Showrooms/HideAndSeek", "Pictures/Buttons", "Pictures/Frames"];

    public override void Build()
    {
        PutStage();
        Nursery.Floor(Put("Floor"));
        Nursery.Wall(Put("Wall"), false);
        var sun = Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.04f, 1, 0.94f), new(42, 34, 0)));
        var actor = PutFriend(CharacterNamesEnum.Zimble, 0.22f);
        PutCrew(actor, sun);
        PutScript(new(static () => new InTurn(new InitSceneTask(), Act.Wait(float.MaxValue))));

        var ball = Put("Ball");
        Playthings.Ball(ball);
        ball.Position = Spot(0.42f) + new Vector3(0, 0.13f, -0.3f);
        (ball.Get<Body>()!.Drag, ball.Get<Body>()!.SpinDrag) = (0.35f, 4);
        // It rolls along one line, and stays where one sees it.
        foreach (var at in new[] { 0.02f, 0.7f }) Put("Fence", Spot(at) with { Z = ball.Position.Z }).Add<BoxShape>(b => b.Size = new(0.1f, 8, 0.1f));
        var door = PutDoor();
        // Above the picture, until a task puts it down.
        Put("SwitchGenerator").Add<SwitchGenerator>(s => s.SwitchObject = PushButton.Hide(this, Spot(0.5f) + new Vector3(0, 6, -0.6f), "#FF5C7A"));
        var prompter = Put("Prompter").Add<Prompter>(p => (p.Actor, p.Ball, p.Door) = (actor, ball.CanDoEverything(), door.CanDoEverything()));
        prompter.Pit = Put("Pit", Spot(0.22f) - new Vector3(0, 0.2f, 0));
        prompter.Taken += prop => prop.Punch();
        var canvas = Put("Panel").Add<Canvas>(c => c.Fit = CanvasFit.Expand).Object;
        canvas.Add<TaskPanel>(p => p.Prompter = prompter);
        (prompter.Edge, prompter.Sign, prompter.Number) =
            (PutEdges(), NumbersGameNumberBubble.Put(canvas, Aside, Pictures.Star), NumbersGameNumberBubble.Put(canvas, Aside));
        // Simple tasks don't say beside whom they appear.
        foreach (var bubble in new[] { prompter.Sign, prompter.Number }) bubble.Get<FollowEffect>()!.Target = actor;
        var pad = prompter.Sign.Get<HintBubble>()!.Pad;
        prompter.Sign.Add<SimpleBubble>(b => b.Pad = pad);
        pad.Add<ImageColorPulsingEffect>(p => (p.image, p.endColor) = (prompter.Sign.Get<NumbersGameNumberBubble>()!.Image!, Color.Of("#FF5C7A")));
        Put("Player").Add<VideoViewMediator>();
        PopUpScreen.Put(Put("Films"));
        ShakyTablet.Put(Put("ShakeHint"));
        Put("Start").Add<StartsAlone>();
    }

    /// <summary>Marks where he peeks in, and where he walks when he climbs up at the side.</summary>
    /// <returns>A place on the left edge.</returns>
    SceneObject PutEdges()
    {
        var edges = FrustumSidesService.Put(Put("Edges"), new(0.35f, 0.6f), new(0.25f, 0.5f), new(0.4f, 0.6f), new(0.3f, 0.9f));
        // To the right lies the list of tasks, and the lower edge of the picture lies below the floor.
        edges.EnableRight = edges.EnableBottom = false;
        foreach (var (point, at) in new[] { (edges.bottomLeft, 0.08f), (edges.bottomRight, 0.7f) }) (point.placeOnFrustum, point.Object.Position) = (false, Spot(at));
        return edges.leftTop.Object;
    }

    /// <summary>What tasks ask a scene for: sparks, a second shot, and a light to switch off.</summary>
    void PutCrew(SceneObject actor, Light sun)
    {
        Put("Sparks").Add<EffectSpawner>(e => (e.Sparkles, e.Confetti) = (Snowman.Small(Bursts.Tap), Snowman.Small(Bursts.Stars)));
        Put("Shots").Add<VirtualCamera>(shots =>
        {
            shots.Put(CameraType.Static, Eye.Object.Position, Eye.Object.Angles);
            shots.Put(CameraType.LookAtTarget, Eye.Object.Position, fieldOfView: 18);
        });
        var light = Put("Light").Add<SceneLightService>(l => l.characterNightRenders = [actor.Get<CharacterNightRender>()!]);
        light.Switched += () => sun.Strength = light.IsLightOn ? 1 : 0.25f;
    }

    SceneObject PutDoor()
    {
        // Its place is before it: who walks to a thing ends there.
        var door = Put("Door", Spot(0.6f));
        door.Show("Frame", Forms.Box(new(0.86f, 1.5f, 0.08f), 0.05f), new(0, 0.75f, Behind + 0.04f), "#C98A4B");
        door.Show("Leaf", Forms.Box(new(0.7f, 1.36f, 0.08f), 0.05f), new(0, 0.7f, Behind), "#FF8FA8");
        door.Show("Knob", Forms.Ball(0.05f, 16), new(0.25f, 0.68f, Behind - 0.08f), "#FFE08A", ink: 2);
        door.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.75f, Behind), new(0.86f, 1.5f, 0.1f)));
        return door;
    }
}
