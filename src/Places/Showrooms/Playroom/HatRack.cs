using Game.Input.Dragging;

namespace Places.Showrooms.Playroom;

/// <summary>Decides where a hat goes that was let go: onto a free peg, onto a friend's head, or to the floor.</summary>
public sealed class HatRack : Component
{
    const float Reach = 1.9f, FloorHeight = -4.7f;

    readonly Dictionary<SceneObject, DraggableObject> hung = [];
    SceneObject head = null!;
    bool worn;

    public List<SceneObject> Pegs { get; } = [];
    public List<DraggableObject> Hats { get; } = [];
    public Playmate Friend { get; set; } = null!;

    public override void OnStart()
    {
        var bone = Friend.Object.Find("Head")!;
        head = new SceneObject("HatPlace", bone) { Position = Friend.Object.Position + new Vector3(0, Friend.Object.LocalScale.Y * 0.765f, 0) };
        foreach (var hat in Hats)
        {
            hat.Init(hat.Object.Position);
            hat.Activate(true);
            hat.OnStartDrag += Take;
            hat.OnStopDrag += LetGo;
            if (Pegs.Find(p => Away(p, hat) < 0.1f) is { } peg) hung[peg] = hat;
        }
    }

    void Take(IDraggableObject taken)
    {
        var hat = taken.Object;
        hat.StopMotion();
        foreach (var (place, hung) in this.hung) if (ReferenceEquals(hung, taken)) this.hung.Remove(place);
        hat.Angles = default;
        hat.Get<Sprite>()!.Order = ShowroomTouch.Near + 5;
        Play(Sounds.Pop_2);
    }

    void LetGo(IDraggableObject dropped)
    {
        var hat = (DraggableObject)dropped;
        hat.Object.Get<Sprite>()!.Order = ShowroomTouch.Near;
        var place = Pegs.Append(head).MinBy(p => Away(p, hat));
        if (Away(place!, hat) > Reach) Fall(hat);
        else
        {
            if (hung.Remove(place!, out var before)) Fall(before);
            worn &= !ReferenceEquals(place, head);
            hung[place!] = hat;
            hat.MoveTo(place!.Position with { Z = ShowroomTouch.Hats }, () => Arrive(hat, place));
        }
    }

    static float Away(SceneObject place, DraggableObject hat) => Vector2.Distance(place.Position.Flat(), hat.Object.Position.Flat());

    void Arrive(DraggableObject hat, SceneObject place)
    {
        hat.Object.Get<Jelly>()!.Wobble();
        if (!ReferenceEquals(place, head))
        {
            Play(Sounds.Knock_3);
            hat.Object.LocalAngles = default;
            hat.Object.Punch(0.12f, 0.6f);
            if (Pegs.TrueForAll(hung.ContainsKey)) Tidy();
            return;
        }
        worn = true;
        Play(Sounds.Star_5);
        Friend.Do(World.Looks.Of(["Clap", "Hop"]));
    }

    /// <summary>The hat on his head nods and hops with him. It is a flat picture, so it doesn't turn to the side.</summary>
    public override void OnLateFrame()
    {
        if (!hung.TryGetValue(head, out var worn) || !this.worn) return;
        var up = head.Up;
        worn.Object.Position = head.Position with { Z = ShowroomTouch.Hats };
        worn.Object.Angles = new(0, 0, MathF.Atan2(-up.X, up.Y) * Calc.ToDegrees);
    }

    void Tidy()
    {
        Play(Sounds.Right);
        Friend.Do("Clap");
        foreach (var hat in Hats) Game.Effects.Recipes.Firework(hat.Object.Position with { Z = ShowroomTouch.Sky }, World.Looks.Of(Game.Effects.Recipes.Party), 0.35f);
    }

    /// <summary>The hat falls down and a little aside, and rolls onto its brim.</summary>
    void Fall(DraggableObject hat)
    {
        var thing = hat.Object;
        var (from, depth) = (thing.Position, World.Looks.Float(0, 0.35f));
        var goal = Math.Clamp(from.X + World.Looks.Float(-0.5f, 0.5f), -ShowroomTouch.Side + 1, ShowroomTouch.Side - 1);
        var time = 0.35f + MathF.Sqrt(MathF.Max(0, from.Y - FloorHeight)) * 0.3f;
        thing.MoveX(goal, time).Ease(Ease.QuadOut);
        thing.MoveY(FloorHeight + depth, time).Ease(Ease.BounceOut).Then(() => Play(Sounds.Land));
        thing.TurnTo(default, time);
    }

    void Play(string sound) => Object.PlayOnce(sound);
}
