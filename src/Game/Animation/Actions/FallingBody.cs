using Game.Characters.Walls;

namespace Game.Animation.Actions;

/// <summary>
/// The common rules of a fall, for friends and things. The body slips off what it falls on, comes back when it has left the picture or the world,
/// and has landed when it touches the ground or lies still on anything else.
/// </summary>
sealed class FallingBody(ActiveObjectAnimationController faller)
{
    const float repulsionBase = 1, RepulsionGrowth = 1.3f, HardestPush = 3;
    /// <summary>Metres a second. Thrown by a quick finger or squeezed out between two others, he would leave the picture for long.</summary>
    const float Fastest = 5;
    /// <summary>Metres a second; a body that lies on another one trembles a little.</summary>
    const float Still = 0.1f;
    const float StillTime = 0.5f, CarriedTime = 0.05f;
    /// <summary>How far outside of the picture it may fly, as a share of the picture's width.</summary>
    const float Outside = 0.1f;
    const float Bottomless = 20, Deepest = 0.3f;

    static readonly Hit[] Below = new Hit[8];

    readonly Body? rigidBody = faller.Object.Get<Body>();
    readonly CharacterBehaviorController? friend = faller.Object.Get<CharacterBehaviorController>();
    Vector3 actualRepulsion;
    bool wasTeleported;
    float stillFor, carriedFor;

    public Body? Body => rigidBody.Alive();
    public float Speed => Body?.Velocity.Length() ?? 0;
    public bool Grounded => faller.FrustumSidesContacts.Contains(FrustumSide.Bottom);
    /// <summary>Something is under it, on which it may still slide.</summary>
    public bool IsCarried => carriedFor >= CarriedTime;
    public bool LiesStill => stillFor >= StillTime;

    /// <summary>Call it in each frame of the fall.</summary>
    public void Watch()
    {
        // Down is wherever gravity points.
        var down = Calc.Normal(BodyWorld.Gravity);
        if (Speed > Fastest) Body!.Velocity = Calc.Normal(Body.Velocity) * Fastest;
        stillFor = Speed < Still ? stillFor + Clock.Delta : 0;
        carriedFor = MathF.Abs(Vector3.Dot(Body?.Velocity ?? default, down)) < Still ? carriedFor + Clock.Delta : 0;
        var home = friend?.SavedState.StartPosition ?? faller.StartPosition;
        if (Vector3.Dot(faller.Object.Position - home, down) > Bottomless) Put(home);
    }

    /// <summary>Puts a body that has left the picture onto the ground at once, because its fall isn't visible.</summary>
    public void ComeDownOutside()
    {
        if (wasTeleported || Camera.Main is not { } camera || camera.ToView(faller.Object.Position).X is >= -Outside and <= 1 + Outside) return;
        var count = Picking.RayAll(new(faller.Object.Position, -Vector3.UnitY), Below);
        for (var i = 0; i < count && !wasTeleported; i++)
        {
            if (Below[i].Collider.Trigger || Below[i].Object.IsBelow(faller.Object)) continue;
            wasTeleported = true;
            Put(Below[i].Point + new Vector3(0, 0.1f, 0));
        }
    }

    /// <summary>After a fast fall he is some centimetres deep in the floor when the touch is reported.</summary>
    public void ComeOutOfGround()
    {
        var above = faller.Object.Position + new Vector3(0, Deepest, 0);
        if (Picking.Ray(new(above, -Vector3.UnitY), out var floor, Layers.Mask("Ground"), Deepest)) Put(floor.Point);
    }

    /// <summary>Each push during a fall is stronger than the last, so that the body doesn't get stuck in a gap.</summary>
    public void SlipOff(SceneObject obstacle)
    {
        var away = (faller.Object.Position - obstacle.Position) with { Y = 0 };
        var power = actualRepulsion == default ? repulsionBase : actualRepulsion.Length();
        actualRepulsion = Calc.Normal(away) * MathF.Min(power * RepulsionGrowth, HardestPush);
        Body?.Velocity += actualRepulsion;
    }

    void Put(Vector3 place)
    {
        faller.Object.Position = place;
        Body?.Velocity = default;
    }
}
