/*
 * Keeps the flight going: OnFrame turns the fuel and the boost into a speed, and that speed drives
 * the stars, the flame and the things drifting outside. The other public methods are single events
 * that start sounds, tweens and particles and then return. Launch sets the boost, which OnFrame
 * counts down again. Things thrown out by LetFly belong to OnFrame only once they have landed
 * under Things.
 */
using ImGuiNET;

namespace Places.Showrooms;

/// <summary>The rocket behind the window, and everything that the control desk can do with it.</summary>
public sealed class ToyFlight : Component
{
    /// <summary>
    /// The speed follows its target slowly. The boost is the time in seconds for which the extra
    /// push still lasts.
    /// </summary>
    float speed, boost;

    /// <summary>
    /// OnFrame uses Stars, Flame and Things without a null check, so they must be set before the
    /// first frame.
    /// </summary>
    public StarStream Stars { get; set; } = null!;
    public SceneObject Flame { get; set; } = null!;
    public SceneObject Goal { get; set; } = null!;
    public SceneObject Things { get; set; } = null!;
    public Label Plate { get; set; } = null!;

    /// <summary>How full the jar is, 0 to 1. It gurgles at each tenth.</summary>
    public float Fuel
    {
        get;
        set
        {
            // Compares whole tenths, and must do so before the new value is stored. From 0.38 to
            // 0.42 the tenth goes from 3 to 4 and a sound plays; from 0.42 to 0.48 it stays
            // silent.
            if (On(field) != On(value)) Play(value > field ? Sounds.Bubble_3 : Sounds.Bubble_1);
            field = value;
            static int On(float fuel) => (int)(fuel * 10);
        }
    }

    public override void OnWake()
    {
        Control.Touched += Click;
        Panels.Add("Flight", Panel, this, open: true);
    }

    /// <summary>Both lists belong to the whole program. They would keep this place in memory.</summary>
    public override void OnDestroyed()
    {
        Control.Touched -= Click;
        Panels.Remove("Flight");
    }

    /// <summary>Every control clicks under the finger; what it does has another sound.</summary>
    void Click(Control touched) => Play(Sounds.Press);

    public void Play(string sound) => Object.PlayOnce(sound);

    public override void OnFrame()
    {
        boost = MathF.Max(0, boost - Clock.Delta);
        // An empty jar still gives 60, a full one 560, and a full one with boost 2760.
        var wanted = 60 + Fuel * 500 + (boost > 0 ? 2200 : 0);
        // Closes a part of the gap that depends on the frame's length: a twentieth in a frame of
        // 1/60 second.
        speed = Calc.Lerp(speed, wanted, Clock.Delta * 3);
        Stars.Speed = speed;
        // Two waves of different rates hide the repetition. Together they stay between 0.8 and
        // 1.2.
        var flicker = 1 + 0.12f * MathF.Sin((float)Clock.Now * 41) + 0.08f * MathF.Sin((float)Clock.Now * 67);
        Flame.LocalScale = new((0.25f + Fuel * 0.75f + (boost > 0 ? 0.7f : 0)) * flicker, 0.6f + Fuel * 0.4f, 1);
        // Goes from last to first, so a thing that drops out of the list doesn't shift those still
        // to be visited.
        for (var i = Things.Children.Count - 1; i >= 0; i--)
        {
            var thing = Things.Children[i];
            // The fixed 40 keeps things drifting even at low speed. At speed 60 they move 61 units
            // a second.
            thing.LocalPosition -= new Vector3((40 + speed * 0.35f) * Clock.Delta, 0, 0);
            if (thing.LocalPosition.X < -700) thing.Destroy();
        }
    }

    /// <summary>Throws a thing from the drum through the window into space.</summary>
    public void LetFly(Image cell)
    {
        // Counts only what is already under Things; whatever is still on its way through the
        // window isn't included.
        if (Things.Children.Count > 24) return;
        Play(Sounds.Throw);
        // Starts on the canvas and not under Things, or OnFrame would push it along while the
        // tweens move it.
        var thing = new SceneObject(cell.Picture!.Name, Canvas.Of(Object)!.Object) { Position = cell.Object.Position };
        thing.Add<Image>(i => { i.Picture = cell.Picture; i.TakesTouches = false; });
        thing.Add<Breathing>(b => (b.Float, b.Rock, b.Seconds) = (12, 14, 3));
        // The random goal is in the parent's space, but the new thing has another parent, so it is
        // turned into a world position.
        var goal = Object.Parent!.ToWorld(new(World.Looks.Float(100, 440), World.Looks.Float(-150, 190), 0));
        thing.MoveX(goal.X, 0.7f).Ease(Ease.Linear);
        // Height has its own easing, so the path is a curve that overshoots a little. On landing
        // the thing moves under Things, and OnFrame carries it away.
        thing.MoveY(goal.Y, 0.7f).Ease(Ease.BackOut).Then(() => thing.MoveUnder(Things));
        thing.TurnBy(new(0, 0, -360), 0.7f).Ease(Ease.QuadOut);
    }

