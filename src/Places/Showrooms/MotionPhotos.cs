using Game.Characters.Clips;
using Game.Characters.Looks;

namespace Places.Showrooms;

/// <summary>
/// Takes a photo of a friend in the middle of a motion, so that a button needs no words. The friends who pose for it stand where the child can't see them.
/// There is one photo every two frames, and none is taken twice.
/// </summary>
public sealed class MotionPhotos : Component
{
    const int Size = 168;
    /// <summary>The moment at which most motions can be recognised best, a little before their middle.</summary>
    const float Moment = 0.42f;

    static readonly FriendLook[] Looks = [new Zuri(), new Zimble(), new Vavo(), new Red()];

    readonly Dictionary<(Clip, int), Picture> taken = [];
    readonly Dictionary<Image, (Clip Clip, int Who)> wanted = [];
    readonly Queue<(Clip Clip, int Who)> waiting = [];
    readonly Animator?[] models = new Animator?[Looks.Length];
    Camera eye = null!;
    RenderTarget size = null!;
    bool busy;

    public override void OnWake()
    {
        Object.Position = new(0, -100, 0);
        size = new(Size, Size);
        eye = new SceneObject("Eye", Object).Add<Camera>(c =>
        {
            // The camera is off, because it is used only when a photo is taken.
            (c.Enabled, c.Target, c.Color, c.Flat) = (false, size, Color.Clear, true);
            c.Object.LocalPosition = new(0, 0, -5);
        });
    }

    public override void OnDestroyed() => size.Dispose();

    /// <param name="who">Any number; it decides which friend poses.</param>
    public void Show(Clip clip, int who, Image on)
    {
        var wish = (clip, who % Looks.Length);
        wanted[on] = wish;
        if (taken.TryGetValue(wish, out var picture)) (on.Picture, on.Tint) = (picture, Color.White);
        else
        {
            on.Tint = Color.Clear;
            if (!waiting.Contains(wish)) waiting.Enqueue(wish);
            if (!busy) StartRoutine(Work());
        }
    }

    IEnumerator<Wait> Work()
    {
        busy = true;
        while (waiting.TryDequeue(out var wish))
        {
            if (!this.wanted.ContainsValue(wish)) continue;
            var model = Pose(wish.Clip, wish.Who);
            yield return Wait.Frame;
            yield return Wait.EndOfFrame;
            Aim(model, Looks[wish.Who]);
            // All models pose at the same place, so each of them is hidden again after his photo.
            var picture = taken[wish] = new(Photo.Of(eye));
            model.Object.Active = false;
            foreach (var (image, wanted) in this.wanted) if (wanted == wish && image.Alive() is not null) (image.Picture, image.Tint) = (picture, Color.White);
        }
        busy = false;
    }

    Animator Pose(Clip clip, int who)
    {
        var look = Looks[who];
        if (models[who] is not { } model)
        {
            var friend = look.Create("Model", Object);
            friend.LocalAngles = new(0, 205, 0);
            models[who] = model = Moving.Animate(friend, new AnimatorPlan("Photo").State("Rest"));
            (model.RootMoved, model.Speed) = (_ => { }, 0);
            friend.Get<Sway>()!.Enabled = false;
        }
        model.Object.Active = true;
        model.Plan = new AnimatorPlan("Photo").State("Motion", clip);
        model.Play("Motion", Moment);
        var face = model.Object.Get<Face>()!;
        var feeling = clip.Events.Where(e => e.At <= Moment && e.Event.Name == "Feel").Select(e => e.Event.Text).LastOrDefault() ?? "";
        face.Blinks = false;
        face.Feel(Emotion.None);
        foreach (var emotion in Enum.GetValues<Emotion>()) face[emotion] = $"{emotion}" == feeling ? 1 : 0;
        return model;
    }

    /// <summary>Points the camera so that there is room for raised arms and small jumps. It follows a friend who jumps higher or leans far out.</summary>
    void Aim(Animator model, FriendLook look)
    {
        var height = look.Frame.Head + 0.6f;
        var head = Object.ToLocal(model.Object.Find(Bone.Head)!.Position);
        var away = new Vector3(Past(head.X, 0.2f), Past(head.Y - look.Frame.Head, 0.25f), 0);
        (eye.FlatHeight, eye.Object.LocalPosition) = (height, new Vector3(0, height * 0.48f, -5) + away);

        static float Past(float way, float free) => way - Math.Clamp(way, -free, free);
    }
}
