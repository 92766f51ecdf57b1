using Game.Application.Start;
using Game.Characters.Looks;

namespace Game.Play;

/// <summary>
/// A picture of an album: a little scene with friends who keep their places and follow the child's hand with their eyes. When all of it is put together, they play their joke.
/// What matters lies in the middle: in a square the sides are cut off. Opened alone it fills the window.
/// </summary>
public abstract class LivingPicture : Scene
{
    /// <summary>Far beside the game, and at its height: below it, the shadows would fall on the game's floor.</summary>
    static readonly Vector3 Away = new(1000, 0, 0);
    /// <summary>Metres before a friend at which the hand seems to be, so that he doesn't squint.</summary>
    const float BeforeFace = 2;

    readonly List<Playmate> friends = [];

    public Camera Eye { get; private set; } = null!;
    /// <summary>Where the child's hand is on the picture, from (0, 0) at the lower left to (1, 1). Null: nowhere.</summary>
    public Vector2? Hand { get; set; }
    /// <summary>How long the joke takes.</summary>
    public virtual float JokeTime => 4;
    public override bool Playable => false;

    public sealed override void Build()
    {
        var alone = StandAlone.Put();
        var all = Put("Picture", Away);
        Eye = new SceneObject("Eye", all).Add<Camera>(c =>
        {
            (c.Object.LocalPosition, c.FieldOfView, c.Far, c.Backdrop) = (new(0, 0.74f, -5), 22, 200, Backdrop.Sky);
            (c.Enabled, c.Minor) = (alone, !alone);
        });
        PutSet(all);
        if (!alone) return;
        Put("Start").Add<StartsAlone>();
        After(3, PlayJoke);
    }

    /// <summary>Builds what there is to see. The camera stands 5 m before the middle, and sees the ground and 1.7 m above it.</summary>
    protected abstract void PutSet(SceneObject all);

    public abstract void PlayJoke();

    protected void After(float seconds, Action then) => Eye.After(seconds, then);

    protected Playmate PutFriend(SceneObject all, FriendLook look, Vector3 place, float turn = 0, float size = 1)
    {
        var friend = Playmate.Create(look, place, size, all);
        friend.Object.LocalAngles = new(0, 180 + turn, 0);
        friend.Object.Add<Shadow>(s => s.Size = new Vector2(0.5f, 0.36f) * size);
        friend.Ideas = ["Look", "Scratch"];
        friend.Watches = () => Hand is { } hand ? Eye.FromView(new(hand, Eye.ToView(friend.Object.Position).Z - BeforeFace)) : null;
        friends.Add(friend);
        return friend;
    }

    /// <summary>For drawings: a flat world that stands so far before the camera and fills the picture. It is 14.4 units wide and 10.8 high, with (0, 0) in the middle; the friends stand at 5.</summary>
    protected SceneObject Board(SceneObject all, float distance) =>
        new("Board", all) { Position = Eye.FromView(new(0.5f, 0.5f, distance)), LocalScale = new(Eye.HeightAt(distance) / 10.8f) };

    /// <summary>This part of the picture has come to its place: whose face is in it giggles.</summary>
    public void PutBack(Vector2 from, Vector2 to)
    {
        foreach (var friend in friends)
        {
            var face = Eye.ToView(friend.Object.Find(Bone.EyeLeft)!.Position);
            if (face.X >= from.X && face.X <= to.X && face.Y >= from.Y && face.Y <= to.Y) friend.Giggle();
        }
    }
}
