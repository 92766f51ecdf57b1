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

    readonly float[] _goals = new float[Feelings], _weights = new float[Feelings];
    Material _skin = null!, _lips = null!, _eyes = null!;
    SceneObject _head = null!, _eyeLeft = null!, _eyeRight = null!;
    Expression _now = Expression.Calm;
    float _pace = 6, _speech, _talking, _open, _width, _round, _teeth, _tongue, _blink, _nextBlink = 1.5f;
    MouthShape _mouth;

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
            (_eyes.Glow, _eyes.Ink) = value ? (1, 0) : (0, _skin.Ink);
            _eyes.Set("night", value ? Night : default);
        }
    }

    /// <summary>What the face shows now, for whoever moves head and ears along with it.</summary>
    [NotCloned] public ref readonly Expression Now => ref _now;

    /// <summary>Shows one feeling and lets go of all others.</summary>
    public void Feel(Emotion emotion, float weight = 1, float seconds = 0.35f)
    {
        Array.Clear(_goals);
        _goals[(int)emotion] = weight;
        _pace = 2.2f / MathF.Max(seconds, 0.01f);
    }

    /// <summary>The weight of a feeling beside the others; written weights count at once.</summary>
    public float this[Emotion emotion]
    {
        get => _weights[(int)emotion];
        set => _weights[(int)emotion] = _goals[(int)emotion] = value;
    }

    public void Say(MouthShape shape, float strength = 1) => (_mouth, _speech) = (shape, shape == MouthShape.Rest ? 0 : strength);

    public void Blink() => _nextBlink = 0;

    public override void OnWake()
    {
        // Friends who wake together don't blink together.
        _nextBlink = World.Looks.Float(0.8f, 4.5f);
        var body = Object.Get<SkinnedModel>()!;
        (_skin, _lips, _eyes) = (body.Own(0), body.Own(1), body.Own(2));
        (_head, _eyeLeft, _eyeRight) = (Object.Find(Bone.Head)!, Object.Find(Bone.EyeLeft)!, Object.Find(Bone.EyeRight)!);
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
        var share = 1 - MathF.Exp(-_pace * delta);
        var (sum, face) = (0f, Expression.Calm);
        for (var i = 1; i < Feelings; i++)
        {
            _weights[i] += (_goals[i] - _weights[i]) * share;
            if (_weights[i] < 0.001f) continue;
            sum += _weights[i];
            // Each gets its share of all that is felt so far.
            face = Expression.Mix(face, Emotions.Of((Emotion)i), _weights[i] / MathF.Max(1, sum));
        }
        _now = face;
    }

    void Speak(float delta)
    {
        var share = 1 - MathF.Exp(-24 * delta);
        var (width, open, round, teeth, tongue) = MouthShapes.Look(_mouth);
        _talking += ((_speech > 0 ? 1 : 0) - _talking) * (1 - MathF.Exp(-14 * delta));
        if (_speech > 0)
        {
            _width += (width - _width) * share;
            _open += (open * _speech - _open) * share;
            _round += (round - _round) * share;
            _teeth += (teeth - _teeth) * share;
            _tongue += (tongue - _tongue) * share;
        }
        _now.MouthWidth += (_width - _now.MouthWidth) * _talking;
        _now.MouthOpen += (_open - _now.MouthOpen) * _talking;
        _now.Round += (_round - _now.Round) * _talking;
        _now.Teeth += (_teeth - _now.Teeth) * _talking;
        _now.Tongue += (_tongue - _now.Tongue) * _talking;
        _now.Smile *= 1 - 0.45f * _talking;
    }

    /// <summary>0 open, 1 closed. Lids fall faster than they rise, and now and then blink twice.</summary>
    float Shut(float delta)
    {
        if (!Blinks && _blink <= 0) return 0;
        _nextBlink -= delta;
        if (_nextBlink <= 0 && _blink <= 0)
        {
            _blink = 0.24f;
            _nextBlink = World.Looks.Likely(0.15f) ? 0.32f : World.Looks.Float(1.8f, 5.5f);
        }
        _blink = MathF.Max(0, _blink - delta);
        var t = 1 - _blink / 0.24f;
        return _blink <= 0 ? 0 : t < 0.35f ? t / 0.35f : 1 - (t - 0.35f) / 0.65f;
    }

    void Look(float delta)
    {
        if (!EyesFollow) return;
        var share = 1 - MathF.Exp(-20 * delta);
        foreach (var eye in (ReadOnlySpan<SceneObject>)[_eyeLeft, _eyeRight])
        {
            var goal = Quaternion.Identity;
            if (Target is { } target)
            {
                var way = Quaternion.Inverse(_head.Turn).Apply(target() - eye.Position);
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
        var there = Quaternion.Inverse(_head.Turn).Apply(Calc.Normal(audience.Object.Position - _head.Position));
        var less = MathF.Max(aside - MathF.Abs(there.X), -0.25f);
        return (there.X > 0 ? -less : -aside, there.X > 0 ? aside : less, MathF.Min(0.7f * MathF.Max(0, there.Y) - down, 0));
    }

    void Write(float shut)
    {
        _lips.Set("headTurn", Quaternion.Inverse(_head.Turn).AsVector4());
        var mouth = new Vector4(_now.MouthWidth, _now.MouthOpen, _now.Smile, _now.Round);
        _skin.Set("mouth", mouth);
        _lips.Set("mouth", mouth);
        _eyes.Set("mouth", mouth);
        _lips.Set("teeth", new Vector4(_now.Teeth, _now.Tongue, _now.UpperLip + (0.4f - _now.UpperLip) * _now.Round, _now.Crooked));
        _lips.Set("cheek", _lips.Numbers("cheek") with { W = _now.Blush });
        _eyes.Set("cheek", _lips.Numbers("cheek"));
        var (left, right, down) = Room();
        WriteEye(_eyeRight, "lookRight", "upperRight", "lowerRight", "browRight", 1, shut, left, right, down);
        WriteEye(_eyeLeft, "lookLeft", "upperLeft", "lowerLeft", "browLeft", -1, shut, -right, -left, down);
    }

    void WriteEye(SceneObject eye, string look, string upper, string lower, string brow, int side, float shut, float inwards, float outwards, float down)
    {
        // The eye's own frame is turned outwards and, on the left, mirrored.
        var way = eye.LocalTurn.Apply(Vector3.UnitZ);
        way.X *= side;
        var (sin, cos) = MathF.SinCos(Plan.Eye.Yaw * Calc.ToRadians);
        way = new(way.X * cos - way.Z * sin, way.Y, way.X * sin + way.Z * cos);
        var reach = MathF.Max(way.Z, 0.4f);
        // The iris must stay inside the white, or he looks ill.
        var seen = Vector3.Normalize(new(Math.Clamp(way.X / reach, inwards, outwards), Math.Clamp(way.Y / reach, down, 0.33f), 1));
        _eyes.Set(look, new Vector4(seen, _now.Pupil));

        // Closed eyes meet low when tired and high when laughing.
        var meet = -0.5f + 1.05f * _now.Squint;
        var open = _now.Eyes * (1 - shut);
        var top = MathF.SinCos(meet + (1.02f - meet) * open + MathF.Max(0, way.Y) * 0.25f * open);
        var bottom = MathF.SinCos(meet + (-1.3f + 0.8f * _now.Squint - meet) * MathF.Min(1, open * 1.5f));
        _eyes.Set(upper, new Vector4(top.Sin, top.Cos, _now.LidTilt * MathF.Min(1, open * 2), Plan.Eye.Iris));
        _eyes.Set(lower, new Vector4(bottom.Sin, bottom.Cos, 0, 0));
        (sin, cos) = MathF.SinCos(-_now.BrowTilt);
        _eyes.Set(brow, new Vector4(_now.BrowRaise + (side > 0 ? _now.BrowAlone : 0) - shut * 0.06f, sin, cos, _now.BrowBend));
    }
}
