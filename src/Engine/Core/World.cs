using Engine.Animation;
using Engine.Bodies;
using Engine.Content;
using Engine.Drawing;
using Engine.FlatBodies;
using Engine.Graphs;
using Engine.Input;
using Engine.Interface;
using Engine.Meshes;
using Engine.Motions;
using Engine.Particles;
using Engine.Sounds;
using Engine.Timelines;
using Engine.Walking;

namespace Engine.Core;

/// <summary>
/// The one world of the process, and the order in which everything happens in a frame. The whole game relies on this order:
/// change it only together with its test.
/// </summary>
public static class World
{
    static double stepsOwed;

    /// <summary>Random numbers for the rules of games: what is asked, who wins.</summary>
    public static Chance Luck { get; } = new(1);
    /// <summary>Random numbers for decoration, such as where a cloud floats. However many are used, the course of a game stays the same.</summary>
    public static Chance Looks { get; } = new(2);

    /// <summary>Off, bodies stand still: nobody sees them behind a film that fills the screen.</summary>
    public static bool BodiesMove { get; set; } = true;

    /// <summary>Runs one whole frame. The window and the stage always step 1/60 s; a test may use any length.</summary>
    public static void Step(float seconds = 1 / 60f)
    {
        Clock.Advance(seconds);

        // 1. Scenes whose media are loaded are built and wake.
        Media.Turn();
        Scenes.Turn();

        // 2. New components start.
        Lives.Start();

        // 3. Bodies move, in as many steps as fit into the time.
        stepsOwed += Clock.Delta;
        while (stepsOwed >= Clock.StepTime - 1e-6)
        {
            stepsOwed -= Clock.StepTime;
            Hands.StepBegins();
            Lives.Steps.Run();
            if (BodiesMove)
            {
                BodyWorld.Step(Clock.StepTime);
                FlatWorld.Step(Clock.StepTime);
            }
            Hands.StepEnds();
        }

        // 4. Touches are read and reported, first to the interface.
        Hands.Read();
        Pointers.Deliver();

        // 5. Components run their OnFrame.
        Lives.Start();
        Lives.Frames.Run();

        // 6. Routines and delayed calls go on, then motions.
        Timetable.Run();
        Tweens.Run();

        // 7. Behaviour graphs decide, then animators, timelines and particles show it.
        GraphRunner.Run();
        WalkRunner.Run();
        AnimatorRunner.Run();
        TimelineRunner.Run();
        ParticleRunner.Run();

        // 8. Components run their OnLateFrame, then cameras, interface and sound follow.
        Lives.Start();
        Lives.LateFrames.Run();
        CameraRunner.Run();
        Canvas.Follow();
        SoundRunner.Run();

        // 9. The picture is not drawn here: whoever wants to see one calls Draw.

        // 10. What waits for the end of the frame runs, then destroyed objects are removed.
        Timetable.EndFrame();
        Lives.EndFrame();
    }

    /// <summary>Draws the world as it is now, without moving time on.</summary>
    public static void Draw()
    {
        Pictures++;
        Painting.Draw();
    }

    /// <summary>How many pictures have been drawn.</summary>
    public static long Pictures { get; private set; }

    /// <summary>With the same seed and the same touches the pictures are always the same.</summary>
    public static void Seed(ulong seed)
    {
        Luck.Seed(seed * 2 + 1);
        Looks.Seed(seed * 2 + 2);
    }

    /// <summary>Empties the world and sets its time to 0, as at the beginning of a test.</summary>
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
        (stepsOwed, BodiesMove, Sky.Common, Shadow.Common) = (0, true, SkyLook.Day, 1);
    }
}
