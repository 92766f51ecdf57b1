/*
 * Runs the photo session and moves the shared VirtualCamera between its shots. A touched friend
 * leads to LookAt, which turns the view to him for three seconds. A touch on the toy starts
 * TakePhoto, which counts down, lets the guest pop up, captures the picture and hands it to Line.
 * While busy is set, LookAt only draws the outline and the toy ignores touches, so that nothing
 * disturbs the shots of the routine. Friends, Uninvited and Line have to be set before the first
 * photo.
 */
using Game.Characters.Looks;
using Game.Effects.Cameras;
using Game.Effects.Glows;
using Game.Effects.Screens;

namespace Places.Showrooms.NightPhoto;

/// <summary>
/// The toy camera on its tripod. It looks at whoever is touched, and takes a photo when its own button is pressed. Somebody who wasn't asked is on every one.
/// </summary>
public sealed class Photographer : Component, IClick
{
    /// <summary>
    /// Where the guest pops up, in turn: -0.85 for the first photo, 0.25 for the second, then -0.85
    /// again. Both lie between the places where the scene puts the friends.
    /// </summary>
    static readonly float[] Gaps = [-0.85f, 0.25f];

    readonly List<GlowObjectCmd> countdown = [];
    VirtualCamera shots = null!;
    Camera lens = null!;
    Image flash = null!;
    Speaker speaker = null!;
    /// <summary>
    /// The pending return to the static shot. It is cancelled before a new one is ordered: after
    /// touches at 0 and 2 seconds the view goes back at 5, not at 3.
    /// </summary>
    Delayed? back;
    bool busy;
    int photos;

    public List<Playmate> Friends { get; } = [];
    /// <summary>She hides behind the log.</summary>
    public Playmate Uninvited { get; set; } = null!;
    public PhotoLine Line { get; set; } = null!;

