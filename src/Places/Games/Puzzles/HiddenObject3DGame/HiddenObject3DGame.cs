using Game.Effects;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Puzzles.HiddenObject3DGame;

/// <summary>
/// A backyard, the morning after a storm. Red's barrel organ only wheezes, and the tools to mend her lie among everything else that has flown about.
/// </summary>
public sealed class HiddenObject3DGame : GameScene
{
    /// <summary>How large a thing is that was modelled one unit large.</summary>
    const float Size = 0.34f;
    /// <summary>On a narrow screen it stands nearer to the shelves, so that Red is seen beside it.</summary>
    static float OrganX => Screen.Width < 1700 ? -0.69f : -0.76f;

    BarrelOrgan organ = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Red;
    /// <summary>Beside the organ, and on a narrow screen close to the edge.</summary>
    protected override float HostAt => MathF.Max(0.09f, 0.5f - 1.42f / (4.27f * Screen.Width / 1920f));

    protected override void PutPlace(GameBaseController game) => organ.Invite(Backyard.Put(this));

    protected override GameBaseController PutGame(SceneObject game)
    {
        organ = new SceneObject("BarrelOrgan", game) { LocalPosition = new(OrganX, -0.02f, -0.15f) }.Add<BarrelOrgan>();
        var meeting = new SceneObject("FinalPoint", game) { Position = new(OrganX, 1.12f, -0.62f) };
        return game.Add<HiddenObject3DGameController>(g =>
        {
            g.Items = PutThings(game);
            (g.FinalPoint, g.Director) = (meeting, PutWork(meeting));
            g.Explosion = PutBurst(meeting);
            (g.CorrectSound, g.IncorrectSound) = (Media.Find<Sound>(Sounds.Right), Media.Find<Sound>(Sounds.Boing_1));
        });
    }

    static IEnumerable<(string Name, Action<Clay> Form, string Sound)> Things => YardThings.Tools.Select(tool => (tool.Name, tool.Form, "")).Concat(YardThings.Others);

    public override IEnumerable<Action> MadeAhead => Things.Select(thing => new Action(() => YardThings.Make(thing.Name, thing.Form))).Concat(Backyard.MadeAhead);

    /// <summary>Lays everything on the three boards and on the lawn before them, in another order each time.</summary>
    List<Collider> PutThings(SceneObject game)
    {
        var places = Places().ToArray();
        ArrayUtil.Shuffle(places);
        return [.. Things.Select((thing, i) => PutThing(game, thing.Name, thing.Form, thing.Sound, places[i]))];
    }

    static IEnumerable<Vector3> Places()
    {
        for (var i = 0; i < 5; i++) yield return OnBoard(0, 0.19f + i * 0.33f);
        for (var board = 1; board < 3; board++)
            for (var i = 0; i < 6; i++) yield return OnBoard(board, 0.17f + i * 0.305f);
        for (var i = 0; i < 5; i++) yield return new(-0.1f + i * 0.325f, -0.03f, -0.5f - i % 2 * 0.12f);
        yield return new(-0.5f, -0.03f, -0.95f);

        static Vector3 OnBoard(int board, float x) => new(Backyard.Left + x, Backyard.HeightAt(board, Backyard.Left + x), 0.1f);
    }