    /// <summary>Flies towards the chosen star, which grows in the distance.</summary>
    public void Head(Picture star, int number)
    {
        Play(Sounds.Whoosh_2);
        // Runs before the new planet is made, so only the old ones are sent off. Each is destroyed
        // after it has slid away.
        foreach (var old in Goal.Children.ToArray()) old.MoveBy(new(-900, 0, 0), 0.7f).Ease(Ease.CubicIn).Then(() => old.Destroy());
        var planet = new SceneObject("Planet", Goal) { LocalPosition = new(800, 150, 0), LocalScale = new(0.4f) };
        // The number sets how strong the random tint is: 10 gives 0 and leaves the star white, 7
        // gives 0.35, and 9 gives the most, 0.45.
        planet.Add<Image>(i => { (i.Picture, i.TakesTouches) = (star, false); i.Tint = Color.Lerp(Color.White, new(World.Looks.Float(), World.Looks.Float(), 1), number % 10 / 20f); });
        planet.MoveTo(new(400, 130, 0), 1.4f, local: true).Ease(Ease.BackOut);
        planet.ScaleTo(1.25f, 1.4f).Ease(Ease.CubicOut);
        planet.Add<Breathing>(b => (b.Rock, b.Seconds) = (4, 6));
    }

    public void Launch(Image gauge, SceneObject cabin)
    {
        // The gauge is also the lock: while it fills or drains, another launch is ignored.
        if (gauge.Fill > 0) return;
        Play(Sounds.Show);
        gauge.Object.Value(0, 1, 1, v => gauge.Fill = v).Ease(Ease.Linear).Then(() =>
        {
            // Lasts as long as the gauge takes to drain below, so the gauge shows how much boost
            // is left.
            boost = 3;
            Play(Sounds.Whoosh_1);
            Play(Sounds.Thud_2);
            cabin.Shake(new(12, 9, 0), 1.2f);
            Object.MoveBy(new(90, 30, 0), 1.5f).Ease(Ease.SineBoth).Loop(back: true, times: 1);
            gauge.Object.Value(1, 0, 3, v => gauge.Fill = v).Ease(Ease.Linear);
        });
    }

    public void Sparkle()
    {
        Play(Sounds.Sparkle);
        Burst(Pictures.LittleStar, [Color.Of("#FFE14D"), Color.Of("#FF8FBE"), Color.Of("#7FE0FF")]);
    }

    public void Cheer()
    {
        Play(Sounds.Win);
        Burst(Pictures.LittleHeart, [Color.Of("#FF5A8A"), Color.Of("#FF9EC4")]);
        var late = 0f;
        // Each passenger jumps 0.08 after the one before, which makes a wave.
        foreach (var who in Object.AllBelow<Passenger>()) who.Object.PunchMove(new(0, 26, 0), 0.8f).Delay(late += 0.08f);
    }

    /// <summary>A panel for developers, which F1 opens.</summary>
    public void Panel()
    {
        ImGui.Text($"Speed {speed:0}, {Things.Children.Count} things outside, Скорость");
        // Writes straight into the field, and OnFrame counts the value down from there.
        ImGui.SliderFloat("Boost", ref boost, 0, 5);
        if (ImGui.Button("Sparkle")) Sparkle();
    }

    void Burst(string picture, IReadOnlyList<Color> colors)
    {
        // The effect was made for the world, in metres. Here 100 pixels are a metre.
        var burst = new SceneObject("Burst", Object) { LocalScale = new(100) };
        // Plays once and removes itself, so the callers needn't keep or clean it up.
        burst.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Colors, p.Loop, p.RemovesItself) = (Media.Find<Picture>(picture), colors, false, true);
            (p.Bursts, p.Seconds) = ([new(0, 26)], 0.2f);
            p.Life = (0.7f, 1.5f);
            p.Speed = (2, 7);
            p.Size = (0.3f, 0.7f);
            p.Drag = 2;
            p.Spin = (-200, 200);
            p.Angle = (-40, 40);
            (p.Shape, p.SizeOverLife) = (EmitShape.Ring(1), Curve.Smooth((0, 0.4f), (0.2f, 1), (1, 0)));
        });
    }
}
