using Game.Animation.Reaching;
using Game.Input.Positions;

namespace Places.Stories.WhoFollowsVavo;

/// <summary>
/// Something green that is always behind Vavo. It peeks out beside him, and when he is stuck in the hole it sticks out of it, so that a finger can pull him out by it.
/// In the end he holds it in his hand: it is the tip of his tail.
/// </summary>
public sealed class GreenThing : Component
{
    enum Way { Hangs, Peeks, SticksOut, InHand }

    /// <summary>Metres that it can be pulled before it slips out of the fingers.</summary>
    const float Longest = 0.8f;
    /// <summary>How long he shakes hands with it, and how long it wags when somebody touches him.</summary>
    const float Shakes = 2, Wags = 1.2f;

    /// <summary>As seen from his hips.</summary>
    static readonly Vector3 Beside = new(0.44f, 0.4f, -0.12f), Before = new(0.44f, 0.24f, 0.16f);
    /// <summary>As seen from the middle of the hole.</summary>
    static readonly Vector3 Sticks = new(0.5f, 0.56f, 0.08f), Rim = new(0.32f, 0.14f, 0.08f);

    ActiveObjectAnimationController runner = null!;
    CharacterAnimationController body = null!;
    LongTail tail = null!;
    ArmReach arms = null!;
    SceneObject hips = null!;
    Vector3 hole;
    Way way;
    float time, wagging, shaking;
    bool pulled;

    public SceneObject Friend { get; set; } = null!;
    public bool Stuck => way == Way.SticksOut;

    public override void OnWake()
    {
        (body, tail, hips) = (Friend.Get<CharacterAnimationController>()!, Friend.Add<LongTail>(), Friend.Find(Game.Characters.Looks.Bone.Hips)!);
        arms = new(body);
        runner = Object.Add<ActiveObjectAnimationController>();
        Object.Add<BallShape>(b => (b.Radius, b.Trigger, b.Enabled) = (0.24f, true, false));
        Object.Add<InteractableObject>().OnInteractableInput += OnTouch;
        Friend.Get<InteractableObject>()!.OnInteractableInput += OnFriendTouched;
    }

    /// <summary>It looks out from behind him.</summary>
    public void Peek() => Go(Way.Peeks);

    /// <summary>He has sunk into the hole, and only it reaches the rim.</summary>
    public void StickOut(Vector3 middle)
    {
        hole = middle;
        Go(Way.SticksOut);
    }

    public void TakeInHand() => Go(Way.InHand);
    public void ShakeHands() => shaking = Shakes;

    public void Pinch()
    {
        Wag();
        Play(Sounds.Squeak_2);
    }

    public void Wag() => wagging = Wags;
    public void Hang() => Go(Way.Hangs);

    void Go(Way next)
    {
        if (way == next) return;
        // While he is stuck, nobody can carry him off, and nobody pulls him out by his ears.
        if (Stuck || next == Way.SticksOut) Friend.Get<InteractLayerController>()?.GetLayer(LayerEnum.ScenarioLayer).EnableLayer(this, next == Way.SticksOut);
        if (way == Way.InHand) arms.Rest();
        way = next;
        (Object.Get<Collider>()!.Enabled, shaking) = (Stuck, 0);
    }

    void OnFriendTouched(InputType type, InteractableObject sender)
    {
        if (type != InputType.MouseDown || !Stuck) return;
        Wag();
        Play(Sounds.Squeak_1);
    }

    void OnTouch(InputType type, InteractableObject sender)
    {
        if (type == InputType.MouseDown) Play(Sounds.Squeak_2);
        else if (type == InputType.StartDrag && Stuck)
        {
            pulled = true;
            _ = new ActionDrag(runner, default);
            _ = new ActionStartPullFromInsideFloor(body, Slip);
        }
        else if (type == InputType.StopDrag) LetGo();
        else if (type == InputType.Click) Wag();
    }

    /// <summary>Rubber that is pulled too far slips out of the fingers. Whoever waits for the pull needn't wait for the finger.</summary>
    void Slip()
    {
        if (pulled) Object.Get<InteractableObject>()!.InjectInput(InputType.StopDrag);
    }

    void LetGo()
    {
        if (!pulled) return;
        pulled = false;
        _ = new ActionIdle(runner);
        if (!Stuck) return;
        Wag();
        Play(Sounds.Boing_1);
        _ = new ActionIdleInsideFloor(body, Friend.Position);
    }

    void Play(string sound) => Object.PlayOnce(sound);

    public override void OnFrame()
    {
        time += Clock.Delta;
        (wagging, shaking) = (MathF.Max(0, wagging - Clock.Delta), MathF.Max(0, shaking - Clock.Delta));
        if (way is Way.Peeks or Way.InHand && Friend.Get<CharacterBehaviorController>()!.State == CharacterStateEnum.Unavailable) Hang();
        if (pulled && Vector3.Distance(Object.Position, hole + Sticks) > Longest) Slip();
        if (way == Way.InHand) arms.Reach(HoldTypeEnum.RightHand, hips.ToWorld(Before) + new Vector3(0, MathF.Sin(shaking * MathF.Tau * 2) * 0.09f, 0));
    }

    public override void OnLateFrame()
    {
        var wag = new Vector3(MathF.Sin(time * (wagging > 0 ? 22 : 5)) * 0.06f, 0, 0);
        tail.Goal = way switch
        {
            Way.Peeks => hips.ToWorld(Beside) + wag,
            Way.SticksOut => pulled ? Object.Position with { Y = MathF.Max(Object.Position.Y, Rim.Y) } : hole + Sticks + wag,
            Way.InHand => Friend.Get<CharacterPivot>()!.RightHandCenter!.Position + new Vector3(0, 0.17f, 0) + wag / 2,
            _ => null
        };
        tail.Past = Stuck ? hole + Rim : null;
        tail.Points = Calc.Normal(Stuck ? tail.Goal!.Value - hole - Rim : Vector3.UnitY + wag * 4);
        if (!pulled && tail.Goal is { } tip) Object.Position = tip;
    }
}
