/*
 * Builds a hippo out of pictures and keeps him moving from a few numbers. OnWake makes the tree of
 * parts once: body and arms under the own object, and ears, eyes, jaw, tongue, snout and hat under
 * the head. The calls from outside (Mouth, Poke, Cheer, Wear, a press) mostly change targets,
 * spring speeds or timers. OnLateFrame then steps the springs and writes every pose afresh from
 * its resting value, so nothing drifts. It ends with Look, which steers pupils and lids. OnWake
 * must have run before any of these calls, as they use the parts it makes.
 */
namespace Game.Showrooms.HippoMarket;

/// <summary>The customer of the market: a big mouth with a hippo around it. He looks at every finger, and everything about him wobbles.</summary>
public sealed class Hippo : Component, IPress
{
    /// <summary>
    /// How far the jaw drops at a full opening: at 0.5 it hangs 59 below JawPlace, at 1 the whole
    /// 118.
    /// </summary>
    const float JawWay = 118;
    static readonly Vector3 JawPlace = new(0, -150, 0), EyePlace = new(84, 86, 0);

    SceneObject head = null!, jaw = null!, snout = null!, body = null!, hat = null!;
    readonly SceneObject[] ears = new SceneObject[2], pupils = new SceneObject[2], lids = new SceneObject[2], arms = new SceneObject[2];
    Speaker voice = null!;
    /// <summary>
    /// Springs keep their speed between frames, so pushes from several calls add up and die away on
    /// their own.
    /// </summary>
    Spring open, nod, cheer, tilt;
    Vector3 look;
    /// <summary>
    /// blink is the time since the last blink began, and 1 means the eyes start open. joy is the
    /// seconds of cheering left.
    /// </summary>
    float blink = 1, joy;

    /// <summary>How far he wants to open his mouth, 0 to 1.</summary>
    public float Mouth { get; set; }
    /// <summary>What lies here is in his mouth.</summary>
    public SceneObject Tongue { get; private set; } = null!;
    /// <summary>What he looks at while no finger is on the glass.</summary>
    public SceneObject? Interest { get; set; }

