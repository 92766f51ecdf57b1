/*
 * Builds a riverside set with a crocodile, an alarm clock and two friends, and plays its joke once
 * the album's picture is whole. PutSet lays the set out from the sky to the stones in front and
 * keeps in fields what has to move later. PlayJoke only schedules actions on those fields, so
 * PutSet must have run before it. Album.MakeWhole starts the joke and hands JokeTime to its
 * caller.
 */
using Game.Characters.Looks;
using Game.Edu.Elements;
using Game.Edu.Flow;

namespace Places.Games.Puzzles.Shared;

/// <summary>The crocodile at the river has eaten the alarm clock again. It rings.</summary>
public sealed class AlbumClock : LivingPicture
{
    Playmate red = null!, zimble = null!;
    SceneObject crocodile = null!, clock = null!;
    Speaker bell = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Edu/Animals/AnimatedCrocodile", "Edu/Animals/Faces", "Pictures/Nature"];
    /// <summary>
    /// The clock's jump is the last move with a set length: it starts at 3.3 seconds, takes 0.6 and
    /// ends at 3.9. Whoever shifts an action to a later time has to check this number too.
    /// </summary>
    public override float JokeTime => 5;

    protected override void PutSet(SceneObject all)
    {
        Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#38A9C9"), Color.Of("#8FDCD6"), Color.Of("#FFF0B8")) { SunPlace = new(6.5f, 8), SunSize = 2.2f, Sun = Color.Of("#FFF4B8") });
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.1f, 1.04f, 0.9f), new(52, 26, 0)));
        Outdoors.Ground(all, "Hills", new(0, -0.4f, 32), 110, 34, static (x, z) => 2.6f * Forms.Hill(x + 9, z, 11) + 2.2f * Forms.Hill(x - 10, z, 12), "#58B58C", "#A5DD8C");
        Outdoors.Ground(all, "River", new(0, -0.06f, 10), 60, 16, static (_, _) => 0, "#4FB6E0", "#7FD3EE");
        Outdoors.Ground(all, "Bank", new(0, -0.03f, -1), 40, 5, static (_, _) => 0, "#E9C879", "#F6DE98");
        Clouds.Put(new("Clouds", all));

        // The crocodile is created below without a null check, so its template has to be listed by
        // then. The listing is only asked for when the lookup finds nothing.
        if (Template.Named(EduResourceLoader.GetResourceKey("Animals/AnimatedCrocodile")) is null) EduElements.ListAll();
        var far = Board(all, 7.2f);
        var ship = far.AddSprite(Pictures.EduShip, -3.7f, -1.1f, 10).Object;
        ship.LocalScale = new(0.5f);
        ship.MoveBy(new(0, 0.03f, 0), 1.7f).Ease(Ease.SineBoth).Loop(back: true);
        // The side also goes into the width, so the left palm gets a negative scale and is the
        // mirror image of the right one.
        foreach (var side in new[] { -1, 1 }) far.AddSprite(Pictures.BeachPalm, side * 5.1f, -2.4f, 20).Object.LocalScale = new(side * 1.1f, 1.1f, 1);
        var board = Board(all, 5.2f);
        crocodile = Template.Named(EduResourceLoader.GetResourceKey("Animals/AnimatedCrocodile"))!.Create(board);
        (crocodile.LocalPosition, crocodile.LocalScale) = (new(-0.2f, 0.1f, 0), new(3.4f));
        clock = board.AddSprite(Pictures.AlarmClock, -0.2f, -1.9f, 60).Object;
        clock.LocalScale = new(0.85f);
        bell = clock.Add<Speaker>();
        var front = Board(all, 4.4f);
        foreach (var (picture, x, y, size) in new[] { (Pictures.Stone, 5.8f, -4.5f, 0.8f), (Pictures.Grass, -5.2f, -4.7f, 0.8f), (Pictures.SeaShell, -1.9f, -4.4f, 0.5f) }) front.AddSprite(picture, x, y, 70).Object.LocalScale = new(size);

        zimble = PutFriend(all, new Zimble(), new(0.68f, 0, -0.2f), turn: 16, size: 0.92f);
        red = PutFriend(all, new Red(), new(-0.74f, 0, -0.3f), turn: -14, size: 0.8f);
    }

    public override void PlayJoke()
    {
        // Rings at 0, 1.1 and 2.2 seconds. Each punch takes 0.9, so the clock is at rest again
        // before the next one.
        for (var i = 0; i < 3; i++)
            After(i * 1.1f, () =>
            {
                bell.PlayOnce(Media.Find<Sound>(Sounds.BellRing));
                clock.PunchTurn(new(0, 0, 22), 0.9f);
                clock.Punch(0.25f, 0.9f);
            });
        After(0.2f, () => red.Do("Hop"));
        After(1.2f, () => crocodile.Get<Animator>()!.Fire("ClickWrong"));
        // The delays set the order, not the lines. The last ring is over at 3.1 seconds, so its
        // punches don't mix with this move.
        After(3.3f, () => clock.MoveTo(new(1.6f, -3.2f, 0), 0.6f, local: true).Ease(Ease.BackOut));
        After(2.6f, () => zimble.Do("Laugh"));
        After(3, red.Giggle);
    }
}
