/*
 * Sets up the camera, the meadow and its music, then the friends, flowers, butterflies and finger
 * sparks. MeadowSet puts the hill, and Friend and Flowers.Put both ask Land.Height, so that
 * everybody stands on it. Friend also gives each playmate a shadow that follows the same hill.
 */
using Game.Characters.Looks;

namespace Places.Showrooms.Meadow;

/// <summary>A summer morning on a hill, with four friends, singing flowers and slow clouds.</summary>
public sealed class MeadowScene : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Showrooms/Meadow", "Shared", "Sounds"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c =>
        {
            (c.Object.Position, c.Object.Angles) = (new(0, 1.02f, -6.3f), new(3f, 0, 0));
            (c.FieldOfView, c.Backdrop) = (24, Backdrop.Sky);
        });
        MeadowSet.Put(this);
        Put("Music").AddMusic(Sounds.Music_Default_2, 0.3f);

        Friend(new Zuri(), -1.22f, 0.2f, 168);
        Friend(new Zimble(), -0.46f, -0.3f, 176);
        Friend(new Vavo(), 0.5f, 0.4f, 186);
        Friend(new Red(), 1.28f, -0.2f, 194);

        Flowers.Put(Put("Flowers"));
        for (var i = 0; i < 3; i++) Put("Butterfly").Add<Butterfly>(b => b.Number = i);
        Put("Fingers").Add<FingerSparks>();
    }

    void Friend(FriendLook look, float x, float z, float angle)
    {
        var friend = Playmate.Create(look, new(x, Land.Height(x, z), z), size: 1);
        friend.Object.Angles = new(0, angle, 0);
        if (look is Vavo) friend.Ideas = ["Look", "Scratch", "Tail"];
        var hips = friend.Object.Find(Bone.Hips)!;
        // The height of the head sets the size of the shadow, but at least 0.8 counts, so no
        // shadow is smaller than 0.216 by 0.16.
        var high = friend.Object.Find(Bone.Head)!.Position.Y - friend.Object.Position.Y + 0.35f;
        // It hangs from the hips, lowered by their height, so that it lies at his feet and goes
        // along when the hips move.
        new SceneObject("Shadow", hips) { LocalPosition = new(0, -hips.LocalPosition.Y, 0) }
            .Add<Shadow>(s => (s.Size, s.Hills) = (new Vector2(0.27f, 0.2f) * MathF.Max(0.8f, high), Land.Height));
    }
}
