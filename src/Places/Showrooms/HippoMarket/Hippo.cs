namespace Places.Showrooms.HippoMarket;

/// <summary>
/// The customer of the market: a big mouth with a hippo around it. He opens it for whatever flies towards him, chews, and spits out what isn't food.
/// Everything about him wobbles.
/// </summary>
public sealed class Hippo : Component, IPress
{
    /// <summary>Hats are drawn small enough for a tile; on his head they get bigger.</summary>
    public const float HatSize = 1.3f;
    const float HeadHeight = 570, HatHeight = 138, JawWay = 118;
    static readonly Vector3 JawPlace = new(0, -150, 0), SnoutPlace = new(0, -86, 0);
    static readonly string[] Boings = [Sounds.Boing_1, Sounds.Boing_2, Sounds.Boing_3], Munches = [Sounds.Munch_1, Sounds.Munch_2, Sounds.Munch_3];

    readonly SceneObject[] ears = new SceneObject[2], arms = new SceneObject[2];
    SceneObject head = null!, jaw = null!, snout = null!, hat = null!, belly = null!;
    ParticleSource crumbs = null!;
    Spring open, nod, lift, tilt;
    float chewing, singing, joy;
    int coming, eaten;

    /// <summary>The place for things that he eats: behind the snout and before the jaw.</summary>
    public SceneObject Tongue { get; private set; } = null!;
    public HippoEyes Eyes { get; private set; } = null!;
    public Vector3 HatPlace => head.ToWorld(new(0, HatHeight, 0));
    public Picture? Hat => hat.Active ? hat.Get<Image>()!.Picture : null;

