using Engine.Animation;
using Engine.Bodies;
using Engine.Content;
using Engine.Drawing;
using Engine.FlatBodies;
using Engine.Graphs;
using Engine.Input;
using Engine.Interface;
using Engine.Motions;
using Engine.Particles;
using Engine.Sounds;
using Engine.Timelines;
using Engine.Walking;

namespace Engine.Core;

/// <summary>
/// The one world of the process, and the order in which everything in a frame happens. All the game relies on this order:
/// change it only together with its test.
/// </summary>
public static class World
{
    static double _stepsOwed;

    /// <summary>Chance for rules: what is asked, who wins.</summary>
    public static Chance Luck { get; } = new(1);
    /// <summary>Chance for decoration: where a cloud floats. Drawing more of it never changes a game.</summary>
    public static Chance Looks { get; } = new(2);

    /// <summary>One whole frame. Only the window and the stage keep to 1/60 s; a test may step any length.</summary>
    public static void Step(float seconds = 1 / 60f)
    {
        Clock.Advance(seconds);

        // 1. Scenes whose load has ended wake whole.
        Media.Turn();
        Scenes.Turn();

        // 2. Who is new starts.
        Lives.Start();

        // 3. Bodies move, as many steps as fit into the time.
        _stepsOwed += Clock.Delta;
        while (_stepsOwed >= Clock.StepTime - 1e-6)
        {
            _stepsOwed -= Clock.StepTime;
            Hands.StepBegins();
            Lives.Steps.Run();
            BodyWorld.Step(Clock.StepTime);
            FlatWorld.Step(Clock.StepTime);
            Hands.StepEnds();
        }

        // 4. Hands are read, the interface hears them first.
        Hands.Read();
        Pointers.Deliver();

        // 5. Frames.
        Lives.Start();
        Lives.Frames.Run();

        // 6. Waits that are over, then motions.
        Timetable.Run();
        Tweens.Run();

        // 7. Behaviour, then what it shows.
        GraphRunner.Run();
        WalkRunner.Run();
        AnimatorRunner.Run();
        TimelineRunner.Run();
        ParticleRunner.Run();

        // 8. Last touches before the picture.
        Lives.Start();
        Lives.LateFrames.Run();
        CameraRunner.Run();
        Canvas.Follow();
        SoundRunner.Run();

        // 9. The picture is drawn apart, by whoever wants to see it.

        // 10. What waits for the end, then who leaves.
        Timetable.EndFrame();
        Lives.EndFrame();
    }

    /// <summary>Draws what there is now; the time stands still.</summary>
    public static void Draw() => Painting.Draw();

    /// <summary>The same seed and the same hands give the same pictures.</summary>
    public static void Seed(ulong seed)
    {
        Luck.Seed(seed * 2 + 1);
        Looks.Seed(seed * 2 + 2);
    }

    /// <summary>An empty world at time 0, as a test begins.</summary>
    public static void Clear(ulong seed = 0)
    {
        Scenes.Clear();
        Lives.Clear();
        Timetable.Clear();
        Tweens.Clear();
        GraphRunner.Clear();
        AnimatorRunner.Clear();
        TimelineRunner.Clear();
        ParticleRunner.Clear();
        CameraRunner.Clear();
        SoundRunner.Clear();
        Media.Clear();
        BodyWorld.Clear();
        WalkRunner.Clear();
        FlatWorld.Clear();
        Hands.Clear();
        Pointers.Clear();
        Layers.Clear();
        Clock.Clear();
        App.Clear();
        Log.Clear();
        Seed(seed);
        _stepsOwed = 0;
    }
}
