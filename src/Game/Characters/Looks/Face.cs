namespace Game.Characters.Looks;

/// <summary>
/// Looks, blinks, feels and speaks. Feelings are weights that melt into each other; the mouth of speech lies on top of them.
/// <code>
/// face.Feel(Emotion.Joy);            // and slowly back with face.Feel(Emotion.None)
/// face.Watch(() => flower.Position); // eyes first, the head follows
/// face.Say(MouthShape.A);            // a mouth of speech, until the next one
/// </code>
/// </summary>
[Order(50)]
public sealed class Face : Component
{
    static readonly int Feelings = Enum.GetValues<Emotion>().Length;

    readonly float[] goals = new float[Feelings], weights = new float[Feelings];
    Material skin = null!, lips = null!, eyes = null!;
    SceneObject head = null!, eyeLeft = null!, eyeRight = null!;
    Expression now = Expression.Calm;
    float pace = 6, speech, talking, open, width, round, teeth, tongue, blink, nextBlink = 1.5f;
    MouthShape mouth;

    public FacePlan Plan { get; set; } = null!;
    public bool Blinks { get; set; } = true;
    public bool EyesFollow { get; set; } = true;
    /// <summary>Where to look; none looks ahead.</summary>
    public Func<Vector3>? Target { get; set; }
    /// <summary>A friend in the dark: blue, not black, or small children are afraid of him.</summary>
    public static readonly Color Night = Color.Of("#34317A");