    public override void OnWake()
    {
        belly = Touchable(Part(Object, Pictures.HippoBody));
        belly.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.014f, 3));
        for (var side = 0; side < 2; side++)
        {
            arms[side] = Part(Object, Pictures.HippoArm, Sign(side) * 190, 330);
            arms[side].LocalScale = new(-Sign(side), 1, 1);
        }
        head = new("Head", Object) { LocalPosition = new(0, HeadHeight, 0) };
        for (var side = 0; side < 2; side++) ears[side] = Part(head, Pictures.HippoEar, Sign(side) * 158, 122);
        Touchable(Part(head, Pictures.HippoHead));
        Eyes = head.Add<HippoEyes>();
        jaw = Touchable(Part(head, Pictures.HippoJaw));
        Tongue = new("Tongue", head);
        snout = Touchable(Part(head, Pictures.HippoSnout));
        hat = Part(head, Pictures.HatParty, 0, HatHeight);
        (hat.Active, hat.LocalScale) = (false, new(HatSize));
        crumbs = new SceneObject("Crumbs", head) { LocalPosition = new(0, -190, 0), LocalScale = new(100) }.Add<ParticleSource>(p =>
        {
            (p.Picture, p.PlaysItself, p.Life) = (Media.Find<Picture>(Pictures.Ball), false, (0.4f, 0.8f));
            (p.Shape, p.Speed, p.Pull) = (EmitShape.Fan(200, 0.8f), (1.5f, 4), new(0, -900, 0));
            (p.Size, p.Colors) = ((0.1f, 0.24f), [Color.Of("#FFE9B8"), Color.Of("#FFC77A"), Color.Of("#FF9E9E")]);
        });

        static SceneObject Touchable(SceneObject part) { part.Get<Image>()!.TakesTouches = true; return part; }
    }

    public void OnPress(Touch touch)
    {
        Poke();
        Say(World.Looks.Of(Boings), 0.8f);
    }

    public void OnRelease(Touch touch) { }

    public void Say(string sound, float pitch = 1)
    {
        var voice = Object.Get<Speaker>() ?? Object.Add<Speaker>();
        voice.Pitch = pitch;
        voice.PlayOnce(Media.Find<Sound>(sound));
    }

    public void Poke(float strength = 1)
    {
        nod.Speed -= 16 * strength;
        tilt.Speed += World.Looks.Float(-160, 160) * strength;
        Eyes.Blink();
    }

    /// <summary>Throws up his arms for a while.</summary>
    public void Cheer(float seconds = 1) => joy = seconds;

    /// <summary>Sings a note for a while.</summary>
    public void Sing(string sound, float pitch)
    {
        Say(sound, pitch);
        singing = 0.4f;
        nod.Speed += 5;
        tilt.Speed += World.Looks.Float(-60, 60);
    }

    // ---- eating ----

    /// <summary>To be called when something starts to fly to his mouth, so that he opens it in time.</summary>
    public void Expect() => coming++;

    /// <summary>To be called when it has arrived. He eats it in three bites.</summary>
    public void Eat(SceneObject snack) => StartRoutine(Chew(snack));

    IEnumerator<Wait> Chew(SceneObject snack)
    {
        Take(snack);
        for (var bite = 0; bite < 3; bite++)
        {
            Say(Munches[bite], World.Looks.Float(0.9f, 1.1f));
            crumbs.Emit(5);
            chewing = 0.24f;
            snack.Alive()?.ScaleTo(0.7f - bite * 0.35f, 0.18f);
            yield return Wait.Seconds(0.22f);
        }
        snack.Alive()?.Destroy();
        belly.Punch(new Vector3(0.1f, -0.04f, 0), 0.8f);
        Say(Sounds.Gulp);
        if (++eaten % 4 != 0) yield break;
        // After so many snacks in a short time he burps.
        yield return Wait.Seconds(0.7f);
        Say(Sounds.Burp);
        singing = 0.5f;
        Poke(0.6f);
    }

    /// <summary>He takes one bite, notices that it isn't food and spits it out.</summary>
    public void SpitOut(SceneObject thing, Action<SceneObject> flyingBack) => StartRoutine(Taste(thing, flyingBack));

    IEnumerator<Wait> Taste(SceneObject thing, Action<SceneObject> flyingBack)
    {
        Take(thing);
        Say(Munches[0], 0.8f);
        chewing = 0.2f;
        yield return Wait.Seconds(0.3f);
        Eyes.Stare(0.7f);
        yield return Wait.Seconds(0.3f);
        (chewing, singing) = (0, 0.35f);
        Say(Sounds.Spit);
        crumbs.Emit(8);
        nod.Speed += 22;
        head.ShakeTurn(new(0, 0, 11), 0.7f);
        if (thing.Alive() is not null) flyingBack(thing);
    }

    void Take(SceneObject thing)
    {
        coming = Math.Max(0, coming - 1);
        thing.MoveUnder(Tongue);
        nod.Speed -= 10;
    }

    public void Wear(Picture? picture)
    {
        hat.StopMotion();
        hat.Active = picture is not null;
        if (picture is null) return;
        var image = hat.Get<Image>()!;
        image.Picture = picture;
        image.TakeOwnSize();
        image.Box.Pivot = picture.Pivot;
        hat.LocalPosition = new(0, HatHeight + 130, 0);
        hat.MoveY(HatHeight, 0.5f, local: true).Ease(Ease.BounceOut);
        Poke(0.7f);
    }

    // ---- how he moves ----

    public override void OnLateFrame()
    {
        var time = Clock.Delta;
        var wanted = chewing > 0 ? 0.22f + 0.2f * MathF.Cos(chewing / 0.24f * MathF.Tau) : coming > 0 ? 1 : singing > 0 ? 0.72f : 0;
        (chewing, singing, joy) = (chewing - time, singing - time, joy - time);
        var wide = MathF.Max(0, open.Next(wanted, time, 4.5f, 0.4f));
        var down = nod.Next(0, time, 2.6f, 0.22f);
        jaw.LocalPosition = JawPlace - new Vector3(0, wide * JawWay, 0);
        jaw.LocalScale = new(1 - wide * 0.06f, 1 + wide * 0.16f, 1);
        Tongue.LocalPosition = new(0, -165 - wide * JawWay * 0.55f, 0);
        snout.LocalPosition = SnoutPlace + new Vector3(0, wide * 20, 0);
        head.LocalPosition = new(0, HeadHeight + wide * 26 + down * 22, 0);
        head.LocalScale = new(1 - down * 0.03f, 1 + down * 0.03f, 1);
        head.LocalAngles = new(0, 0, Math.Clamp(tilt.Next(0, time, 1.6f, 0.25f), -14, 14));

        var up = lift.Next(joy > 0 ? 1 : 0, time, 2.4f, 0.3f);
        var wave = joy > 0 ? MathF.Sin(joy * 21) * 14 : 0;
        for (var side = 0; side < 2; side++)
        {
            arms[side].LocalAngles = new(0, 0, Sign(side) * (12 + up * 128 + wave));
            ears[side].LocalAngles = new(0, 0, Sign(side) * (-38 - down * 14 - wide * 10));
        }
    }

    internal static SceneObject Part(SceneObject under, string picture, float x = 0, float y = 0) => under.AddPivoted(picture, x, y).Object;

    internal static float Sign(int side) => side == 0 ? -1 : 1;
}
