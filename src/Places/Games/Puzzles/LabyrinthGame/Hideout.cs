using Game.Characters.Clips;
using Game.Characters.Looks;

namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>Somebody who has long settled down behind a gate, and never knew that he was sought.</summary>
public sealed class Hideout : Component
{
    static readonly Pose Reads = Stances.Stand + "Reach* amount1 right-.02 up.02 ahead.22, Head x10";

    static readonly Clip ReadsMap = new Clip("ReadsMap", 4.4f, loop: true)
        .Key(0, Reads + "Head y-9 z4, Chest y-3").Key(1.5f, Reads + "Head y8 z-3, Chest y3").Key(2.3f, Reads + "Head z16 x4, Hips right.01 z2").Key(3.4f, Reads + "Head z14 x6, Hips right.01 z2");

    static readonly AnimatorPlan Standing = Plan("HideoutStands", Idles.Stand), Reading = Plan("HideoutReads", ReadsMap), Sitting = Plan("HideoutSits", Rests.Sit);

    Animator moves = null!;

    /// <summary>What the runner says when he finds him.</summary>
    public string Line { get; set; } = "";
    public SceneObject Friend { get; set; } = null!;

    static AnimatorPlan Plan(string name, Clip stays) => new AnimatorPlan(name).Triggers("Cheer")
        .State("Stays", stays).State("Cheer", Greetings.Wave).Enter("Cheer").To("Stays").Layer("Breath", adds: true).State("Breathe", Idles.Breathe);

    /// <summary>Vavo among his washing.</summary>
    public static void Vavo(SceneObject all)
    {
        var friend = Put(all, new Vavo(), Standing, Voices.Labyrinth_Vavo, new(-2.7f, 0, 1));
        friend.LocalAngles = new(0, 165, 0);
        var (wood, rope) = (Forms.Cylinder(0.07f, 2.4f, around: 12), Forms.Cylinder(0.025f, 5, around: 8));
        foreach (var x in new[] { -3.6f, 1.4f }) all.Show("Post", wood, new(x, 1.2f, 1.7f), "#B97F4E", ink: 3);
        all.Show("Rope", rope, new(-1.1f, 2.3f, 1.7f), "#FFF3D6", ink: 2).LocalAngles = new(0, 0, 90);
        Vector2[] trunks = [new(-0.75f, 0), new(-0.85f, -1.05f), new(-0.12f, -1.05f), new(0, -0.6f), new(0.12f, -1.05f), new(0.85f, -1.05f), new(0.75f, 0)],
            sock = [new(-0.16f, 0), new(-0.16f, -0.55f), new(-0.5f, -0.62f), new(-0.5f, -0.85f), new(0.14f, -0.85f), new(0.16f, 0)];
        Hang("Trunks", trunks, -0.35f, "#FF6F86");
        Hang("Sock", sock, -1.75f, "#FFD34E");
        Hang("Sock", sock, 1.12f, "#8E6BE0");
        for (var i = 0; i < 6; i++) all.GetBelow<Hideout>()!.Object.Find("Trunks")!.Show("Dot", Forms.Ball(0.1f, 12), new(-0.55f + i % 3 * 0.52f, -0.25f - i / 3 * 0.4f, -0.05f), "#FFFFFF", ink: 0).LocalScale = new(1, 1, 0.4f);

        void Hang(string name, Vector2[] form, float x, string color)
        {
            // The outline goes counter-clockwise.
            var thing = all.Show(name, Forms.Extruded(Forms.Rounded(form, 0.12f), 0.08f, 0.03f), new(x, 2.26f, 1.65f), color, ink: 4);
            foreach (var side in new[] { form[0].X, form[^1].X }) thing.Show("Peg", Forms.Box(new(0.08f, 0.2f, 0.14f), 0.02f), new(side * 0.75f, 0.02f, 0), "#FFE9C2", ink: 2);
            thing.LocalAngles = new(-5, 0, 0);
            thing.TurnBy(new(12, 0, 0), 1.3f + x % 0.4f).Ease(Ease.SineBoth).Loop(back: true);
        }
    }