    Collider PutThing(SceneObject game, string name, Action<Clay> form, string sound, Vector3 place)
    {
        var mesh = YardThings.Make(name, form);
        var tool = sound.Length == 0;
        // Long tools lean a little, as if somebody had dropped them.
        var lean = tool ? World.Luck.Float(-24, 24) : World.Luck.Float(-6, 6);
        var low = mesh.Positions.Min(p => Vector3.Transform(p, Turns.Of(new(0, 0, lean))).Y);
        var thing = new SceneObject(name, game) { Position = place - new Vector3(0, low * Size, 0), LocalScale = new(Size), LocalAngles = new(0, 0, lean) };
        var look = new SceneObject("Look", thing);
        look.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Ink = 3, Gloss = 0.35f }));
        thing.Add<HiddenObject3DGameTarget>(t => (t.TargetType, t.Voice) = (tool ? HiddenObject3DGameTargetType.Tool : HiddenObject3DGameTargetType.None, tool ? null : Media.Find<Sound>(sound)));
        thing.Add<BumpEffect>();
        thing.Add<MoveEffectGlobalPosition>();
        if (place.Y < 0) thing.Add<Shadow>(s => s.Size = new(0.15f, 0.08f));
        if (!tool) organ.Invite(look);

        var zone = new SceneObject($"{name}Zone", game) { Position = thing.Position - new Vector3(0, 0, 0.12f) };
        zone.Add<InteractableObject>();
        zone.Add<HiddenObject3DGameItemCollider>(z => z.AssociatedItem = thing);
        return zone.Add<BoxShape>(b => (b.Size, b.Trigger) = (new(0.3f, 0.36f, 0.02f), true));
    }

    /// <summary>The tool goes to the next pipe and works on it, each in its own way.</summary>
    Timeline PutWork(SceneObject meeting)
    {
        var (from, to) = (meeting.Position, Vector3.Zero);
        var work = meeting.Add<Timeline>();
        work.Value(0, Curve.Soft(seconds: 0.35f), share =>
        {
            // Later the pipe is mended, and the next one would be meant.
            if (share < 1) to = organ.NextPipe + new Vector3(0.12f, 0.16f, -0.2f);
            meeting.Position = Vector3.Lerp(from, to, share);
        });
        work.Value(0.35f, Curve.Straight(0, 4, 1.3f), strokes =>
        {
            if (Tool() is not { } tool) return;
            var wave = MathF.Sin(strokes * MathF.Tau);
            (tool.Object.Children[0].LocalPosition, tool.Object.Children[0].LocalAngles) = (tool.Stroke * wave / Size, new(0, 0, tool.Swing * wave));
        });
        for (var i = 0; i < 4; i++) work.Call(0.45f + i * 0.325f, () => { if (Tool() is { } tool) meeting.PlayOnce(tool.Sound, 0.7f); });
        work.Call(1.72f, organ.Mend);
        meeting.Add<Speaker>();
        return work;

        (SceneObject Object, string Sound, Vector3 Stroke, float Swing)? Tool()
        {
            foreach (var thing in meeting.Children)
                if (thing.Active && Array.Find(YardThings.Tools, tool => tool.Name == thing.Name) is { Name: not null } kind) return (thing, kind.Sound, kind.Stroke, kind.Swing);
            return null;
        }
    }

    static ParticleSource PutBurst(SceneObject meeting)
    {
        var burst = new SceneObject("Explosion", meeting) { Active = false };
        burst.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Sounds.Sparkle));
        return burst.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.LittleStar);
            p.Colors = Recipes.Party;
            p.Bursts = [(0, 18)];
            p.Loop = false;
            p.PlaysItself = false;
            p.Order = 100;
            (p.Shape, p.SizeOverLife) = (EmitShape.Fan(360, 0.05f), Curve.Smooth((0, 0.4f), (0.15f, 1.1f), (1, 0)));
            p.Speed = (0.6f, 1.8f);
            p.Drag = 2.6f;
            p.Pull = new(0, -1, 0);
            p.Life = (0.6f, 1.1f);
            p.Size = (0.07f, 0.15f);
            p.Spin = (-260, 260);
        });
    }

    protected override void Write(CommandGraph table, Role red) => table
        .On(StartGame, () =>
        [
            Act.Once(Act.Call(organ.Wheeze), red.Say(Voices.HiddenObject3DGame_broken, GestureTypeEnum.HandsToSides)), Act.Call(organ.Wheeze), red.Say(Voices.HiddenObject3DGame_task, GestureTypeEnum.PointFingerLeftFar)
        ])
        .On(SayHelp, () => [red.Gesture(GestureTypeEnum.PointFingerLeftFar, waits: false), Reminder.Of(red.SayOneOf(Voices.HiddenObject3DGame_help, Voices.HiddenObject3DGame_crooked))])
        .On(RightReaction, () =>
        [
            red.Gesture(World.Looks.Of(StandardRows.Joys), waits: false),
            Act.Wait(2.3f), red.SayOneOf(Voices.HiddenObject3DGame_sings, Voices.HiddenObject3DGame_tickles, Voices.HiddenObject3DGame_foot, Voices.HiddenObject3DGame_almost)
        ])
        .On(WrongReaction, () => [red.SayOneOf(Voices.HiddenObject3DGame_funny, Voices.HiddenObject3DGame_toot)])
        .On(FinishGame, () =>
        [
            Act.Once(Act.Call(organ.Celebrate), red.Say(Voices.HiddenObject3DGame_plays, GestureTypeEnum.JoyJumpWithClap)), red.Once(ActionOnceTypeEnum.Dancing), Act.Wait(1),
            red.Say(Voices.HiddenObject3DGame_teapot, GestureTypeEnum.GigleTwoHands)
        ])
        .Needs(WrongReaction).Often(RightReaction).Meanwhile(RightReaction, static _ => { });
}