    public override void OnWake()
    {
        voice = Object.Add<Speaker>();
        body = Part(Object, Pictures.HippoBody);
        body.Get<Image>()!.TakesTouches = true;
        body.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.014f, 3));
        for (var side = 0; side < 2; side++)
        {
            arms[side] = Part(Object, Pictures.HippoArm, Sign(side) * 190, 330);
            // Both arms share one picture: side 0 keeps it as drawn, side 1 gets a width of -1 and
            // is mirrored.
            arms[side].LocalScale = new(-Sign(side), 1, 1);
        }
        head = new("Head", Object) { LocalPosition = new(0, 570, 0) };
        for (var side = 0; side < 2; side++)
        {
            ears[side] = Part(head, Pictures.HippoEar, Sign(side) * 158, 122);
            ears[side].LocalAngles = new(0, 0, Sign(side) * -38);
        }
        Touchable(head.AddImage(Pictures.HippoHead));
        for (var side = 0; side < 2; side++)
        {
            var eye = head.AddImage(Pictures.HippoEye, Sign(side) * EyePlace.X, EyePlace.Y).Object;
            pupils[side] = eye.AddImage(Pictures.HippoPupil).Object;
            // The lid hangs above the eye by its own pivot, so Look can close the eye by
            // stretching the lid's height alone.
            lids[side] = Part(eye, Pictures.HippoLid, 0, 58);
        }
        jaw = Touchable(head.AddImage(Pictures.HippoJaw, JawPlace.X, JawPlace.Y));
        // The tongue hangs on the head and not on the jaw, so it does not sink or stretch when the
        // mouth opens.
        Tongue = new("Tongue", head) { LocalPosition = new(0, -215, 0) };
        snout = Touchable(head.AddImage(Pictures.HippoSnout, 0, -86));
        hat = head.AddImage(Pictures.HatParty, 0, 138).Object;
        hat.Active = false;

        static SceneObject Touchable(Image image) { image.TakesTouches = true; return image.Object; }
    }

    public void OnPress(Touch touch)
    {
        Poke();
        Say(World.Looks.Of(Boings), 0.8f);
    }

    public void OnRelease(Touch touch) { }

    static readonly string[] Boings = [Sounds.Boing_1, Sounds.Boing_2, Sounds.Boing_3];

    public void Say(string sound, float pitch = 1)
    {
        voice.Pitch = pitch;
        voice.PlayOnce(Media.Find<Sound>(sound));
    }

    /// <summary>
    /// Pushes the springs instead of setting a pose, so a poke in the middle of another one adds to
    /// it. The nod goes down first, the tilt goes to a random side, and blink = 0 starts a blink.
    /// All of it shows at the next OnLateFrame.
    /// </summary>
    public void Poke(float strength = 1)
    {
        nod.Speed -= 16 * strength;
        tilt.Speed += World.Looks.Float(-160, 160) * strength;
        blink = 0;
    }

    /// <summary>Throws up his arms for a while.</summary>
    public void Cheer(float seconds = 1) => joy = seconds;

    /// <summary>Shakes his head: brrr.</summary>
    public void Refuse() => head.ShakeTurn(new(0, 0, 11), 0.7f);

    /// <summary>
    /// Drops a new hat on his head. The picture is set before TakeOwnSize and the pivot, which both
    /// depend on it. StopMotion ends a fall still under way, so that two motions don't pull at one
    /// hat. Then it falls from 330 to 138 and the head dips under it.
    /// </summary>
    public void Wear(Picture picture)
    {
        var image = hat.Get<Image>()!;
        hat.Active = true;
        image.Picture = picture;
        image.TakeOwnSize();
        image.Box.Pivot = picture.Pivot;
        hat.StopMotion();
        hat.LocalPosition = new(0, 330, 0);
        hat.MoveY(138, 0.45f, local: true).Ease(Ease.BounceOut);
        nod.Speed -= 12;
    }

    public override void OnLateFrame()
    {
        var time = Clock.Delta;
        // The spring can swing below 0 when the mouth shuts. The cut at 0 keeps the jaw from
        // rising above its closed place, while a swing beyond 1 is let through.
        var wide = MathF.Max(0, open.Next(Mouth, time, 4.5f, 0.4f));
        var down = nod.Next(0, time, 2.6f, 0.22f);
        jaw.LocalPosition = JawPlace - new Vector3(0, wide * JawWay, 0);
        jaw.LocalScale = new(1 - wide * 0.06f, 1 + wide * 0.16f, 1);
        snout.LocalPosition = new(0, -86 + wide * 20, 0);
        head.LocalPosition = new(0, 570 + wide * 26 + down * 22, 0);
        head.LocalScale = new(1 - down * 0.03f, 1 + down * 0.03f, 1);
        // Only the angle shown is held within 14 degrees. The spring itself swings on freely, so
        // hard pokes still settle smoothly.
        head.LocalAngles = new(0, 0, Math.Clamp(tilt.Next(0, time, 1.6f, 0.25f), -14, 14));

        joy = MathF.Max(0, joy - time);
        var up = cheer.Next(joy > 0 ? 1 : 0, time, 2.4f, 0.3f);
        // The remainder is taken before the cast to float, so the sine gets no more than 210
        // however long the clock has run.
        var wave = joy > 0 ? MathF.Sin((float)(Clock.Now % 10) * 21) * 14 : 0;
        for (var side = 0; side < 2; side++)
        {
            // Arms rest at 12 degrees and reach 140 when up is 1, with the wave adding up to 14
            // either way.
            arms[side].LocalAngles = new(0, 0, Sign(side) * (12 + up * 128 + wave));
            ears[side].LocalAngles = new(0, 0, Sign(side) * (-38 - down * 14 - wide * 10));
        }
        Look(time);
    }

    void Look(float time)
    {
        // A held finger wins over Interest. Without a living Interest he follows the pointer even
        // when nothing is held.
        var at = Hands.Held || Interest.Alive() is null ? Hands.Pointer : Spot.OnScreen(Interest!);
        var way = (at - head.Position).Flat();
        var far = way.Length();
        // Pupils move at most 19 from the middle, less for near things: 125 away gives 9.5, 250
        // and more gives 19. Below 1 the division is skipped and they aim at the middle. The
        // exponent makes the glide equally quick at any frame rate, about a fifth of the way per
        // frame at 60 frames a second.
        look = Calc.Lerp(look, far < 1 ? default : (way / far * MathF.Min(1, far / 250) * 19).Deep(), 1 - MathF.Exp(-14 * time));
        blink += time;
        // Closed after 0.07 s, open after 0.16.
        var shut = Math.Clamp(1 - MathF.Abs(blink - 0.07f) / 0.09f, 0, 1);
        // A running blink is left to finish. After that the chance grows with the length of the
        // frame, which gives about one blink in 3.2 seconds at any frame rate.
        if (blink > 0.2f && World.Looks.Float() < time / 3.2f) blink = 0;
        for (var side = 0; side < 2; side++)
        {
            pupils[side].LocalPosition = look;
            lids[side].LocalScale = new(1, 0.32f + shut * 1.35f, 1);
        }
    }

    /// <summary>A picture that turns about its own pivot.</summary>
    static SceneObject Part(SceneObject under, string picture, float x = 0, float y = 0)
    {
        var image = under.AddImage(picture);
        // The pivot comes from the picture, so turns and stretches start at the joint that was set
        // there. A missing picture fails here.
        image.Box.Pivot = image.Picture!.Pivot;
        image.Object.LocalPosition = new(x, y, 0);
        return image.Object;
    }

    static float Sign(int side) => side == 0 ? -1 : 1;
}