    /// <summary>In the dark only eyes and brows are seen.</summary>
    public bool Dark
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            (eyes.Glow, eyes.Ink) = value ? (1, 0) : (0, skin.Ink);
            eyes.Set("night", value ? Night : default);
        }
    }

    /// <summary>What the face shows now, for whoever moves head and ears along with it.</summary>
    [NotCloned] public ref readonly Expression Now => ref now;

    /// <summary>Shows one feeling and lets go of all others.</summary>
    public void Feel(Emotion emotion, float weight = 1, float seconds = 0.35f)
    {
        Array.Clear(goals);
        goals[(int)emotion] = weight;
        pace = 2.2f / MathF.Max(seconds, 0.01f);
    }

    /// <summary>The weight of a feeling beside the others; written weights count at once.</summary>
    public float this[Emotion emotion]
    {
        get => weights[(int)emotion];
        set => weights[(int)emotion] = goals[(int)emotion] = value;
    }

    public void Say(MouthShape shape, float strength = 1) => (mouth, speech) = (shape, shape == MouthShape.Rest ? 0 : strength);

    public override void OnWake()
    {
        // Friends who wake together don't blink together.
        nextBlink = World.Looks.Float(0.8f, 4.5f);
        var body = Object.Get<SkinnedModel>()!;
        (skin, lips, eyes) = (body.Own(0), body.Own(1), body.Own(2));
        (head, eyeLeft, eyeRight) = (Object.Find(Bone.Head)!, Object.Find(Bone.EyeLeft)!, Object.Find(Bone.EyeRight)!);
    }

    public override void OnLateFrame()
    {
        var delta = Clock.Delta;
        Mix(delta);
        Speak(delta);
        var shut = Shut(delta);
        Look(delta);
        Write(shut);
    }

    void Mix(float delta)
    {
        var share = 1 - MathF.Exp(-pace * delta);
        var (sum, face) = (0f, Expression.Calm);
        for (var i = 1; i < Feelings; i++)
        {
            weights[i] += (goals[i] - weights[i]) * share;
            if (weights[i] < 0.001f) continue;
            sum += weights[i];
            // Each gets its share of all that is felt so far.
            face = Expression.Mix(face, Emotions.Of((Emotion)i), weights[i] / MathF.Max(1, sum));
        }
        now = face;
    }

    void Speak(float delta)
    {
        var share = 1 - MathF.Exp(-24 * delta);
        var (width, open, round, teeth, tongue) = MouthShapes.Look(mouth);
        talking += ((speech > 0 ? 1 : 0) - talking) * (1 - MathF.Exp(-14 * delta));
        if (speech > 0)
        {
            this.width += (width - this.width) * share;
            this.open += (open * speech - this.open) * share;
            this.round += (round - this.round) * share;
            this.teeth += (teeth - this.teeth) * share;
            this.tongue += (tongue - this.tongue) * share;
        }
        now.MouthWidth += (this.width - now.MouthWidth) * talking;
        now.MouthOpen += (this.open - now.MouthOpen) * talking;
        now.Round += (this.round - now.Round) * talking;
        now.Teeth += (this.teeth - now.Teeth) * talking;
        now.Tongue += (this.tongue - now.Tongue) * talking;
        now.Smile *= 1 - 0.45f * talking;
    }

    /// <summary>0 open, 1 closed. Lids fall faster than they rise, and now and then blink twice.</summary>
    float Shut(float delta)
    {
        if (!Blinks && blink <= 0) return 0;
        nextBlink -= delta;
        if (nextBlink <= 0 && blink <= 0)
        {
            blink = 0.24f;
            nextBlink = World.Looks.Likely(0.15f) ? 0.32f : World.Looks.Float(1.8f, 5.5f);
        }
        blink = MathF.Max(0, blink - delta);
        var t = 1 - blink / 0.24f;
        return blink <= 0 ? 0 : t < 0.35f ? t / 0.35f : 1 - (t - 0.35f) / 0.65f;
    }

    void Look(float delta)
    {
        if (!EyesFollow) return;
        var share = 1 - MathF.Exp(-20 * delta);
        foreach (var eye in (ReadOnlySpan<SceneObject>)[eyeLeft, eyeRight])
        {
            var goal = Quaternion.Identity;
            if (Target is { } target)
            {
                var way = Quaternion.Inverse(head.Turn).Apply(target() - eye.Position);
                way.Z = MathF.Max(way.Z, 0.3f * way.Length());
                goal = Turns.Look(way);
            }
            eye.LocalTurn = Quaternion.Slerp(eye.LocalTurn, goal, share);
        }
    }

    /// <summary>
    /// How far the eyes may turn. As on a theatre's stage: the further a head has turned from the audience, the more its eyes stay with it, or one would
    /// see nothing but white.
    /// </summary>
    (float Left, float Right, float Down) Room()
    {
        const float aside = 0.45f, down = 0.38f;
        if (Camera.Main is not { } audience) return (-aside, aside, -down);
        var there = Quaternion.Inverse(head.Turn).Apply(Calc.Normal(audience.Object.Position - head.Position));
        var less = MathF.Max(aside - MathF.Abs(there.X), -0.25f);
        return (there.X > 0 ? -less : -aside, there.X > 0 ? aside : less, MathF.Min(0.7f * MathF.Max(0, there.Y) - down, 0));
    }

    void Write(float shut)
    {
        var turn = Quaternion.Inverse(head.Turn).AsVector4();
        lips.Set("headTurn", turn);
        eyes.Set("headTurn", turn);
        var mouth = new Vector4(now.MouthWidth, now.MouthOpen, now.Smile, now.Round);
        skin.Set("mouth", mouth);
        lips.Set("mouth", mouth);
        eyes.Set("mouth", mouth);
        lips.Set("teeth", new Vector4(now.Teeth, now.Tongue, now.UpperLip + (0.4f - now.UpperLip) * now.Round, now.Crooked));
        lips.Set("cheek", lips.Numbers("cheek") with { W = now.Blush });
        eyes.Set("cheek", lips.Numbers("cheek"));
        var (left, right, down) = Room();
        var closed = new Vector4(
            WriteEye(eyeRight, "lookRight", "upperRight", "lowerRight", "browRight", 1, shut, left, right, down),
            WriteEye(eyeLeft, "lookLeft", "upperLeft", "lowerLeft", "browLeft", -1, shut, -right, -left, down), 0, 0);
        lips.Set("shut", closed);
        eyes.Set("shut", closed);
    }

    /// <returns>How far the lids hide the eye, for the skin around it: it begins when little of the eye is left.</returns>
    float WriteEye(SceneObject eye, string look, string upper, string lower, string brow, int side, float shut, float inwards, float outwards, float down)
    {
        // The eye's own frame is turned outwards and, on the left, mirrored.
        var way = eye.LocalTurn.Apply(Vector3.UnitZ);
        way.X *= side;
        var (sin, cos) = MathF.SinCos(Plan.Eye.Yaw * Calc.ToRadians);
        way = new(way.X * cos - way.Z * sin, way.Y, way.X * sin + way.Z * cos);
        var reach = MathF.Max(way.Z, 0.4f);
        // The iris must stay inside the white, or he looks ill.
        var seen = Vector3.Normalize(new(Math.Clamp(way.X / reach + now.LookRight * side, inwards, outwards), Math.Clamp(way.Y / reach + now.LookUp, down, 0.33f), 1));
        eyes.Set(look, new Vector4(seen, now.Pupil));

        // Closed eyes meet low when tired and high when laughing.
        var meet = -0.5f + 1.05f * now.Squint;
        var open = now.Eyes * (1 - shut) * (side > 0 ? 1 - now.EyeAlone : 1);
        var top = MathF.SinCos(meet + (1.02f - meet) * open + MathF.Max(0, way.Y) * 0.25f * open);
        var bottom = MathF.SinCos(meet + (-1.3f + 0.8f * now.Squint - meet) * MathF.Min(1, open * 1.5f));
        eyes.Set(upper, new Vector4(top.Sin, top.Cos, now.LidTilt * MathF.Min(1, open * 2), Plan.Eye.Iris));
        eyes.Set(lower, new Vector4(bottom.Sin, bottom.Cos, 0, 0));
        (sin, cos) = MathF.SinCos(-now.BrowTilt);
        eyes.Set(brow, new Vector4(now.BrowRaise + (side > 0 ? now.BrowAlone : 0) - shut * 0.06f, sin, cos, now.BrowBend));
        return Calc.Clamp01(1 - open * 3);
    }
}