    /// <summary>Zuri with her map.</summary>
    public static void Zuri(SceneObject all)
    {
        var friend = Put(all, new Zuri(), Reading, Voices.Labyrinth_Zuri, new(-2.7f, 0, 1.1f));
        var map = new SceneObject("Map", friend) { LocalPosition = new(0, 0.36f, 0.3f), LocalAngles = new(-38, 0, 0) };
        map.Show("Paper", Forms.Box(new(0.62f, 0.42f, 0.015f), 0.005f), default, "#FFF1C9", ink: 3);
        foreach (var side in new[] { -1, 1 }) map.Show("Roll", Forms.Cylinder(0.025f, 0.44f, 0.01f, 12), new(side * 0.31f, 0, 0), "#E9C98C", ink: 2);
        var drawn = new SceneObject("Drawn", map) { LocalPosition = new(0, 0, 0.008f), LocalAngles = new(0, 0, 180) };
        foreach (var (x, high) in new[] { (0.1f, 0.13f), (0.17f, 0.09f), (0.24f, 0.13f) })
        {
            drawn.Show("Tower", Forms.Box(new(0.065f, high, 0.01f), 0.002f), new(x, -0.12f + high / 2, 0), "#F0705F", ink: 0);
            drawn.Show("Roof", Forms.Cone(0.045f, 0.07f, round: 0, around: 12), new(x, -0.085f + high, 0), "#8E6BE0", ink: 0).LocalScale = new(1, 1, 0.1f);
        }
        drawn.Show("Trunk", Forms.Box(new(0.025f, 0.1f, 0.01f), 0.002f), new(-0.2f, -0.08f, 0), "#A9714B", ink: 0);
        drawn.Show("Crown", Forms.Ball(0.07f, 16), new(-0.2f, 0.03f, 0), "#4FAE55", ink: 0).LocalScale = new(1, 1, 0.1f);
        for (var i = 0; i < 5; i++) drawn.Show("Step", Forms.Ball(0.014f, 8), new(-0.13f + i * 0.045f, -0.12f + 0.025f * (i % 2), 0), "#D5483F", ink: 0);
        all.Show("Stone", Forms.Ball(0.5f, 20), new(-3.9f, 0.1f, 2.5f), "#C9C3D6", ink: 4).LocalScale = new(1.3f, 0.9f, 1);
    }

    /// <summary>Red after his picnic.</summary>
    public static void Red(SceneObject all)
    {
        Put(all, new Red(), Sitting, Voices.Labyrinth_Red, new(-2.6f, 0.05f, 1.2f));
        all.Show("Blanket", Forms.Box(new(3.2f, 0.06f, 2.4f), 0.03f), new(-2.6f, 0.02f, 1.4f), "#FF7F73", ink: 3);
        foreach (var x in new[] { -1.1f, 0, 1.1f }) all.Show("Stripe", Forms.Box(new(0.3f, 0.02f, 2.36f), 0.005f), new(-2.6f + x, 0.055f, 1.4f), "#FFF3D6", ink: 0);
        foreach (var (x, z) in new[] { (-3.75f, 0.8f), (-1.55f, 0.7f), (-3.7f, 1.9f) })
        {
            all.Show("Plate", Forms.Cylinder(0.32f, 0.06f, 0.02f, 20), new(x, 0.09f, z), "#FFFFFF", ink: 2);
            all.Show("Crumb", Forms.Ball(0.05f, 8), new(x + 0.08f, 0.14f, z), "#D9964F", ink: 0);
        }
        // The basket lies on its side, so that all can see how empty it is.
        var basket = all.Show("Basket", Forms.Cone(0.34f, 0.55f, 0.46f, around: 24), new(-1.45f, 0.45f, 1.9f), "#C98A4B", ink: 3);
        basket.LocalAngles = new(-75, 20, 0);
        basket.Show("Inside", Forms.Cylinder(0.39f, 0.03f, 0.01f, 24), new(0, 0.27f, 0), "#7A4A2B", ink: 0);
    }

    static SceneObject Put(SceneObject all, FriendLook look, AnimatorPlan plan, string line, Vector3 place)
    {
        var friend = look.Create(parent: all);
        (friend.LocalPosition, friend.LocalAngles, friend.LocalScale) = (place, new(0, 180, 0), new(PalaceGarden.FriendSize));
        var moves = Moving.Animate(friend, plan);
        friend.Add<Shadow>(s => s.Size = new Vector2(0.3f, 0.25f) * PalaceGarden.FriendSize);
        all.Add<Hideout>(h => (h.Friend, h.Line, h.moves) = (friend, line, moves));
        return friend;
    }

    public void Cheer()
    {
        moves.Fire("Cheer");
        Friend.Get<Face>()?.Feel(Emotion.Joy);
    }
}
