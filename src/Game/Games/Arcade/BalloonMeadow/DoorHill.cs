/*
 * Builds the hill: trees that answer a touch, the mound with its door leaf, the friend beside it
 * and a row of flowers that each have a sound. The door's behaviour is in HillDoor, which gets the
 * friend from here and later walks him to the mound.
 */
using Game.Characters;
using Game.Characters.Looks;
using Game.Effects;

namespace Game.Games.Arcade.BalloonMeadow;

/// <summary>A hill with a red door, and a friend who wants to know what is behind it. A tap on the door leads to the next place.</summary>
public sealed class DoorHill : Scene
{
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, .. Countryside.Folders];

    public override void Build()
    {
        Countryside.Put();
        Countryside.Touchable(Countryside.Show(Pictures.Tree, new(-7.7f, -2.3f, 0), 0, 1.35f), Sounds.Boing_1);
        Countryside.Touchable(Countryside.Show(Pictures.Pine, new(8.4f, -2.1f, 0), 0, 0.9f), Sounds.Boing_2);

        Countryside.Show(Pictures.DoorMound, new(2.9f, -3.9f, 0), 1);
        var leaf = Countryside.Show(Pictures.DoorLeaf, new(1.38f, -3.72f, 0), 3);
        // He is created before the door, because HillDoor needs him as soon as it starts.
        var friend = Playmate.Create(new Zimble(), new(-2.3f, -4.4f, 0), 3.7f);
        leaf.Add<BoxShape>();
        leaf.Add<HillDoor>(d => d.Friend = friend).Object.Name = "Door";

        // Each row is a picture, its x and y, and the sound it makes when touched.
        foreach (var (flower, x, y, note) in new[]
                 {
                     (Pictures.FlowerPink, -8.3f, -4.6f, Sounds.Flower_1), (Pictures.FlowerBlue, -6.9f, -4.9f, Sounds.Flower_2), (Pictures.FlowerWhite, -5.5f, -4.7f, Sounds.Flower_3),
                     (Pictures.FlowerPink, 7.4f, -4.8f, Sounds.Flower_4), (Pictures.Mushroom, 8.7f, -4.6f, Sounds.Boing_3),
                 })
            Countryside.Touchable(Countryside.Show(flower, new(x, y, 0), 5), note).Add<Breathing>(b => (b.Rock, b.Seconds) = (4, 2.4f));
        Put("Fingers").Add<FingerSparks>();
    }
}
