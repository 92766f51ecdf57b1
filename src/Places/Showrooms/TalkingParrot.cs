/*
 * Builds a bird from separate sprites in OnWake, and from then on the voice drives it. A click
 * only chooses a line, starts the speaker and pokes the body. OnFrame reads the speaker again each
 * frame, so the beak, the wings and the music follow the real sound and need no timers.
 */
namespace Places.Showrooms;

/// <summary>Says a line when it is touched, in English and Russian by turns. Meanwhile the music gets quieter, and the beak moves with the voice.</summary>
public sealed class TalkingParrot : Component, IClick
{
    static readonly string[] Lines = [Voices.MenuMain_Zimble_1 + "_.en", Voices.MenuMain_Zimble_1 + "_.ru", Voices.Emotion_Amaze_Zimble_uau + "_.en", Voices.Emotion_Amaze_Zimble_uau + "_.ru"];
    static readonly SoundSnapshot Listening = new((ShowroomSound.Music, 0.35f, 0)), Playing = new((ShowroomSound.Music, 1, 0));

    Speaker voice = null!;
    SceneObject bird = null!, jaw = null!;
    readonly SceneObject[] wings = new SceneObject[2];
    int next;
    bool talks;
    float open;

    public override void OnWake()
    {
        ShowroomSound.Show(Pictures.ParrotBranch, new(0.5f, -1.5f, 0), -2, Object);
        bird = new SceneObject("Bird", Object) { LocalPosition = new(0, -1.4f, 0) };
        ShowroomSound.Show(Pictures.ParrotBody, new(0, 0.7f, 0), 0, bird);
        jaw = ShowroomSound.Show(Pictures.ParrotJaw, new(0, 1.02f, 0), 1, bird);
        ShowroomSound.Show(Pictures.ParrotBeak, new(0, 1.27f, 0), 2, bird);
        for (var side = 0; side < 2; side++)
        {
            // The shoulders sit at x -0.65 and 0.65. The second is mirrored by its negative scale,
            // so one wing picture serves both sides.
            wings[side] = new SceneObject("Shoulder", bird) { LocalPosition = new(side * 1.3f - 0.65f, 1, 0), LocalScale = new(side == 0 ? 1 : -1, 1, 1) };
            ShowroomSound.Show(Pictures.ParrotWing, new(-0.1f, -0.6f, 0), 1, wings[side]);
        }
        bird.Add<Breathing>();
        bird.Add<Springy>();
        voice = Object.Add<Speaker>(s => s.Group = ShowroomSound.Speech);
        Object.Add<BallShape>(b => { b.Center = new(0, -0.4f, 0); b.Radius = 1.3f; });
    }

    public void OnClicked(Touch touch)
    {
        // The first four touches take entries 0, 1, 2 and 3, and the fifth begins again at 0. Each
        // English line must therefore stand right before its Russian one.
        voice.Sound = Media.Find<Sound>(Lines[next++ % Lines.Length]);
        voice.Play();
        bird.Get<Springy>()!.Poke();
    }

    public override void OnFrame()
    {
        // Acts only when the voice starts or stops, so the 0.3 fade of the music isn't begun anew
        // in each frame.
        if (voice.Playing != talks)
        {
            talks = voice.Playing;
            (talks ? Listening : Playing).Enter(0.3f);
        }
        // Covers 45% of the way to the target per frame, which smooths a jumpy voice. A loudness
        // of two thirds or more counts as fully open.
        open = Calc.Lerp(open, MathF.Min(1, voice.Loudness * 1.5f), 0.45f);
        jaw.LocalPosition = new(0, 1.12f - 0.2f * open, 0);
        jaw.LocalScale = new(1, 0.5f + 0.7f * open, 1);
        for (var side = 0; side < 2; side++) wings[side].LocalAngles = new(0, 0, (side == 0 ? -1 : 1) * (4 + 38 * open));
    }
}
