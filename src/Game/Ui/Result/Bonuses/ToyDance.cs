using Game.Script.Tasks;
using Game.Script;
using Game.Ui.Result.Elements;

namespace Game.Ui.Result.Bonuses;

/// <summary>A toy robot dances on a drum. A touch makes him swing from side to side, and as long as a child plays with him he dances on.</summary>
public sealed class ToyDance : Component, IPress
{
    const float Beat = 0.42f, Shoulder = 0.87f, Foot = 0.06f;
    /// <summary>Seconds of the dance, and after a touch at least.</summary>
    const float Length = 10, Encore = 5;
    static readonly string[] Melody = [Sounds.Flower_1, Sounds.Flower_3, Sounds.Flower_2, Sounds.Flower_4, Sounds.Flower_3, Sounds.Flower_5, Sounds.Flower_4, Sounds.Flower_5];

    SceneObject toy = null!, head = null!, key = null!, drum = null!;
    SceneObject[] arms = [], legs = [];
    Speaker speaker = null!;
    float time, ends = Length;
    int beat;

    public static SceneObject Create()
    {
        var scene = new SceneObject("ToyDance");
        scene.Add<Box>(b => b.Size = default);
        var dance = scene.Add<ToyDance>();
        var table = new CommandGraph().On(CharacterGameCommand.StartGame, () => [Act.WaitUntil(() => dance.time >= dance.ends)]);
        scene.Add<Blackboard>(b => b.Set(CommandGraph.CallbackObject, scene));
        scene.Add<GraphOwner>(o => o.Plan = table.Plan);
        scene.Add<GameBonusPresenter>(p => (p.fsm, p.blackboard) = (scene.Get<GraphOwner>()!, scene.Get<Blackboard>()!));
        return scene;
    }

    public override void OnWake()
    {
        speaker = Object.Add<Speaker>();
        drum = Object.AddImage(Pictures.ToyDrum, 0, -150).Object;
        toy = new SceneObject("Toy", Object) { LocalPosition = new(0, -150, 0) };
        toy.Add<Box>(b => b.Size = default);
        key = Part(Pictures.ToyKey, 106, 190);
        legs = [Part(Pictures.ToyLimb, -44, 104, Shoulder), Part(Pictures.ToyLimb, 44, 104, Shoulder)];
        arms = [Part(Pictures.ToyLimb, -78, 212, Shoulder), Part(Pictures.ToyLimb, 78, 212, Shoulder)];
        var body = Part(Pictures.ToyBody, 0, 64, Foot);
        head = Part(Pictures.ToyHead, 0, 222, Foot);
        foreach (var part in new[] { body, head }) part.Get<Image>()!.TakesTouches = true;

        SceneObject Part(string picture, float x, float y, float joint = 0.5f)
        {
            var part = toy.AddImage(picture, size: picture == Pictures.ToyHead ? 0.84f : 1);
            part.Box.Pivot = new(0.5f, joint);
            part.Object.LocalPosition = new(x, y, 0);
            return part.Object;
        }
    }

    public override void OnFrame()
    {
        time += Clock.Delta;
        if (time > beat * Beat)
        {
            speaker.PlayOnce(Media.Find<Sound>(Melody[beat % Melody.Length]), 0.7f);
            drum.Punch(new Vector3(0.03f, -0.08f, 0), 0.4f);
            beat++;
        }
        // On each beat he lands, and leans to the other side.
        var step = time / Beat;
        var (hop, side) = (MathF.Abs(MathF.Sin(step * MathF.PI)), MathF.Cos(step * MathF.PI));
        toy.LocalPosition = new(side * 26, -150 + hop * 62, 0);
        toy.LocalScale = new(1.08f - hop * 0.1f, 0.9f + hop * 0.13f, 1);
        toy.LocalAngles = new(0, 0, -side * 7);
        head.LocalAngles = new(0, 0, side * 15);
        key.LocalScale = new(MathF.Cos(time * 5), 1, 1);
        for (var i = 0; i < 2; i++)
        {
            var outward = i == 0 ? -1 : 1;
            arms[i].LocalAngles = new(0, 0, outward * (80 + 42 * MathF.Sin(step * MathF.PI + i * MathF.PI)));
            legs[i].LocalAngles = new(0, 0, outward * hop * 26);
        }
    }

    void IPress.OnPress(Touch touch)
    {
        ends = MathF.Max(ends, time + Encore);
        toy.PunchTurn(new(0, 0, 50), 0.9f);
        WindowBursts.Star.Create(head);
        speaker.PlayOnce(Media.Find<Sound>(World.Looks.Of([Sounds.Squeak_1, Sounds.Squeak_2])));
    }

    void IPress.OnRelease(Touch touch) { }
}