    public override void OnWake()
    {
        speaker = Object.Add<Speaker>();
        // It is smaller than a child's finger would like, so its touch area is bigger.
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.62f, 0), new(0.5f, 0.6f, 0.4f)));
        // The tilt grows with the offset, so the feet spread outwards: the leg at (0.2, -0.1)
        // leans 14 degrees around z and 9 around x.
        foreach (var (x, z) in new[] { (-0.2f, -0.1f), (0.2f, -0.1f), (0, 0.2f) }) Object.Show("Leg", Forms.Capsule(0.022f, 0.56f), new(x * 0.6f, 0.24f, z * 0.6f), "#8A5AB8", ink: 3).LocalAngles = new(z * -90, 0, x * 70);
        var box = new SceneObject("Box", Object) { LocalPosition = new(0, 0.62f, 0) };
        box.Show("Body", Forms.Box(new(0.42f, 0.28f, 0.2f), 0.07f), default, "#FF8A5C", ink: 4);
        box.Show("Lens", Forms.Cylinder(0.1f, 0.14f), new(0, 0, 0.15f), "#43307A", ink: 3).LocalAngles = new(90, 0, 0);
        box.Show("Flash", Forms.Box(new(0.14f, 0.09f, 0.1f), 0.02f), new(0.1f, 0.18f, 0), "#FFF6D8", ink: 3, glow: 0.4f);
        var button = box.Show("Button", Forms.Ball(0.085f, 24), new(-0.07f, -0.01f, -0.1f), "#FF3B5C", ink: 3, glow: 0.5f);
        for (var i = 0; i < 3; i++) countdown.Add(box.Show("Lamp", Forms.Ball(0.026f, 14), new(0.12f, 0.07f - i * 0.07f, -0.1f), "#7FE3A0", ink: 2).Add<GlowObjectCmd>(g => g.LerpFactor = 20));
        box.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (2, 0.02f, 2.4f));
        // The pulsing line says: press me.
        button.Add<Outline>(o => o.Width = 7);
        button.Add<PulsingOutlineEffect>(p => (p.color, p.speed) = (Color.Of("#FFF3A8"), 1.2f));

        // The photo is taken from this place in the world, not from where the toy stands. The
        // camera stays off and serves only the capture.
        lens = new SceneObject("Lens", Object) { Position = new(0.5f, 0.85f, -2.9f) }.Add<Camera>(c => (c.FieldOfView, c.Backdrop, c.Enabled) = (40, Backdrop.Sky, false));
        lens.Object.LookAt(new(-0.14f, 0.72f, 0.2f));
        var screen = new SceneObject("Flash", Object);
        screen.Add<Canvas>(c => c.Order = 10);
        flash = new SceneObject("Light", screen).Add<Image>(i => { (i.Tint, i.TakesTouches) = (Color.Clear, false); i.Box.Cover(); });
    }

    public override void OnStart() => shots = VirtualCamera.Instance!;

    /// <summary>A look from nearby, and a line around him.</summary>
    public void LookAt(Playmate friend)
    {
        friend.Object.Get<ShowOutlineEffect>()!.ShowOutilneByCurve(Color.Of("#FFF3A8"), 1, false, null, priority: 0);
        if (busy) return;
        shots.LookAtOtherTarget(friend.Object.Find(Bone.Head), 0.8f, needSave: false);
        shots.SetState(CameraType.LookAtTarget, needSave: false, 0.8f);
        back?.Cancel();
        back = After(3, () => shots.SetState(CameraType.Static, needSave: false, 1));
    }

    public void OnClicked(Touch touch)
    {
        if (busy) return;
        busy = true;
        // Otherwise a return ordered by LookAt would pull the view out of the zoom during the
        // countdown.
        back?.Cancel();
        StartRoutine(TakePhoto());
    }

    IEnumerator<Wait> TakePhoto()
    {
        shots.SetState(CameraType.ZoomInScene, needSave: false, 1.2f);
        foreach (var lamp in countdown)
        {
            (lamp.GlowColor, lamp.Enabled) = (Color.Of("#9CFFB8"), true);
            speaker.PlayOnce(Media.Find<Sound>(Sounds.Tap));
            yield return Wait.Seconds(0.6f);
        }
        foreach (var friend in Friends) friend.Do(World.Looks.Of(["Wave", "Clap", "Hop"]));
        var guest = Uninvited.Object;
        // He changes his place below the ground, where nobody sees it. He is up after 0.35
        // seconds, so the capture at 0.55 finds him standing.
        guest.Position = new(Gaps[photos++ % Gaps.Length], -1, 0.75f);
        guest.MoveY(0.32f, 0.35f).Ease(Ease.BackOut);
        Uninvited.Do("Wave");
        yield return Wait.Seconds(0.55f);

        speaker.PlayOnce(Media.Find<Sound>(Sounds.SwitchOn));
        // The cut-out is about 1336 by 1080, the same proportions as the 376 by 304 picture on the
        // card. Change both together, or the photo is stretched.
        var photo = CameraCaptureService.CaptureScreenToTexture(lens, Rect.Around(new(Screen.Width / 2f, Screen.Height / 2f), new(1080 * 376 / 304f, 1080)));
        flash.Object.Value(1, 0, 0.7f, light => flash.Tint = Color.White.Fade(light));
        foreach (var lamp in countdown) (lamp.GlowColor, lamp.Enabled) = (Color.Clear, true);
        // Delay and way down take 0.6 seconds, so he is gone before the card appears after 0.7.
        guest.MoveY(-1, 0.25f).Ease(Ease.BackIn).Delay(0.35f);
        yield return Wait.Seconds(0.7f);

        speaker.PlayOnce(Media.Find<Sound>(Sounds.Sparkle));
        Line.Show(photo);
        shots.SetState(CameraType.Static, needSave: false, 1.5f);
        // Longer than the 2.4 seconds until the line pegs the card, so the next photo can't start
        // before that.
        yield return Wait.Seconds(3);
        busy = false;
    }
}
