using Game.Characters.Walls;
using Game.Effects.Cameras;

namespace Game.Play.Stories;

/// <summary>
/// Films a story. At first it shows the whole stage. When the story names somebody, it comes near enough to see his face and goes along with him. While the child carries
/// a friend around, it shows the whole stage again, so that there is room for it.
/// </summary>
public sealed class StageCamera : Component
{
    /// <summary>The height of the nearest picture, in metres, and the part of it that stays free above the heads.</summary>
    const float Nearest = 1.35f, Air = 0.2f;
    /// <summary>From the ground to the lower edge of the nearest picture.</summary>
    const float Ground = -0.14f;
    /// <summary>The room that one takes to both sides.</summary>
    const float Elbows = 0.42f;
    /// <summary>The same for a sleeper, from his head to his tail.</summary>
    const float Lying = 0.7f;
    /// <summary>Not all of that room is his body. Where the rest of it reaches over an edge, he is cut: also his tail or an ear.</summary>
    const float Beside = 0.02f;
    const float Seconds = 0.45f;

    readonly List<SceneObject> near = [];
    Camera whole = null!;
    ShotSet shots = null!;
    Shot shot = null!;
    Vector3 home, speed;
    float height, low;
    bool carried;

    public Camera Eye { get; set; } = null!;
    /// <summary>From the camera to the friends, when it shows the whole stage.</summary>
    public float Distance { get; set; }
    public IReadOnlyList<SceneObject> Friends { get; set; } = [];
    /// <summary>The child shall touch it, so it stays in the picture.</summary>
    public SceneObject? Touched { get; set; }
    /// <summary>The child shall drag or flick something, and needs the whole stage for it.</summary>
    public bool Roomy { get; set; }

    public override void OnWake()
    {
        home = Eye.Object.Position;
        shot = Object.Add<VirtualCamera>().Put(CameraType.Static, home, Eye.Object.Angles);
        shots = Object.Get<ShotSet>()!;
        (height, low) = (Eye.HeightAt(Distance), Eye.FromView(new(0.5f, 0, Distance)).Y);
        // The edges on which friends bump and behind which they vanish stay where they are.
        var stage = new SceneObject("Whole stage", Object) { Position = home, Turn = Eye.Object.Turn };
        whole = stage.Add<Camera>(c => (c.FieldOfView, c.Enabled) = (Eye.FieldOfView, false));
        ServiceLocator.Resolve<FrustumPhysics>()?.camera = whole;
    }

    /// <summary>Comes near to them; with nobody it shows the whole stage.</summary>
    public void Show(params IEnumerable<SceneObject> who)
    {
        near.Clear();
        near.AddRange(who);
    }

    public override void OnLateFrame()
    {
        if (shots.Current != shot.Object.Name) return;
        Watch();
        var goal = Goal();
        var place = shot.Object.Position = Calc.SmoothDamp(shot.Object.Position, goal, ref speed, Seconds, Clock.Delta);
        // When it is home it lets go of the camera, which a film may want to move.
        shot.Enabled = goal != home || Vector3.Distance(place, home) > 1e-3f;
    }

    void Watch()
    {
        var (held, away) = (false, false);
        for (var i = 0; i < Friends.Count; i++)
        {
            if (Friends[i].Alive() is not { } friend) continue;
            held |= friend.Get<ActiveObjectInputHandlersController>()?.GetSharedObject().IsDragging == true;
            away |= friend.Get<CharacterBehaviorController>()?.State == CharacterStateEnum.Unavailable;
        }
        carried = held || carried && away;
    }

    Vector3 Goal()
    {
        if (near.Count == 0 || carried || Roomy) return home;
        var (left, right, top) = (float.MaxValue, float.MinValue, 0f);
        foreach (var one in near) if (!Take(one)) return home;
        if (Touched is not null && !Take(Touched)) return home;
        while (true)
        {
            var tall = Math.Max(Math.Max(Nearest, (top - Ground) * (1 + Air)), (right - left) / Eye.Aspect);
            if (tall >= height) return home;
            // It never shows what lies beside the stage: nobody has painted that.
            var side = (height - tall) * Eye.Aspect / 2;
            var x = Math.Clamp((left + right) / 2, home.X - side, home.X + side);
            // Nobody stands there cut in half: he comes into the picture, too.
            if (CutBy(x, tall * Eye.Aspect / 2) is { } friend)
            {
                if (!Take(friend)) return home;
                continue;
            }
            var share = (tall - Nearest) / (height - Nearest);
            return new Vector3(x, Calc.Lerp(Ground, low, share) + tall / 2, 0) - Eye.Object.Forward * (Distance * tall / height);
        }

        // One more friend at an edge of a picture that reaches so far to both sides of its middle. Who walks through it or peeks in from the edge doesn't count.
        SceneObject? CutBy(float middle, float half)
        {
            for (var i = 0; i < Friends.Count; i++)
            {
                if (Friends[i].Alive() is not { } friend) continue;
                var body = friend.Get<CharacterAnimationController>();
                if (body?.BaseAnimationState is BaseCharacterAnimationState.Move or BaseCharacterAnimationState.LookOutOfScreen) continue;
                var (place, room) = (friend.Position.X, Room(body));
                if ((place - room < left || place + room > right) && MathF.Abs(MathF.Abs(place - middle) - half) < room - Beside) return friend;
            }
            return null;
        }

        bool Take(SceneObject thing)
        {
            if (thing.Alive() is null) return true;
            var body = thing.Get<CharacterAnimationController>();
            // Who peeks in from an edge must have that edge.
            if (body?.BaseAnimationState == BaseCharacterAnimationState.LookOutOfScreen) return false;
            var (place, room) = (thing.Position, Room(body));
            (left, right) = (Math.Min(left, place.X - room), Math.Max(right, place.X + room));
            top = Math.Max(top, place.Y + (body is null ? 0.2f : thing.Get<CapsuleShape>()?.Height * 1.2f ?? 1));
            return true;
        }

        static float Room(CharacterAnimationController? body) => body?.BaseAnimationState == BaseCharacterAnimationState.Sleep ? Lying : Elbows;
    }
}
